/*
 * Gives the tutorial tests a guided start and the helpers to play through it. Steps are delegates,
 * so views and positions are looked up only when Follow performs them, after their finger has
 * appeared. Follow, FinishGuide and CloseMessage advance the simulated time themselves and stop at
 * a state that the next call can build on.
 */
using Device.Analytics;
using Game.Modes.Classic;
using Game.Shell.Dialogs;
using Game.Tutorials;
using Game.Tutorials.Overlay;

namespace Tests.Tutorials;

/// <summary>A fixture with a fresh install at the first step of its first guide.</summary>
public abstract class GuidedGame : StartedGame
{
    protected override bool Guided => true;

    protected static GuideManager Guides => GuideManager.Instance;
    protected static TraditionalGameController Classic => TraditionalManager.Instance.gameController!;
    protected static Vector2 Holder => Slot(200) - new Vector2(0, 60);

    protected static Vector2 Slot(int index) => Classic.GetSlotsContainer().GetSlotView(index).WorldCenter;

    /// <summary>
    /// Each sent event becomes one string of its values in order, so the values 1, 2 and 3 give "1
    /// 2 3".
    /// </summary>
    protected static string[] Reports(string name) =>
        [
            .. AnalyticsService
                .Instance.Sent.Where(sent => sent.Name == name)
                .Select(static sent => string.Join(' ', sent.Pairs.Select(static pair => pair.value))),
        ];

    protected Action Put(int slot, int row, int column) => () => game.Player.Put(slot, new(row, column));

    /// <summary>Takes each step once a finger shows it.</summary>
    protected void Follow(Action[] steps, Action? beforeEach = null)
    {
        foreach (var step in steps)
        {
            game.RunUntil(() => game.All<Finger>().Count > 0, seconds: 5);
            game.Run(.1f);
            beforeEach?.Invoke();
            step();
            // Without this wait the next round could take the finger of the finished step for its
            // own.
            game.RunUntil(() => game.All<Finger>().Count == 0, seconds: 1);
        }
    }

    protected void FinishGuide() => game.RunUntil(static () => !Guides.IsTutorialRunning, seconds: 10);

    protected void CloseMessage()
    {
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.Pop_Up_Dialog), seconds: 3);
        game.Run(.5f);
        // No finger may point at the game while the message covers it.
        Assert.Empty(game.All<Finger>());
        game.Tap(game.One<PopUpDialogUI>().Ok);
    }
}
