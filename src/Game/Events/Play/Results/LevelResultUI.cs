using Game.Events.Play.Panels;

namespace Game.Events.Play.Results;

/// <summary>How many of one target a level asked for, and how many of them the player got.</summary>
public sealed record TargetProgress(Sprite Sprite, int Collected, int Needed);

/// <summary>What both result dialogs show: an emblem on the panel's edge, the level's name and its goal.</summary>
public abstract class LevelResultUI : Dialog, IResultView
{
    readonly Node scorePanelContainer = new() { Size = new(744, 232) };
    readonly TargetCard[] cards = [new(), new(), new()];
    readonly Row cardRow = new(Theme.Gap);
    readonly Label clearText = new(TextString.ui_event_clear_all, Theme.RowFont);

    protected LevelResultUI()
        : base("")
    {
        Color = Theme.DarkScrim;
        Panel.Position = new(0, -40);
        Panel.Add(new Node { Size = new(0, 80) }).MoveToBack(); // keeps the title below the emblem
        AddRows(scorePanelContainer, cardRow.With(cards), clearText, Emblem);
        Emblem.Add(new Motion("in", static n => n.ScaleTo(1, .4f, Ease.OutBack, from: .5f)));
    }

    public float Shade => Alpha;

    protected Node Emblem { get; } =
        new()
        {
            Anchor = Anchor.Top,
            Position = new(0, 40),
            IgnoresLayout = true,
        };

    /// <summary>Shows the goal on a new score panel from the event's pack.</summary>
    public AbsScorePanel CreateScoreBoard(ActivitySwitch activity)
    {
        var panel = ScorePanels.CreateForDialog(activity, EmptyScoreRow());
        panel.Position = new(0, 32);
        panel.Scale = new(Math.Min(1, 744 / panel.Size.X)); // the pack may have only the page's wider panel
        return panel;
    }

    /// <summary>Shows the goal as a bare bar, without a panel from the pack.</summary>
    public void ShowScore(int score, int target) =>
        EmptyScoreRow()
            .With(
                new ProgressBar(onPanel: true) { Size = new(600, 40), Value = (float)score / Math.Max(1, target) },
                new Label($"{score:N0}/{target:N0}", Theme.RowFont) { LeftToRight = true, Position = new(0, -60) }
            );

    Node EmptyScoreRow()
    {
        scorePanelContainer.Active = true;
        cardRow.Active = clearText.Active = false;
        scorePanelContainer.DestroyChildren();
        return scorePanelContainer;
    }

    /// <summary>Shows the goal as a card for each target; there is room for three.</summary>
    public void ShowTargets(IReadOnlyList<TargetProgress> targets, bool levelWon)
    {
        scorePanelContainer.Active = false;
        cardRow.Active = true;
        clearText.Active = targets.Any(static target => target.Needed == 0);
        for (var i = 0; i < cards.Length; i++)
        {
            cards[i].Active = i < targets.Count;
            if (i < targets.Count)
                cards[i].Show(targets[i].Sprite, targets[i].Collected, targets[i].Needed, levelWon);
        }
    }
}
