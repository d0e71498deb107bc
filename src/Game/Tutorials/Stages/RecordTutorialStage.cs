namespace Game.Tutorials.Stages;

/// <summary>A guide whose steps are rows of the guide table.</summary>
[Unbuilt]
public abstract class RecordTutorialStage(string stageName) : AbstractLinerStage(stageName)
{
    /// <summary>Whether the pieces of the running step appear with their animation.</summary>
    public bool NeedBlockRefresh { get; protected set; }
}
