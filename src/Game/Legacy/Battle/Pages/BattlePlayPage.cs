/*
 * Lays out the battle page and ties it to one BattleController, which lives as long as the page's
 * logic. OnCreate gives the controller the board and the seats, and OnShow opens the choice
 * dialog, whose confirmation starts a game. OnUpdate then drives the controller through Tick,
 * while Init, SetDices and SetBattleBar put a game's state on the page. Closing the page ends the
 * game.
 */
using Game.Ads;
using Game.BrickBoard.Views;
using Game.Legacy.Battle.Views;

namespace Game.Legacy.Battle.Pages;

/// <summary>The page of a battle: the dice, the shared board and the seats around it.</summary>
public sealed class BattlePlayPageUI : Page
{
    public readonly UIButton BackBtn = PinToCorner(92, 92, new UIButton(Sprites.IconBack));
    public readonly UIButton RestartBtn = PinToCorner(-92, 92, new UIButton(Sprites.IconRestart));
    public readonly ChessBoard Board = new() { Position = At(540, 1012) };
    public readonly PlayerView PlayerView = new();
    /// <summary>
    /// Three dice stand at x 428, 540 and 652, centred over the board.
    /// </summary>
    public readonly Die[] Dice =
    [
        .. Enumerable.Range(0, GameRecord.DiceCount).Select(i => new Die { Position = At(428 + 112 * i, 92) }),
    ];
    public readonly PageText ModeText = new("");
    public readonly Image GoalIcon = new(null) { Size = new(52), Active = false };
    public readonly PageText GoalText = new("");
    /// <summary>
    /// It can take the place of the last seat because Init shows it only for lamp battles, which
    /// the choice dialog limits to two players.
    /// </summary>
    public readonly BattleBar BattleBar = new() { Position = PlayerView.LastSeat, Active = false };

    public BattlePlayPageUI()
        : base(Sprites.PageEvent)
    {
        // A negative x scale mirrors the arrow for languages read from right to left.
        BackBtn.Scale = new(App.Current.Terms.RightToLeft ? -1 : 1, 1);
        var headline = new Row(Theme.GapSmall) { Position = At(540, 182), Size = new(1000, 0) };
        this.With(BackBtn, RestartBtn, headline.With(ModeText, GoalIcon, GoalText));
        this.With(Dice);
        this.With(BattleBar, Board, PlayerView);
    }
}

public sealed class BattlePlayPageLogic : BaseUI<BattlePlayPageUI>
{
    public BattleController Controller { get; } = new();

    protected override void OnCreate()
    {
        Controller.InitUI(new(UI.Board, this), UI.PlayerView);
        UI.BackBtn.actionClick = OnBackClick;
        UI.RestartBtn.actionClick = OnResetClick;
    }

    protected override void OnShow(bool reshow)
    {
        // The lower seats reach into the banner's strip.
        GameAdManager.Instance.SetActivityIsShowing(true);
        BattleChooseLogic.Open(Controller);
    }

    protected override void OnClose()
    {
        Controller.ExitGame();
        // The choice dialog is shown separately from this page and would otherwise stay open after
        // it.
        UIManager.Instance.Close(UIType.BattleChoose);
        // Undoes the call in OnShow, or the flag would stay set after the battle.
        GameAdManager.Instance.SetActivityIsShowing(false);
    }

    protected override void OnUpdate() => Controller.Tick();

    protected override bool OnBackClicked()
    {
        OnBackClick();
        return true;
    }

    void OnBackClick()
    {
        UIManager.Instance.Close(Type);
        UIManager.Instance.Show(UIType.HomePage, audioType: GameAudioType.AudioDlgShow);
    }

    /// <summary>
    /// The present game is not ended here. Confirming the dialog calls StartGame on the same
    /// controller.
    /// </summary>
    void OnResetClick() => BattleChooseLogic.Open(Controller);

    public void Init(BattleParam param)
    {
        UI.ModeText.Value = "游戏模式：" + param.Type;
        UI.GoalIcon.Sprite = BattleLook.IconOf(param.Type);
        UI.GoalIcon.Active = true;
        UI.GoalText.Value = $"{param.TargetScore:N0}";
        // Kinds without a suggested target ignore TargetScore, so its number, usually 0, is
        // hidden.
        UI.GoalText.Active = BattleChooseLogic.SuggestedTarget(param.Type) != null;
        UI.BattleBar.Active = param.Type == EBattleType.LightLampBulb;
        SetBattleBar(1, 1);
    }

    public void SetDices(int[] dices)
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioDiceRoll);
        // Dice and values are paired by position, and both arrays take their length from
        // GameRecord.DiceCount.
        foreach (var (die, value) in UI.Dice.Zip(dices))
            die.Roll(value);
    }

    public void SetBattleBar(int down, int up) => UI.BattleBar.SetBattleValue(down, up);
}
