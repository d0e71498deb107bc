using Game.Online.Ranks.Rows;

namespace Game.Online.Ranks.Dialogs;

/// <param name="Rank">The place as it is shown, counted from 1.</param>
public sealed record RankPlayerData(string? Name, int Rank, int Score, string? Avatar, bool IsSelf);

/// <summary>A row of the leaderboard's list. Every second one is shaded.</summary>
public sealed class RankPlayer() : RankRow(Width)
{
    public const float Width = 936;

    public void Show(RankPlayerData player, int rowIndex = 0)
    {
        IsOwn = player.IsSelf;
        IsShaded = rowIndex % 2 == 1;
        Show(player.Rank, player.Name, player.Score, player.Avatar ?? "");
    }
}
