/*
 * Plays a hit on a large jelly as a chain of timed steps that share the cell views, kept by
 * offset, and the set of offsets that have burst but not yet regrown. A hit fades the cells in,
 * bursts those on the cleared lines and waits for the last one. Then a dead jelly flies off, while
 * a living one regrows until GrowBfs finds no further ring, covers its cells and finishes the
 * task. HideCells makes the cells and the set ready for the next hit.
 */
using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>
/// The jelly. A hit parts it into its cells and bursts those on the cleared lines; then it is collected, or they grow
/// back from the others, ring by ring.
/// </summary>
public sealed class ComboAniController : FigureController
{
    const float BurstStagger = .05f;

    /// <summary>A ring starts just before the one before it has settled.</summary>
    const float RingSeconds = ComboChildAni.GrowSeconds * 5 / 6;

    readonly Node childParent = new() { Active = false };
    readonly Dictionary<IntVector2, ComboChildAni> cells = [];
    readonly HashSet<IntVector2> missing = [];

    public ComboAniController(FigureView ske)
        : base(ske) => ske.AddOnPlate(childParent);

    public override void Clear()
    {
        base.Clear();
        HideCells();
    }

    protected override void Show(Block block)
    {
        // The cells are built once, at the first Show, and then reused; HideCells only resets
        // them.
        if (cells.Count == 0)
            InitUI();
        Ske.Reset();
        Ske.Loop(ClipName("idle"));
    }

    protected override void StartAni(CubeAniTask task)
    {
        if (task.HurtRet is { } hurt)
            WhenHitArrives(task, () => StartRemoveAni(task, hurt));
        else
            Finish(task);
    }

    void InitUI()
    {
        for (var i = 0; i < Cfg.sizeX; i++)
        for (var j = 0; j < Cfg.sizeY; j++)
        {
            // Offsets count from the top left, positions from the middle: in a jelly 3 wide and 3
            // high, (0, 0) sits at (-1, 1) cells.
            var place = new Vector2(i - (Cfg.sizeX - 1) / 2f, (Cfg.sizeY - 1) / 2f - j) * Figure.Cell;
            cells[new(i, j)] = childParent.Add(new ComboChildAni { Name = $"{i}:{j}", Position = place });
        }
    }

    void StartRemoveAni(CubeAniTask task, CubeAniHurtData hurt)
    {
        Sound(task, "hit");
        childParent.Active = true;
        childParent.FadeTo(1, .15f, Ease.InQuad, from: 0);
        PlayOnce(ClipName("hit"), () => DoRemoveAni(task, hurt));
    }

    void DoRemoveAni(CubeAniTask task, CubeAniHurtData hurt)
    {
        var seconds = 0f;
        foreach (var (offset, cell) in cells)
        {
            if (!hurt.HurtLineX.Contains(offset.x) && !hurt.HurtLineY.Contains(offset.y))
                continue;
            // With only column 1 cleared, cell (1, 2) waits 2 * .05 = .1 seconds, and its burst is
            // over at .1 + .24 = .34.
            var delay = BlocksAniTool.GetDelayCount(offset, hurt.HurtLineX, hurt.HurtLineY) * BurstStagger;
            missing.Add(offset);
            After(delay, () => cell.Burst(this));
            seconds = Math.Max(seconds, delay + ComboChildAni.BurstSeconds);
        }
        After(seconds, hurt.IsDead ? () => DoCollectAni(task) : () => StartGrowAni(task));
    }

    void StartGrowAni(CubeAniTask task) => GrowBfs(task, [.. cells.Keys.Except(missing)]);

    /// <summary>Grows one ring: each missing cell grows out of all its neighbours in the ring before.</summary>
    void GrowBfs(CubeAniTask task, List<IntVector2> frontier)
    {
        // If every cell has burst, the frontier is empty, so the ring is empty too and the jelly
        // goes straight to its cover clip.
        var ring = missing.Where(cell => frontier.Exists(source => AreNeighbours(source, cell))).ToList();
        if (ring.Count == 0)
        {
            PlayGrowFinishAni(task);
            return;
        }
        Sound(task, "growth");
        foreach (var target in ring)
        {
            var sources = frontier.FindAll(source => AreNeighbours(source, target));
            foreach (var source in sources)
                cells[source].Reach(target - source);
            // A straight neighbour, at distance 1, wins over a slanting one, at about 1.41.
            cells[target].Regrow(sources.MinBy(source => Vector2.Distance(source, target)) - target);
        }
        missing.ExceptWith(ring);
        After(RingSeconds, () => GrowBfs(task, ring));
    }

    void PlayGrowFinishAni(CubeAniTask task)
    {
        childParent.FadeTo(0, .2f, Ease.InQuad);
        PlayOnce(ClipName("cover"), () => OnGrowAniFinish(task));
    }

    void OnGrowAniFinish(CubeAniTask task)
    {
        HideCells();
        Ske.Loop(ClipName("idle"));
        Finish(task);
    }

    void DoCollectAni(CubeAniTask task)
    {
        HideCells();
        Sound(task, "collect");
        Ske.Play(ClipName("collect"));
        FlyToTarget(task);
    }

    void HideCells()
    {
        childParent.Active = false;
        missing.Clear();
        foreach (var cell in cells.Values)
            cell.Clear();
    }

    /// <summary>
    /// This also holds for a cell and itself, but the frontier and the missing cells never overlap,
    /// so Reach is not given the offset (0, 0), for which it has no direction.
    /// </summary>
    static bool AreNeighbours(IntVector2 a, IntVector2 b) => Math.Abs(a.x - b.x) <= 1 && Math.Abs(a.y - b.y) <= 1;
}
