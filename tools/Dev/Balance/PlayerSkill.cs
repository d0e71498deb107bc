namespace Dev.Balance;

/// <summary>How well a simulated player plans: better ones consider more boards and judge them more exactly.</summary>
/// <param name="BeamWidth">How many boards the search keeps at each depth; 1 is a greedy player.</param>
/// <param name="Error">The standard deviation of a board's rating, in edges between filled and empty cells.</param>
public sealed record PlayerSkill(string Name, int BeamWidth, float Error)
{
    public static readonly PlayerSkill Beginner = new("beginner", 1, 2.1f);
    public static readonly PlayerSkill Casual = new("casual", 2, 1.6f);
    public static readonly PlayerSkill Good = new("good", 4, 0);
    public static readonly PlayerSkill Expert = new("expert", 9, 0);
}
