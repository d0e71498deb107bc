/*
 * Holds the controllers that have been applied and updates the running ones every frame.
 */
namespace Game.Foundation.Works;

public sealed class WorkComponent : Manager<WorkComponent>
{
    readonly List<WorkController> controllers = [];

    internal void Add(WorkController controller) => controllers.Add(controller);

    internal void Remove(WorkController controller) => controllers.Remove(controller);

    protected override void OnUpdate()
    {
        // Walks backwards, so that a controller can remove itself during its update without
        // another being skipped.
        for (var i = controllers.Count - 1; i >= 0; i--)
            if (controllers[i].IsRunning)
                controllers[i].Update();
    }
}
