namespace Game.Tutorials;

/// <summary>Holds the current tutorial stage.</summary>
[Unbuilt]
public sealed class TutorialManager : Manager<TutorialManager>
{
    object? stage;

    public void Init() => stage = null;

    public T GetStage<T>()
        where T : class, new() => stage as T ?? (T)(stage = new T());
}
