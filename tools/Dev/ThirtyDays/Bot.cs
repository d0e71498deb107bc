using Game.Modes;
using Game.Modes.Tray;
using Game.Props.Holder;
using Game.Tutorials;
using Game.Tutorials.Overlay;
using Vorlet;

namespace Dev.ThirtyDays;

/// <summary>Thrown when the bot cannot get on.</summary>
sealed class StuckException(string message) : Exception(message);

/// <summary>
/// Works towards a goal one gesture at a time, looking at the screen anew before each. So it finds its way on after any
/// dialog, ad, guide or kill.
/// </summary>
sealed class Bot(Installation installation, BoardMoves moves, Diary diary, int seed)
{
    const float SecondsPerLook = .2f;
    const float SecondsToRead = .6f;
    const int LooksPerDialog = 300;
    const int LooksPerGoal = 2500;
    const int LooksPerKillOnPage = 400;
    const int LooksPerKillInDialog = 80;
    const int LooksPerMinimising = 80;

    readonly Random chance = new(seed);
    readonly Answers answers = new(new(seed));
    Node? lastFront;
    int looksAtFront;

    /// <summary>Raised before each gesture, with the screen in front.</summary>
    public event Action<Node>? Looked;

    public int KillsLeft { get; set; }

    HeadlessGame Game => installation.Game;

    /// <param name="act">Returns false for a screen that is none of the goal's business.</param>
    public void Pursue(string goal, Func<bool> isReached, Func<Node, bool> act)
    {
        for (var looks = 0; !isReached(); looks++)
        {
            var front = Look();
            if (looks > LooksPerGoal || looksAtFront > LooksPerDialog && front is not Page)
                throw new StuckException($"No way on from {front.GetType().Name} while trying to {goal}.");
            if (!FollowGuide(front) && !act(front))
                answers.Give(Game, front);
            Game.Run(SecondsPerLook);
            if (!isReached())
                Interrupt();
        }
    }

    Node Look()
    {
        if (Game.Front() != lastFront)
        {
            lastFront = Game.Front();
            looksAtFront = 0;
            Game.Run(SecondsToRead);
        }
        looksAtFront++;
        var front = Game.Front();
        if (front == lastFront)
            diary.Picture(front.GetType().Name + (looksAtFront >= 20 ? "-later" : ""));
        Looked?.Invoke(front);
        return front;
    }

    /// <summary>Returns whether a guide has the say.</summary>
    bool FollowGuide(Node front)
    {
        var onBoard = front is ScorePageUI or FirstGiftUI;
        var finger = Game.All<Finger>().FirstOrDefault();
        if (finger is DragFinger && finger.FindInParents<SlotView>() is { } slot && onBoard)
            moves.DragAsShown(slot);
        else if (finger != null && onBoard || finger is TapFinger && front.Find<Finger>() != null)
            Game.Tap(finger.WorldPosition);
        else
            return onBoard && (GuideManager.Instance.IsTutorialRunning || Game.All<SessionMaskUI>().Count > 0);
        return true;
    }

    void Interrupt()
    {
        if (chance.Next(LooksPerMinimising) == 0)
            installation.MinimiseAndRestore();
        var looksPerKill = Game.Front() is Page ? LooksPerKillOnPage : LooksPerKillInDialog;
        if (KillsLeft == 0 || chance.Next(looksPerKill) != 0)
            return;
        KillsLeft--;
        installation.KillAndStart();
    }
}
