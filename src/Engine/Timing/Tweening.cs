namespace Engine.Timing;

public static class Tweening
{
    public static Tween MoveTo(this Node node, Vector2 to, float seconds, Ease? ease = null, Vector2? from = null) =>
        new Change<Node>(node, In(from), In(to), seconds, ease, static n => In(n.Position), static (n, v) => n.Position = new(v.X, v.Y));

    public static Tween ScaleTo(this Node node, float to, float seconds, Ease? ease = null, float? from = null) =>
        new Change<Node>(node, In(from), new(to), seconds, ease, static n => new(n.Scale.X), static (n, v) => n.Scale = new(v.X));

    public static Tween FadeTo(this Node node, float to, float seconds, Ease? ease = null, float? from = null) =>
        new Change<Node>(node, In(from), new(to), seconds, ease, static n => new(n.Alpha), static (n, v) => n.Alpha = v.X);

    static Vector4 In(Vector2 v) => new(v, 0, 0);
    static Vector4? In(Vector2? v) => v is { } given ? In(given) : null;
    static Vector4? In(float? v) => v is { } given ? new(given) : null;
}
