/*
 * Compares the counters on the home page and the play page with what the managers say the player
 * owns, and enters lasting differences in the diary. Look handles one sight of the front screen;
 * on the play page Expect counts wrong looks in a row, so a running animation is forgiven.
 */
using Game.Home;
using Game.Modes;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Tutorials;

namespace Dev.ThirtyDays;

/// <summary>The counters on screen may trail a reward's animation, but must then show what the player owns.</summary>
sealed class CounterWatch(Diary diary)
{
    const int LooksToCatchUp = 60;

    readonly Dictionary<string, int> looksWrong = [];

    public void Look(Node front)
    {
        // The guides show their own counts.
        if (!GuideManager.Instance.IsAllCompleted)
            return;
        // The home page gets no grace: one wrong look is a fault.
        var items = RotateManager.Instance.ItemCount;
        if (front is HomePageUI home && home.RotateItems.Number.Value != NumberUtils.GetNumStrUnder99(items))
            diary.Fault("The home page shows another number of rotate items than the player owns.");
        if (front is not ScorePageUI page)
            return;
        Expect("rotate items", page.Find<RotatePropPanel>()!.GetDisplayRotateCount() == items);
        var keys = page.HolderView.HolderUI.KeyCounter.Find<Text>()!;
        Expect("keys", keys.Value == $"{HolderManager.Instance.GetKeyCount()}");
    }

    void Expect(string counter, bool isRight)
    {
        // One right look starts the count again, so 59 wrong looks, a right one and 59 more report
        // nothing.
        looksWrong[counter] = isRight ? 0 : looksWrong.GetValueOrDefault(counter) + 1;
        // Equality, not "at least", reports a long streak once, at its 60th look.
        if (looksWrong[counter] == LooksToCatchUp)
            diary.Fault($"The play page keeps showing another number of {counter} than the player owns.");
    }
}
