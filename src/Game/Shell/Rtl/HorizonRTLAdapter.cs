namespace Game.Shell.Rtl;

/// <summary>Reverses the children of a row that does not mirror itself, in right-to-left languages.</summary>
public sealed class HorizonRTLAdapter : Component
{
    protected override void OnStart()
    {
        if (!RTLManager.IsRtl())
            return;
        Node.Pivot = new(0, .5f);
        for (var i = 1; i < Node.Children.Count; i++)
            Node.Children[i].MoveToBack();
    }
}
