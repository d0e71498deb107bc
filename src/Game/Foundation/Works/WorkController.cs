namespace Game.Foundation.Works;

/// <summary>Works that are done one after the other. While they run, none can be added or removed.</summary>
public sealed class WorkController
{
    readonly List<IWrok> works = [];
    int current = -1;

    /// <summary>Stays true after the last work.</summary>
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

    /// <summary>Lets the game's frames move the works on.</summary>
    public void Apply() => WorkComponent.Instance.Add(this);

    public void DisApply() => WorkComponent.Instance.Remove(this);

    internal void Update()
    {
        while (current < works.Count - 1 && works[current].IsFinished())
            Start(current + 1);
    }
}
