using Game.Ads.Banners;
using Game.Modes.Boards;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.ScoreGame;
using Game.Modes.Tray;

namespace Game.Modes;

/// <summary>The page of any mode: a board with the slots of its pieces below it.</summary>
public abstract class PlayPageUI : Page
{
    // The banner hangs 90 units below its placeholder, and so takes the page's last 120.
    protected PlayPageUI(Sprite background)
        : base(background) => Add(new AdBannerPlaceholder { Position = At(540, 1710) });

    public abstract IReadOnlyList<SlotView> SlotViews { get; }

    protected static SlotView CreateSlot(float x, float xWithoutHolder) => new(At(x, 1544), At(xWithoutHolder, 1544));
}

/// <summary>The page of classic and hard mode: three slots and the holder.</summary>
public abstract class ScorePageUI : PlayPageUI
{
    public readonly ScoreBoardView Board;
    public readonly HolderView HolderView = new() { Position = At(924, 1544), Size = new(240) };

    protected ScorePageUI(Sprite background, BoardTheme theme)
        : base(background)
    {
        Board = Add(CreateBoardView(new(theme) { Position = At(540, 876) }));
        this.With(HideUnderResult.Group([.. SlotViews, HolderView]), Board.GetBoardPanel().CollectPanel);
    }

    /// <summary>Whether a classic or hard game is open and nothing covers it.</summary>
    public static bool IsInFront => UIManager.Instance.Front is UIType.NormalPlayPage or UIType.HellPlayPage;

    public sealed override IReadOnlyList<SlotView> SlotViews { get; } =
    [CreateSlot(156, 284), CreateSlot(412, 540), CreateSlot(668, 796)];

    protected abstract ScoreBoardView CreateBoardView(BoardPanel panel);
}

public sealed class NormalPlayPageUI() : ScorePageUI(Sprites.PageClassic, BoardTheme.Classic)
{
    protected override ScoreBoardView CreateBoardView(BoardPanel panel) =>
        new TraditionalBoardView(panel, new(SlotViews, HolderView, panel)) { Anchor = Anchor.Fill };
}

public sealed class HellPlayPageUI : ScorePageUI
{
    public HellPlayPageUI()
        : base(Sprites.PageHard, BoardTheme.Hard) => HolderView.HolderUI.Sprite = Sprites.HolderHard;

    protected override ScoreBoardView CreateBoardView(BoardPanel panel) =>
        new HellBoardView(panel, new(SlotViews, HolderView, panel)) { Anchor = Anchor.Fill };
}

/// <summary>
/// Connects the page to the controller that it was opened with, and forwards updates and pauses to it.
/// </summary>
public abstract class ScorePageLogic<TGame>(EGameMode mode) : BaseUI<ScorePageUI>
    where TGame : ScoreGameController
{
    TGame? game;

    protected override void OnShow(bool reshow)
    {
        AudioHelper.PlayMusic(mode);
        game = Arg as TGame;
        if (game == null)
            return;
        foreach (var slot in UI.SlotViews)
            slot.Init(game);
        UI.HolderView.Init(game);
        game.InitUI(UI.Board, UI.SlotViews, UI.HolderView);
        game.AddEvents();
    }

    protected override void OnUpdate() => game?.Update();

    protected override void OnInputLost() => game?.OnApplicationPause(true);

    public override Node? GetExposedTrans(UIExposeTransType type) => game?.GetExposedTrans(type);
}

public sealed class NormalPlayPageLogic() : ScorePageLogic<TraditionalGameController>(EGameMode.Tradition);

public sealed class HellPlayPageLogic() : ScorePageLogic<HellGameController>(EGameMode.Hell);
