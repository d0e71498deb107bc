/*
 * Animates two labels that start transparent, one for items spent and one for items gained. Each
 * has its own sequence, so a cost and a gain can show together, while a repeat of either ends its
 * own earlier run first.
 */
namespace Game.Props.Rotate;

/// <summary>The "-1" and "+ 5" that rise beside a rotate button. Above it the tray would cover them.</summary>
sealed class FloatingCounts : Node
{
    readonly PageText costLabel = new("", Theme.ButtonFont) { Alpha = 0 };
    readonly PageText addedLabel = new("", Theme.ButtonFont) { Alpha = 0 };
    Sequence? costAnimation;
    Sequence? addAnimation;

    public FloatingCounts()
    {
        Position = new(-120, -56);
        this.With(costLabel, addedLabel);
    }

    public void ShowCost(int change)
    {
        if (change >= 0)
            return;
        // Finishing the old run first keeps two sequences from driving the same label.
        costAnimation?.Finish();
        costLabel.Value = $"{change}";
        costLabel.Position = default;
        costAnimation = new Sequence(this)
            .Insert(0, costLabel.FadeTo(1, .25f, from: 0))
            .Insert(0, costLabel.MoveYTo(86, .25f))
            .Insert(.75f, costLabel.FadeTo(0, .25f))
            .Insert(1.5f, costLabel.MoveYTo(106, .25f));
    }

    public void ShowAdded(int count)
    {
        if (count <= 0)
            return;
        addAnimation?.Finish();
        addedLabel.Value = $"+ {count}";
        addedLabel.Position = default;
        // Fully visible at 0.5 s, starts to fade at 2.5 s and is gone at 3 s.
        addAnimation = new Sequence(this)
            .Insert(0, addedLabel.FadeTo(1, .5f, from: 0))
            .Insert(0, addedLabel.MoveYTo(106, 2))
            .Insert(2.5f, addedLabel.FadeTo(0, .5f));
    }
}
