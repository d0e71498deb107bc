using Game.Board;
using Game.Board.Tray;
using Game.Modes.Boards;
using Game.Shell.Audio;
using Game.Shell.Kit;
using Game.Shell.Ui;

namespace Game.Modes;

/// <summary>What every way to play shows: a board and the pieces below it.</summary>
public abstract class PlayPageUI(Sprite sky) : Page(sky)
{
    public abstract IReadOnlyList<SlotView> SlotViews { get; }
}

public sealed class NormalPlayPageUI : PlayPageUI
{
    public readonly TraditionalBoardView Board;
    public readonly HolderView Holder = new() { Position = At(924, 1544), Size = new(240) };

    public NormalPlayPageUI() : base(Sprites.PageClassic)
    {
        var panel = new BoardPanel(BoardTheme.Classic) { Position = At(540, 876) };
        Board = Add(new TraditionalBoardView(panel, new(SlotViews, Holder, panel)));
        foreach (var slot in SlotViews) Add(slot);
        Add(Holder);
    }

    public override IReadOnlyList<SlotView> SlotViews { get; } = [Zone(156), Zone(412), Zone(668)];

    static SlotView Zone(float x) => new() { Position = At(x, 1544), Size = new(240) };
}

/// <summary>Joins the page to the game that runs on it, and hands on its frames.</summary>
public sealed class NormalPlayPageLogic : BaseUI<NormalPlayPageUI>
{
    TraditionalGameController? game;

    protected override void OnShow(bool reshow)
    {
        AudioHelper.PlayMusic(EGameMode.Tradition);
        game = (TraditionalGameController)Arg!;
        foreach (var slot in UI.SlotViews) slot.Init(game);
        UI.Holder.Init(game);
        game.InitUI(UI.Board, UI.SlotViews, UI.Holder);
        game.AddEvents();
    }

    protected override void OnUpdate() => game?.Update();
    protected override void OnAppPause(bool paused) => game?.OnApplicationPause(paused);
    public override Node? GetExposedTrans(UIExposeTransType type) => game?.GetExposedTrans(type);
}
