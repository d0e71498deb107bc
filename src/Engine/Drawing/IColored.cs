namespace Engine.Drawing;

/// <summary>A component with one colour that tweens and clips can animate.</summary>
public interface IColored
{
    SKColor Color { get; set; }
}
