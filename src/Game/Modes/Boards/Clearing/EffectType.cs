namespace Game.Modes.Boards.Clearing;

/// <summary>How many lines a move cleared; six stands for six or more.</summary>
public enum EffectType
{
    None,
    Line1,
    Line2,
    Line3,
    Line4,
    Line5,
    Line6,
}
