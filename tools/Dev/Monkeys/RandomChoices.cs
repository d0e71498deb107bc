namespace Dev.Monkeys;

static class RandomChoices
{
    public static T Pick<T>(this Random random, params IReadOnlyList<T> items) => items[random.Next(items.Count)];

    public static bool OneIn(this Random random, int times) => random.Next(times) == 0;

    /// <summary>A point of a rectangle of that size around the origin.</summary>
    public static Vector2 PointIn(this Random random, Vector2 size) =>
        size * new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f);
}
