namespace Game.Shell.Widgets.Texts;

/// <summary>Makes its text smaller when its characters, all of one width, would not fit into the node.</summary>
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
