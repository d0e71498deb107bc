/*
 * Draws the rotate key with its lock, count and floating changes, keeping no link to the item
 * count or mode itself. The owner registers click handlers, pushes the count, lock and on/off
 * state in, and starts the cost, add and unlock animations. Each kind of animation keeps its own
 * handle, so a new run can end the earlier one before reusing the same node. The displayed count
 * lives in the key's text and is parsed back from there.
 */
using Game.Board;
using Game.Shell.Kit;

namespace Game.Props;

/// <summary>The key that switches to turning pieces. It only shows: whoever owns it says what to show.</summary>
public sealed class RotatePropPanel : Node
{
    const int Countless = 100_000_000;
    const float Turn = .5f;

    readonly PropKey key = new(Sprites.RotateArrow);
    readonly Image rotateLock = new(Sprites.Lock) { Size = new(84), Position = new(0, 4), Solid = false, Active = false };
    readonly PageText cost = Floating();
readonly PageText added = Floating();
    /// <summary>Above the key the tray would cover them.</summary>
    readonly Node aside = new() { Position = new(-120, -56) };
    Tween? turning;
Tween? unlocking;
    Sequence? costing;
Sequence? adding;
    bool on;

    public RotatePropPanel()
    {
        Size = key.Size;
        this.With(key, rotateLock, aside.With(cost, added));
    }

    static PageText Floating() => new("", Look.Button) { Alpha = 0 };

    /// <summary>
    /// Handlers accumulate, so registering one twice runs it twice. Removal needs an equal
    /// delegate, which a newly written lambda is not.
    /// </summary>
    public void AddRotateStateBtnClick(Action action) => key.actionClick += action;
    public void RemoveRotateStateBtnClick(Action action) => key.actionClick -= action;

    public void SetRotateActive(bool active) => Active = active;
    public void SetCountTextActive(bool active) => key.Count.Active = active;
    /// <summary>
    /// 99999999 is shown in full and parses back to itself; 100000000 becomes "99999999+", which
    /// does not parse, so GetDisplayRotateCount gives -1.
    /// </summary>
    public void UpdateRotateItemCount(int count) => key.Count.Value = count < Countless ? $"{count}" : "99999999+";
    /// <summary>-1 when there are too many to be told.</summary>
    public int GetDisplayRotateCount() => int.TryParse(key.Count.Value, out var count) ? count : -1;

    public void Lock() => ShowLock(true);
    public void UnLock() => ShowLock(false);

    void ShowLock(bool locked)
    {
        rotateLock.Active = locked;
        // Unlocking shows the count again even after SetCountTextActive(false), so hide it after
        // this call where it should stay hidden.
        key.Count.Active = key.Picture.Active = !locked;
    }

    public void ShowRotateButtonStateOn() => Show(true);
    public void ShowRotateButtonStateOff() => Show(false);

    // The arrow turns once before the look changes. Who changes his mind meanwhile sees the last choice when it rests.
    void Show(bool on)
    {
        // Stored before the early return, so that a turn under way finds the new choice in Settle.
        // On and then off within half a second gives one turn and leaves the key off.
        this.on = on;
        if (turning is { Over: false } || key.On == on) return;
        // While the lock hides the arrow there is no turn to watch, so the look changes at once.
        if (key.Picture.Active) turning = key.Picture.TurnTo(-360, Turn, Ease.OutQuad, from: 0).Then(Settle);
        else Settle();
    }

    void Settle() => key.On = on;

    public void PlayRotateCostAnimation(int change)
    {
        // Zero and gains are ignored here; a change of -2 is shown as "-2".
        if (change >= 0) return;
        // The earlier run has to end before the label is reset, or two sequences would move and
        // fade the same text.
        costing?.Finish();
        cost.Value = $"{change}";
cost.Position = default;
        costing = new Sequence(this)
            .Insert(0, cost.FadeTo(1, .25f, from: 0)).Insert(0, cost.MoveTo(new(0, 86), .25f))
            .Insert(.75f, cost.FadeTo(0, .25f)).Insert(1.5f, cost.MoveTo(new(0, 106), .25f));
    }

    /// <summary>
    /// Expects a positive count, since the plus sign is fixed text: 3 gives "+ 3".
    /// </summary>
    public void PlayRotateAddAnimation(int count)
    {
        adding?.Finish();
        added.Value = $"+ {count}";
added.Position = default;
        // The text fades in over 0.5 s, rises for 2 s, rests until 2.5 s and is gone at 3 s.
        adding = new Sequence(this)
            .Insert(0, added.FadeTo(1, .5f, from: 0)).Insert(0, added.MoveYTo(106, 2)).Insert(2.5f, added.FadeTo(0, .5f));
    }

    public void PlayRotateUnlockAnim(Action? callback)
    {
        unlocking?.Kill();
        unlocking = rotateLock.ScaleTo(0, .4f, Ease.InBack, from: 1).Then(() =>
        {
            // The callback comes first so that UnLock can hide the lock before its scale returns
            // to one; the other way round it would be restored while still active. The scale must
            // be restored because Lock changes visibility alone.
            callback?.Invoke();
            rotateLock.Scale = Vector2.One;
        });
    }

    public void PlayRotateUnlockAnimInNewGuide() => PlayRotateUnlockAnim(UnLock);
    public void PlayRotateUnlockAnimInBieNewGuide() => PlayRotateUnlockAnim(UnLock);

    /// <summary>Where flying turns land.</summary>
    public Node GetRotateFallTarget(bool isRotateUnlocked) => key.On || isRotateUnlocked ? key : rotateLock;

    public void StartRotateTutorial() { }
    public void StopRotateTutorial(bool isRotateUnlock) { }

    public Tween PlayFlowRotateAnimation() => key.Count.ScaleTo(1.5f, .5f).Loop(2, swing: true);

    /// <summary>
    /// Hands out the live nodes, and null for a type this panel does not have, which the caller
    /// must expect.
    /// </summary>
    public Node? GetExportUiItem(UIExposeTransType type) => type switch
    {
        UIExposeTransType.BlockBoard_ROTATE_BTN => this,
        UIExposeTransType.BlockBoard_ROTATE_STATE_BTN => key,
        UIExposeTransType.BlockBoard_ROTATE_LOCK => rotateLock,
        _ => null,
    };
}
