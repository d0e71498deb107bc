namespace Vorlet.Balance;

/// <summary>
/// Someone who likes smooth boards with room for the big pieces, and the points on the way there.
/// Better players keep more boards in mind while they plan a set, and err less in judging them.
/// </summary>
/// <param name="Sight">1 takes the best next step.</param>
/// <param name="Error">How far off a judgement is, in edges between filled and empty.</param>
/// <param name="Greed">How many edges a cleared line is worth.</param>
public sealed record BalancePlayer(string Name, int Sight, float Error, float Greed)
{
    public static readonly BalancePlayer[] All =
    [
        new("beginner", 1, 6, 2),
        new("casual", 1, 3, 2),
        new("good", 4, 1.5f, 2),
        new("expert", 16, .2f, 2),
    ];
}
