namespace Game.Progression.RewardAnims;

/// <summary>Flies one coin for each item from one of several points to the target.</summary>
public sealed class FlyMultipleCoinAnim(Node flyCoinSpawnParent, Node flyCoinTarget, Node[] flyCoinSpawnPoints)
    : TimelineAnimation
{
    public override void Play()
    {
        if (Parameter<IFlyMultipleCoinParameter>() is not { } parameter)
            return;
        var spawnPoint = flyCoinSpawnPoints[parameter.GetCoinSpawnPointIndex()];
        var coins = new CoinShower(flyCoinSpawnParent);
        PlayTimeline(coins.Fly(parameter.GetSpawnCoinCount(), spawnPoint, flyCoinTarget), cleanUp: coins.Destroy);
    }
}

/// <summary>Flies one coin to the target, where it shrinks away.</summary>
public sealed class FlySingleCoinAnim(Node flyCoinParent, Node flyCoinSpawnPoint, Node flyCoinTarget, float flyDuration)
    : TimelineAnimation
{
    /// <summary>A node that flies every time and is hidden in between. Without one, each flight makes a coin.</summary>
    public Node? ReusedCoin { get; init; }

    /// <summary>A point on the canvas at which the flight turns. Without one it is straight.</summary>
    public Vector2? pathMidpoint { get; init; }

    protected override void OnWake()
    {
        if (ReusedCoin != null)
            ReusedCoin.Active = false;
    }

    public override void Play()
    {
        if (Parameter<IFlySingleCoinParameter>() == null)
            return;
        Stop();
        var coin = ReusedCoin ?? flyCoinParent.Add(CoinShower.Coin());
        coin.Active = true;
        coin.WorldPosition = flyCoinSpawnPoint.WorldCenter;
        coin.Scale = Vector2.One;
        Vector2[] path = pathMidpoint is { } turn ? [turn, flyCoinTarget.WorldCenter] : [flyCoinTarget.WorldCenter];
        var timeline = new Sequence(this)
            .Append(coin.MoveAlong(path, flyDuration, Ease.InQuad, straight: true, world: true))
            .Append(coin.ScaleTo(0, .15f));
        PlayTimeline(timeline, cleanUp: ReusedCoin == null ? coin.Destroy : () => coin.Active = false);
    }
}
