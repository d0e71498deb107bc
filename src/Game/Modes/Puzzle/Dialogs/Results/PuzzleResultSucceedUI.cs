/*
 * Lays out the won-puzzle dialog and plays its celebration and chest shuffle. Arrange has to come
 * first, because it stores the chest count from which CardPlace and PlayShuffle work. For a fresh
 * win, Conceal then hides the body until its entrance motion, Celebrate throws the petals, and
 * PlayShuffle returns a sequence to which the caller can add what follows. The cards shown in the
 * shuffle are only a preview; their real chests are set afterwards through SetData.
 */
using Game.Progression.Keys;

namespace Game.Modes.Puzzle.Dialogs.Results;

public sealed class PuzzleResultSucceedUI : Node, IResultView
{
    const float CardPitch = 256;
    const float CardY = -40;

    public readonly PuzzleSummary Summary = new(TextString.ui_challenge_success, won: true);
    public readonly PuzzleResultChestItemUI[] rewardChestItems = [new(), new(), new()];
    public readonly Label ChestTitle = new("", Theme.RowFont)
    {
        Position = new(0, 200),
        Size = new(744, 80),
        MinFontSize = Theme.MinFont,
    };
    public readonly UIButton continueBtn = new(
        TextString.ui_challenge_continue,
        ButtonStyle.Primary,
        fontSize: Theme.TitleFont
    )
    {
        Size = new(640, 148),
    };
    public readonly UIButton skipBtn = new() { Anchor = Anchor.Fill, playClickSound = false };
    public readonly ExchangeAnimation BoxOpenGO = new();

    readonly Box body = new(Theme.DarkScrim) { Anchor = Anchor.Fill };
    readonly Surface chestPanel = new(Panel.Style(64)) { Size = new(840, 540) };
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals);
    readonly BlossomBranch branch = new(.8f);
    int chestCount;

    public PuzzleResultSucceedUI()
    {
        Anchor = Anchor.Fill;
        chestPanel.With(ChestTitle).With(rewardChestItems);
        var panels = new Node { Anchor = Anchor.Fill }.With(petals, Summary, chestPanel, continueBtn);
        this.With(body.With(branch, panels), skipBtn, BoxOpenGO, new HideWhenCovered(panels));
        body.Add(new Motion("in", static n => n.FadeTo(1, .3f, from: 0)));
        chestPanel.Add(new Motion("in", static n => n.ScaleTo(1, .36f, Ease.OutBack, from: .8f)));
    }

    /// <summary>
    /// Follows the body, so the shade is 0 while the dialog is concealed.
    /// </summary>
    public float Shade => body.Alpha;

    /// <summary>Places the parts that there are in the middle of the screen.</summary>
    public void Arrange(bool withSummary, int chests)
    {
        chestCount = chests;
        Summary.Active = branch.Active = withSummary;
        chestPanel.Active = chests > 0;
        Summary.Position = Page.At(540, chests > 0 ? 744 : 900);
        chestPanel.Position = Page.At(540, withSummary ? 1226 : 860);
        // 412 below the panel's centre leaves a gap of 412 - 270 - 74 = 68 between the panel and
        // the button.
        continueBtn.Position = chests > 0 ? chestPanel.Position - new Vector2(0, 412) : Page.At(540, 1208);
        foreach (var (index, card) in rewardChestItems.Index())
        {
            card.Active = index < chests;
            card.Position = CardPlace(index);
        }
    }

    /// <summary>Shows nothing until the "in" motion, but keeps the pointer from the page.</summary>
    public void Conceal()
    {
        // A fade still running on the body would raise its alpha again after the next line.
        App.Tweens.Kill(body);
        body.Alpha = 0;
        skipBtn.Active = true;
    }

    /// <summary>
    /// Centres the row for any count: three cards stand at -256, 0 and 256, two at -128 and 128.
    /// Cards are 240 wide, so 16 stays free between them.
    /// </summary>
    Vector2 CardPlace(int index) => new((index - (chestCount - 1) / 2f) * CardPitch, CardY);

    public void Celebrate() => petals.Burst(48, new Rect(Summary.Position + new Vector2(-520, -200), new(1040, 800)));

    /// <summary>Shows what can be won, smallest first, then closes the chests and shuffles them.</summary>
    public Tween PlayShuffle(IEnumerable<PuzzleChestData> chests)
    {
        const float ClosesAt = 1.8f;
        ChestTitle.Value = TextString.ui_challenge_reward;
        var shuffle = new Sequence(this);
        // Sorting affects only the preview, so the index here is a card's place in the row and not
        // the chest's place in the list.
        foreach (var (index, chest) in chests.Take(chestCount).OrderBy(static chest => chest.Count).Index())
        {
            var card = rewardChestItems[index];
            card.SetReward(chest.Type, chest.Count);
            card.ShowOpen(true);
            // The cards close at 1.8 seconds, gather in the middle from 2.1 to 2.4, and spread out
            // again from 2.55 to 2.91. Each returns to its own place, so the layout of Arrange
            // still holds at the end.
            shuffle
                .Insert(ClosesAt, () => card.ShowOpen(false))
                .Insert(ClosesAt, card.ScaleTo(Vector2.One, .24f, Ease.OutBack, from: new(1.06f, .94f)))
                .Insert(ClosesAt + .3f, card.MoveTo(new(0, CardY), .3f, Ease.InOutCubic))
                .Insert(ClosesAt + .75f, card.MoveTo(CardPlace(index), .36f, Ease.OutBack));
        }
        return shuffle;
    }
}
