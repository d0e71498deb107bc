using Game.Online.Ranks.Rows;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks.Strip;

/// <summary>A window on the player's row and its neighbours. The player climbs by the rivals sliding down.</summary>
public sealed class RivalStrip : Node
{
    public const float ClimbSeconds = LiftSeconds + SlideSeconds;

    const float LiftSeconds = .2f;
    const float SlideSeconds = 1.2f;
    const float RivalWidth = 744;
    const float MaxHeight = 616;
    const float Fade = 72;

    /// <summary>How many rows show on each side of the player's.</summary>
    const int Neighbours = 2;

    public readonly PlayerWidget Player = new(width: 792);

    readonly Node rows = new();
    readonly Node rivals = new();
    readonly List<PlayerWidget> ahead = [];
    readonly List<PlayerWidget> behind = [];
    float climbed;

    public RivalStrip()
    {
        Size = new(840, MaxHeight);
        this.With(new Mask { Softness = new(0, Fade) }, rows.With(rivals, Player));
    }

    public PlayerWidget AddRowBehind() => AddRow(behind, direction: -1);

    /// <summary>Shows the players just ahead, as far as the board has them without a gap.</summary>
    public void ShowRowsAhead(RankBoardData board)
    {
        while (
            ahead.Count < Neighbours
            && board.RowFromSelf(-ahead.Count - 1) is { } row
            && row.rank == board.Self!.rank - ahead.Count - 1
        )
            AddRow(ahead, direction: 1).LoadWithRemoteData(row);
    }

    PlayerWidget AddRow(List<PlayerWidget> side, int direction)
    {
        side.Add(
            rivals.Add(new PlayerWidget(RivalWidth) { Position = new(0, direction * (side.Count + 1) * RankRow.Step) })
        );
        return side[^1];
    }

    public IEnumerator<Wait> Climb()
    {
        yield return Player.ScaleTo(1.06f, LiftSeconds);
        yield return this.TweenFloat(0, 1, SlideSeconds, share => climbed = share, Ease.InOutCubic);
        yield return Player.ScaleTo(.96f, .08f, Ease.InQuad);
        yield return Player.ScaleTo(1, .2f, Ease.OutBack);
    }

    // Rows come and go while the climb runs, so the positions and the height follow from those that are there now.
    protected override void OnLateUpdate()
    {
        var rowsBehind = 0;
        var waits = false;
        foreach (var row in behind)
        {
            rowsBehind += row.Active ? 1 : 0;
            waits |= row.Active && row.IsLoading;
        }
        var neighboursBehind = Math.Min(rowsBehind, Neighbours);
        rivals.Position = new(0, (1 - climbed) * (rowsBehind - neighboursBehind) * RankRow.Step);
        rows.Position = new(0, climbed * (neighboursBehind - ahead.Count) * RankRow.Step / 2);
        var fittingHeight = (ahead.Count + 1 + neighboursBehind) * RankRow.Step - RankRow.Gap + 2 * Fade;
        Size = Size with { Y = waits ? MaxHeight : Math.Min(fittingHeight, MaxHeight) };
    }
}
