namespace Game.Shell.Rtl;

/// <summary>Reverses a row of HUD items on request, for right-to-left languages.</summary>
public sealed class RTLPanel(Node topInfo) : Component
{
    public void ProcessRTLForNorNormalUI()
    {
        if (topInfo is not Row)
            return;
        for (var i = 1; i < topInfo.Children.Count; i++)
            topInfo.Children[i].MoveToBack();
    }
}
