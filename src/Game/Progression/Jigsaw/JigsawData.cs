namespace Game.Progression.Jigsaw;

/// <summary>The progress of the current jigsaw picture, saved in the main record.</summary>
public sealed class JigsawData
{
    /// <summary>0 before the first picture.</summary>
    public int CurrentPicId;
    public int LastViewId;

    /// <summary>Which fragments of the picture have been collected.</summary>
    public bool[] FragIds = [];

    /// <summary>A picture is complete and has not been celebrated yet.</summary>
    public bool NeedPlayEffect;
    public bool PlayedGuideEver;
}
