namespace Game.Foundation.Works;

/// <summary>Runs a list of steps in order. Steps cannot be added or removed while it runs.</summary>
public sealed class WorkController
{
    readonly List<IWrok> works = [];
    int current = -1;

    /// <summary>Stays true after the last step has finished.</summary>
    public bool IsRunning => current >= 0 && current < works.Count;

    public void AddWork(IWrok? work)
    {
        if (!IsRunning && work != null)
            works.Add(work);
    }

    public void RemoveWork(IWrok? work)
    {
        if (!IsRunning && work != null)
            works.RemoveAll(w => w == work);
    }

    public void DoWork() => Start(0);

    void Start(int index)
    {
        current = index;
        works[index].StartWork();
    }

    /// <summary>Registers the controller to be updated every frame.</summary>
    public void Apply() => WorkComponent.Instance.Add(this);

    public void DisApply() => WorkComponent.Instance.Remove(this);

    internal void Update()
    {
        while (current < works.Count - 1 && works[current].IsFinished())
            Start(current + 1);
    }
}
