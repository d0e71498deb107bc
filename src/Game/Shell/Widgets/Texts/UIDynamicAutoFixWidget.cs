namespace Game.Shell.Widgets.Texts;

/// <summary>Scales its text down to fit the node, assuming that every character has the given width.</summary>
public sealed class UIDynamicAutoFixWidget(float width) : Component
{
    (string, float) fitted;

    protected override void OnLateUpdate()
    {
        var text = (Text)Node;
        var room = Node.Rect.Size.X;
        if (fitted == (text.Value, room) || text.Value == "" || room <= 0)
            return;
        fitted = (text.Value, room);
        text.Scale = new(Math.Min(1, room / (width * text.Value.Length)));
    }
}
