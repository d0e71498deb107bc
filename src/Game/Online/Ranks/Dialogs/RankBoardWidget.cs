using Game.Online.Ranks.Rows;
using Game.Shell.Widgets.Lists;

namespace Game.Online.Ranks.Dialogs;

/// <summary>
/// The scrolling list of a board. The player's own row lies over its place in the list, so that nothing cuts its shadow,
/// and sticks to the edge past which that place has scrolled.
/// </summary>
public sealed class RankBoardWidget : Node
{
    public readonly RankPlayer PlayerSelf = new() { Active = false };

    readonly VerticalLoopView list = new()
    {
        Anchor = Anchor.Fill,
        ItemSize = new(RankPlayer.Width, RankRow.Height),
        ItemSpace = RankRow.Gap,
    };
    RankPlayerData[] players = [];
    int selfIndex = -1;

    public RankBoardWidget() => this.With(list, PlayerSelf);

    public bool HasRows => players.Length > 0;

    /// <summary>Replaces the rows, and scrolls to the player's own.</summary>
    public void Show(IEnumerable<RankPlayerData> rows)
    {
        players = [.. rows];
        selfIndex = Array.FindLastIndex(players, static player => player.IsSelf);
        if (selfIndex >= 0)
            PlayerSelf.Show(players[selfIndex]);
        PlayerSelf.Active = selfIndex >= 0;

        var rowsInView = (int)((Rect.Size.Y + RankRow.Gap) / RankRow.Step);
        var firstRow = Math.Clamp(selfIndex - rowsInView / 2, 0, Math.Max(0, players.Length - rowsInView));
        list.Initialize(
            players.Length,
            firstRow,
            static _ => new(new RankPlayer()),
            static item => item.Obj.Destroy(),
            ShowRow
        );
        list.SetCurrentIndex(firstRow);
    }

    public void Clear() => Show([]);

    void ShowRow(int index, LoopViewItem item)
    {
        item.Obj.Active = index != selfIndex;
        ((RankPlayer)item.Obj).Show(players[index], index);
    }

    protected override void OnLateUpdate()
    {
        var reach = (Rect.Size.Y - RankRow.Height) / 2;
        var y = reach + list.Content.Position.Y - selfIndex * RankRow.Step;
        PlayerSelf.Position = new(0, Math.Clamp(y, -reach, reach));
    }
}
