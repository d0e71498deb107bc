namespace Game.BrickBoard.Elements;

/// <summary>The templates of the entities' views. Each has a component that is an <see cref="ICubeAniController"/>.</summary>
[Unbuilt]
public static class ElementTemplates
{
    static readonly PerRun<Template> tile = new(static () => new("QuestBlock", static () => new BlockAniController()));

    /// <summary>Always returns the same template for a name, because views are pooled by their template.</summary>
    /// <param name="name">The <c>res_prefab</c> of an entity's row, or "QuestBlock" for the plain brick.</param>
    public static Template Load(string name) => tile.Value;
}
