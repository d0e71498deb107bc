namespace Vorlet.Balance;

/// <summary>Better players keep more boards in mind while they plan a set, and err less in judging them.</summary>
/// <param name="Sight">How many boards; 1 takes the best next step.</param>
/// <param name="Error">How far off a judgement can be, in edges between filled and empty.</param>
public sealed record PlayerSkill(string Name, int Sight, float Error)
{
    public static readonly PlayerSkill Beginner = new("beginner", 1, 2.1f);
    public static readonly PlayerSkill Casual = new("casual", 2, 1.6f);
    public static readonly PlayerSkill Good = new("good", 4, 0);
    public static readonly PlayerSkill Expert = new("expert", 9, 0);
}
