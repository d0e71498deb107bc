namespace Game.Shell.Widgets;

/// <summary>A button that shrinks with all its children while it is held.</summary>
public class UIButtonScale : UIButton
{
    Vector2 scaleOnClick = Vector2.One;

    protected override void ShowPressed(bool pressed)
    {
        if (pressed)
            scaleOnClick = Scale;
        Scale = pressed ? Scale * .95f : scaleOnClick;
        base.ShowPressed(pressed);
    }
}
