using Game.Legacy.Play;

namespace Game.Legacy;

/// <summary>Holds the earlier core's game flow of each mode. The builder makes none, so no mode is played on it.</summary>
public sealed class GamePlayManager : Manager<GamePlayManager>
{
    GamePlay? hellPlay;
    GamePlay? puzzlePlay;
    GamePlay? normalPlay;
    GamePlay? activityPlay;

    public void Init()
    {
        hellPlay = GamePlayBuilder.Build(EGameMode.Hell);
        puzzlePlay = GamePlayBuilder.Build(EGameMode.Puzzle);
        normalPlay = GamePlayBuilder.Build(EGameMode.Tradition);
        activityPlay = GamePlayBuilder.Build(EGameMode.Activity);
    }

    public GamePlay? GetGamePlay(EGameMode mode) =>
        mode switch
        {
            EGameMode.Puzzle => puzzlePlay,
            EGameMode.Hell => hellPlay,
            EGameMode.Activity => activityPlay,
            _ => normalPlay,
        };
}
