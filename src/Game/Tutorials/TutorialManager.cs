using Game.Tutorials.Nodes;
using Game.Tutorials.Stages;

namespace Game.Tutorials;

/// <summary>Holds the stages that name their next node by id, and the nodes that they can name.</summary>
public sealed class TutorialManager : Manager<TutorialManager>
{
    Dictionary<Type, TutorialStage> stages = [];
    Dictionary<string, TutorialNode> nodes = [];

    /// <summary>Forgets the stages and nodes of earlier tutorials.</summary>
    public void Init()
    {
        stages = [];
        nodes = [];
    }

    public T GetStage<T>()
        where T : TutorialStage, new()
    {
        if (stages.TryGetValue(typeof(T), out var known))
            return (T)known;
        var stage = new T();
        stage.SetManager(this);
        stages[typeof(T)] = stage;
        return stage;
    }

    public void RigsterNode(string id, TutorialNode node) => nodes[id] = node;

    public TutorialNode? GetNode(string id) => nodes.GetValueOrDefault(id);

    /// <summary>Interrupts every stage.</summary>
    public void Release()
    {
        foreach (var stage in stages.Values.ToArray())
            stage.OnInterrupt();
    }
}
