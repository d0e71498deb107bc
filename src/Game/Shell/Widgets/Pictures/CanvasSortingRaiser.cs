namespace Game.Shell.Widgets.Pictures;

/// <summary>Raises its node's draw order, from the next frame on and while it is enabled.</summary>
public sealed class CanvasSortingRaiser : Component
{
    Layer? canvas;
    int? cachedSorting;
    bool isCanvasNew;

    /// <summary>Added to the order that the node had.</summary>
    public int raiseSortings { get; set; }

    protected override void OnEnable()
    {
        canvas = Node.Get<Layer>();
        isCanvasNew = canvas == null;
        canvas ??= Node.Add(new Layer());
        cachedSorting = canvas.Order;
        Run(Raise());
    }

    IEnumerator<Wait> Raise()
    {
        yield return Wait.Frame;
        canvas!.Order = raiseSortings + (cachedSorting ?? 0);
    }

    protected override void OnDisable()
    {
        StopRoutines();
        if (isCanvasNew)
            canvas!.Destroy();
        else
            canvas!.Order = cachedSorting;
    }
}
