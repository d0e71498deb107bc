namespace Game.Progression.RewardAnims;

// A manager implements the interface of every kind of step that it plays.

public interface IFlyMultipleCoinParameter
{
    int GetCoinSpawnPointIndex();
    int GetSpawnCoinCount();
}

public interface IAddRotateTextParameter
{
    int GetReceivedRotateCount();
}

public interface IAnimIntervalParameter
{
    /// <summary>Returns the pause in seconds.</summary>
    float GetInterval();
}

public interface IFadeInAndOutParameter;

public interface IFlySingleCoinParameter;

public interface IScaleInAndFadeOutParameter;
