using System.Runtime.CompilerServices;

namespace Game.Surveys.Questionnaire;

public interface IDataProvider
{
    /// <summary>Builds the layer with its questions; it is to save itself through the given service.</summary>
    Layer GetLayer(int id, IPersistence persistence);
}

public interface IPersistence
{
    void Save(Layer layer);

    List<int> GetUnfinished();
}

/// <summary>The source of the older questionnaire's layers. The game itself creates none.</summary>
public sealed class Survey(IDataProvider provider, IPersistence persistence)
{
    static readonly PerRun<StrongBox<Survey?>> current = new(() => new());

    public static void Create(IDataProvider provider, IPersistence persistence) =>
        current.Value.Value = new(provider, persistence);

    public static Survey Instance() =>
        current.Value.Value ?? throw new InvalidOperationException("Call Survey.Create before a questionnaire opens.");

    public Layer NewLayer(int id)
    {
        var layer = provider.GetLayer(id, persistence);
        persistence.Save(layer);
        return layer;
    }

    public List<int> UnfinishedLayers() => persistence.GetUnfinished();
}
