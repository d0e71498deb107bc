namespace Game.Legacy.Battle.Pages;

/// <param name="IsSimpleNotify">A simple notice closes by itself; the other waits for a button.</param>
/// <param name="Callback">Called after a simple notice has run out, or the other was confirmed.</param>
public sealed record BattleNotifyArgs(bool IsSimpleNotify, string Content, Action? Callback)
{
    /// <summary>The player whose badge the full notice shows.</summary>
    public int? PlayerId { get; init; }
}

public sealed class BattleNotifyUI : Node
{
    public readonly Label SimpleContent = new("", Theme.TitleFont) { Size = new(760, 0) };

    /// <summary>The pointer goes through it, so that the page's buttons still work.</summary>
    public readonly Surface SimpleGo = new(Panel.Style(radius: 52))
    {
        Size = new(840, 168),
        Position = Page.At(540, 1012),
        Touchable = false,
        Active = false,
    };
    public readonly FullNotice ContentGo = new();

    public BattleNotifyUI()
    {
        Anchor = Anchor.Fill;
        this.With(SimpleGo.With(SimpleContent), ContentGo);
    }

    public sealed class FullNotice : Dialog
    {
        public readonly Image Badge = new(null) { Size = new(192) };
        public readonly Label Content = new("", Theme.RowFont);
        public readonly UIButton SureBtn = new(TextString.ui_common_ok, ButtonStyle.Primary);

        public FullNotice()
            : base(TextString.battle_title) => AddRows(new Row().With(Badge), Content, new ButtonRow(SureBtn));
    }
}

/// <summary>Announces a round, a player's death or the winner.</summary>
public sealed class BattleNotifyLogic : BaseUI<BattleNotifyUI>
{
    const float SimpleSeconds = 2.5f;
    const float FadeSeconds = .16f;

    BattleNotifyArgs? Notice => Arg as BattleNotifyArgs;

    public static void Open(BattleNotifyArgs args) =>
        UIManager.Instance.Show(UIType.BattleNotify, args, audioType: GameAudioType.AudioDlgShow);

    protected override void OnCreate()
    {
        UI.ContentGo.SureBtn.actionClick = CloseAndCallBack;
        UI.ContentGo.Close.actionClick = PlayOutAnimation;
    }

    protected override void OnShow(bool reshow)
    {
        if (Notice is not { } notice)
            return;
        UI.SimpleGo.Active = notice.IsSimpleNotify;
        UI.ContentGo.Active = !notice.IsSimpleNotify;
        UI.SimpleContent.Value = UI.ContentGo.Content.Value = notice.Content;
        UI.ContentGo.Badge.Sprite = notice.PlayerId is int id and > 0 ? Sprites.Player[id] : Sprites.EntryBattle;
        if (notice.IsSimpleNotify)
            Run(DelayToClose());
    }

    // A simple notice leaves the key to the page: closing it alone would leave the game waiting for ever.
    protected override bool OnBackClicked()
    {
        if (!UI.ContentGo.Active)
            return false;
        PlayOutAnimation();
        return true;
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    IEnumerator<Wait> DelayToClose()
    {
        UI.SimpleGo.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
        UI.SimpleGo.FadeTo(1, FadeSeconds, from: 0);
        yield return Wait.Seconds(SimpleSeconds - FadeSeconds);
        yield return UI.SimpleGo.FadeTo(0, FadeSeconds);
        CloseAndCallBack();
    }

    void CloseAndCallBack()
    {
        UIManager.Instance.Close(Type);
        Notice?.Callback?.Invoke();
    }
}
