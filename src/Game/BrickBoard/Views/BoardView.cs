/*
 * Turns fill and behaviour results into cubes, queued animations, sounds and score updates, and
 * passes on to the page what it has to show. Init must run before a result is played, because it
 * stores the level type that later decides about combo effects. The inherited PlayCubeAni does the
 * queueing, while the sound counts, cleared for each result, decide which animations bring a
 * sound.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Views;

/// <summary>Plays on the board and its page what the controller of an event level has decided.</summary>
public sealed class BoardView(ChessBoard chessBoard, IBoardPage page) : ChessBoardView(chessBoard), IBoardDisplay
{
    /// <summary>The one template that an event's pack can bring along.</summary>
    const string ItemTemplate = "QuestItem";

    /// <summary>Keeps a large clear from stacking dozens of the same sound.</summary>
    const int MaxSoundsPerKey = 5;

    readonly Dictionary<int, int> soundCounts = [];
    EActivityLevelType levelType;

    public void Init(
        Dictionary<int, Brick> bricks,
        Dictionary<int, BrickAttach> brickAttaches,
        Dictionary<int, Block> outBoardBlocks,
        GameRecord gameRecord,
        IActivityPlayer player
    )
    {
        page.UpdatePage(gameRecord);
        levelType = gameRecord.LevelType;
        AddCubes([.. bricks.Values, .. brickAttaches.Values, .. outBoardBlocks.Values]);
    }

    public override Template GetPrefab(int cfgId)
    {
        // The name of the base template decides whether the pack is asked at all. If the pack has
        // no replacement, the base template stays.
        var own = base.GetPrefab(cfgId);
        return own.Name == ItemTemplate ? page.LoadFromPack("Prefabs/" + ItemTemplate) ?? own : own;
    }

    public void PlayFillAnim(FillResult ret)
    {
        // The placed piece needs its cubes first, because PlayCubeAni drops the animation of an id
        // that has no cube.
        PlayLanding(ret);
        UpdateScore(ret.CatcherScore, ret.Score, ret.TargetScore);

        soundCounts.Clear();
        foreach (var hurt in ret.BlockHurts.Values)
            PlayCubeAni(hurt.BlockId, ret, hurt, null, TakeSound(hurt.CfgId));
        PlayClearedLines(ret);
        var lines = ret.GetClearedLineCount();
        // The flower effects start at three lines, so a smaller count must not reach the board.
        if (lines > 2 && CanPlayCombo())
        {
            Board.PlayComboFlowerAni(lines);
            page.PlayLeafComboAnim();
        }
    }

    public void PlayBehaviorResult(BehaviorResult ret)
    {
        AddCubes(ret.AddList);
        soundCounts.Clear();
        foreach (var behavior in ret.Behaviors)
            PlayCubeAni(behavior.Id, null, null, behavior, TakeSound(behavior.Id));
    }

    bool TakeSound(int key)
    {
        // The count goes up before the test: five calls with the same key return true, the sixth
        // returns false.
        soundCounts[key] = soundCounts.GetValueOrDefault(key) + 1;
        return soundCounts[key] <= MaxSoundsPerKey;
    }

    public bool CanPlayCombo() => levelType is EActivityLevelType.Score or EActivityLevelType.Catcher;

    public void UpdateScore(int catcher, int current, int target) => page.UpdateScore(catcher, current, target);

    public override void CollectionItem(int id)
    {
        if (id != 0)
            page.CollectionItem(id);
    }

    public override Vector2 GetCollectTargetPos(int targetId) => page.GetCollectTargetPos(targetId);

    public override bool GetBlockTargetSpriteColor(int comboCount, int index, out Sprite sprite, out SKColor color)
    {
        // The combo count and the index play no part here: each brick gets the same sprite and
        // white.
        sprite = Board.ClearSprite;
        color = SKColors.White;
        return true;
    }
}
