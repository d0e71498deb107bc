using Game.Online.Ranks.Rows;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks.Strip;

/// <summary>A row of the result's strip. It shows a simulated player at once, or waits for a row of the board.</summary>
public sealed class PlayerWidget : RankRow
{
    /// <summary>The <c>remoteIdx</c> of a row that does not wait for the board.</summary>
    public const int Simulated = -1;

    readonly Spinner spinner = new() { Active = false };
    int rowsAfterOwn;

    public PlayerWidget(float width)
        : base(width) => Add(spinner);

    public bool IsLoading => spinner.Active;

    /// <param name="rank">Counts from 0.</param>
    /// <param name="main">Whether this is the player's own row.</param>
    /// <param name="remoteIdx">Which row of the board to wait for, counted from the player's own.</param>
    public void Init(int rank, int score, bool main, int remoteIdx)
    {
        IsOwn = main;
        if (remoteIdx < 0)
        {
            LoadWithRemoteData(
                new(main ? TextString.ui_leaderboard_you : TextString.ui_leaderboard_player, null, score, rank)
            );
            return;
        }
        rowsAfterOwn = remoteIdx;
        RankLogicHandler.FetchDataListener += OnData;
        if (main)
            Show(place: null, RankManager.Instance.UserName, score, RankManager.Instance.AvatarUrl);
        else
            StartLoading();
    }

    /// <summary>A row for which the board has nobody goes away, and so do the waiting rows when no board comes.</summary>
    public void OnData(RankBoardData? world, RankBoardData? friends)
    {
        if (world?.RowFromSelf(rowsAfterOwn) is { } row)
            LoadWithRemoteData(row);
        else if (IsLoading)
            Active = false;
    }

    public void LoadWithRemoteData(ResponseRankData row)
    {
        StopLoading();
        Show(row.rank + 1, row.user_name, row.highest_score, row.avatar);
    }

    public void StartLoading() => SetLoading(true);

    public void StopLoading() => SetLoading(false);

    void SetLoading(bool loading)
    {
        spinner.Active = loading;
        Content.Active = !loading;
        if (!loading)
            spinner.Stop();
    }

    protected override void OnDisable() => RankLogicHandler.FetchDataListener -= OnData;
}
