/*
 * Shows the holder as locked or open by swapping its sprite, and marks it with a single glow. Init
 * has to run before the glow can be seen, because it adds the glow to the node. The key count and
 * isEmpty do not change the look.
 */
using Game.Board.Tray;
using Game.Shell.Kit;

namespace Game.Props;

/// <summary>The holder's dish.</summary>
[Unbuilt]
public sealed class HolderUI() : ZoneUI(Sprites.Holder)
{
    readonly Glow glow = new() { Anchor = Anchor.Fill, Active = false, Solid = false };

    public void Init(int keyCount, bool isLocked)
    {
        // Init can run again for a new game without adding the glow twice.
        if (glow.Parent == null) Add(glow);
        Refresh(keyCount, true, isLocked);
    }

    public void Refresh(int keyCount, bool isEmpty, bool isLocked) => Sprite = isLocked ? Sprites.HolderLocked : Sprites.Holder;
    public void RefreshHolderTitle() { }
    public void AddEvents() { }
    public void RemoveEvents() { }
    /// <summary>A gift with keys was opened above the board.</summary>
    public void OnScoreUIGetKey(Foundation.Config.TodayScoreConfig gift) { }
    public void SetHolderRootOrderRaise(int raise) => Tutorials.TutorialUI.Instance.ShowHighLight(this, raise);
    public void ResetHolderRootOrderRaise() => Tutorials.TutorialUI.Instance.CancelHighLight(this);
    public void SetHintActive(bool active) => glow.Active = active;
    /// <summary>
    /// Shares the glow with SetHintActive, so the later call of the two decides.
    /// </summary>
    public void ShowCanPutHolder(bool flag) => glow.Active = flag;

    sealed class Glow : Graphic
    {
        protected override void Draw(Painter on, SKRect r)
        {
            // Negative values shrink the rectangle by 20 on each side: a width of 200 becomes 160.
            r.Inflate(-20, -20);
            on.Box(r, 36, Look.Honey.Clear(.4f));
        }
    }
}
