namespace Engine.Drawing;

/// <summary>Has one colour, which can change over time.</summary>
public interface IColored
{
    SKColor Color { get; set; }
}
