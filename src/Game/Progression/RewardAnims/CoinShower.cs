namespace Game.Progression.RewardAnims;

/// <summary>Rotate items that scatter from one node and gather at another. Destroy it after the flight.</summary>
public sealed class CoinShower : Node
{
    const float Stagger = .05f;
    const float GrowSeconds = .6f;
    const float FlySeconds = 1.8f;
    static readonly Vector2 scatter = new(360, 120);

    public CoinShower(Node parent) => parent.Add(this);

    public static Image Coin() => new(Sprites.MarkRotate) { Size = new(128), BlocksPointer = false };

    /// <summary>Returns a timeline that ends when the last coin has arrived.</summary>
    public Sequence Fly(int count, Node from, Node to)
    {
        var start = ToLocal(from.WorldCenter);
        var end = ToLocal(to.WorldCenter);
        var flight = new Sequence(this);
        for (var i = 0; i < count; i++)
        {
            var coin = Add(Coin());
            coin.Position = start;
            coin.Scale = Vector2.Zero;
            var middle = start + scatter * new Vector2(RandomSway(), RandomSway());
            flight
                .Insert(i * Stagger, coin.ScaleTo(1, GrowSeconds))
                .Join(coin.MoveAlong([middle, end], FlySeconds, Ease.InQuad).Then(coin.Destroy));
        }
        return flight;
    }

    float RandomSway() => App.CosmeticRandom.NextSingle() * 2 - 1;
}
