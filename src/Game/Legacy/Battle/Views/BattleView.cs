using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Views;
using Game.Legacy.Battle.Pages;

namespace Game.Legacy.Battle.Views;

/// <summary>Plays on the board and its page what the controller of a battle has decided.</summary>
public sealed class BattleView(ChessBoard chessBoard, BattlePlayPageLogic playPage) : ChessBoardView(chessBoard)
{
    static readonly SKColor singleClear = new(253, 196, 92);
    static readonly SKColor doubleClear = new(247, 159, 66);

    readonly RazorTrail trail = chessBoard.Add(new RazorTrail());

    /// <summary>The entity rows that have sounded for this result: a dozen clams open with one sound.</summary>
    readonly HashSet<int> sounded = [];

    public void InitPlayPage(BattleParam param) => playPage.Init(param);

    public void SetDice(int[] dices) => playPage.SetDices(dices);

    public void UpdateBattleBar(int down, int up) => playPage.SetBattleBar(down, up);

    public void InitBoard(
        Dictionary<int, Brick> bricks,
        Dictionary<int, BrickAttach> brickAttaches,
        Dictionary<int, Block> outBoardBlocks
    ) => AddCubes([.. bricks.Values, .. brickAttaches.Values, .. outBoardBlocks.Values]);

    public void PlayFillAnim(FillResult result)
    {
        PlayLanding(result);
        sounded.Clear();
        foreach (var hurt in result.BlockHurts.Values)
            PlayCubeAni(hurt.BlockId, result, hurt, hurt.HurtBehavior, sounded.Add(hurt.CfgId));
        PlayClearedLines(result);
        var lines = result.GetClearedLineCount();
        if (lines > 2)
            Board.PlayComboFlowerAni(lines);
    }

    public void PlayBehaviorResult(BehaviorResult result)
    {
        AddCubes(result.AddList);
        sounded.Clear();
        foreach (var behavior in result.Behaviors)
            PlayCubeAni(behavior.Id, null, null, behavior, sounded.Add(behavior.CfgId));
    }

    /// <summary>Marks the row and column that the razor would cut. Null hides the marks.</summary>
    public void SetRazorTrail(IntVector2? cell)
    {
        trail.Active = cell != null;
        if (cell is { } crossing)
            trail.CrossAt(GetLocalPositionInBoard(crossing));
    }

    public static bool CanPlayCombo() => true;

    // The seats count at once, not when an item arrives.
    public override void CollectionItem(int id) { }

    public override Vector2 GetCollectTargetPos(int targetId) => Vector2.Zero;

    public override bool GetBlockTargetSpriteColor(int comboCount, int index, out Sprite sprite, out SKColor color)
    {
        color = comboCount switch
        {
            1 => singleClear,
            2 => doubleClear,
            _ => SKColors.White,
        };
        var look = comboCount switch
        {
            <= 0 => null,
            1 or 2 => Board.ClearSprite,
            _ => Board.ComboSprites.ElementAtOrDefault(index),
        };
        sprite = look!;
        return look != null;
    }
}
