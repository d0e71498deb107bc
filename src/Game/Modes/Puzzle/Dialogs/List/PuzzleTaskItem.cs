/*
 * Builds one row of the puzzle list, which can be refilled at any time through Init. The
 * constructor lays out a thumbnail, a text column and an action area in which the play button, the
 * completed label and the locked label share one place; Init keeps exactly one of the three
 * active. A null puzzle makes a locked row with the score that PuzzleManager gives for its index,
 * and any other goes through ShowPuzzle and ShowKeyOffer. The pointing finger is only ever
 * switched off here, so the list has to switch it on after Init.
 */
namespace Game.Modes.Puzzle.Dialogs.List;

/// <summary>A row of the puzzle list: a puzzle, or the place of one that more points will bring.</summary>
public sealed class PuzzleTaskItem : Surface
{
    const int MaxDifficulty = 5;
    /// <summary>
    /// Marks a spot in the translated text and is swapped by plain replacement. string.Format would
    /// take it for argument number 100 and throw.
    /// </summary>
    const string LeftScorePlaceHolder = "{100}";

    static readonly Vector2 actionSize = new(240, 108);

    public readonly UIButton playButton = new(TextString.ui_challenge_play, ButtonStyle.Primary) { Size = actionSize };
    public readonly Node completeLabel = Status(TextString.ui_event_end_completed, Theme.Leaf, Theme.LeafPale);
    public readonly Node lockedLabel = Status(TextString.ui_challenge_not_unlocked, Theme.InkSoft, Theme.Bisque);
    public readonly Label title = new("", Theme.RowFont) { Align = TextAlign.Start, MinFontSize = Theme.CaptionFont };
    public readonly Node hand = new PointingFinger { Position = new(72, -32) };

    readonly PuzzleThumbnail thumbnail = new();
    readonly Image taskLabelImg = Picture(null, new(72));
    readonly Image lockMask = Picture(Sprites.Lock, new(96));
    readonly Image box = Picture(Sprites.ChestClosed, Sprites.ChestClosed.Size * .3f);
    readonly Image key = Picture(Sprites.Key, new(52));
    readonly Caption rotateNum = new("") { LeftToRight = true };
    readonly Row difficulty = new(gap: 4);
    readonly Row details = new(Theme.GapSmall) { Justify = Justify.Start };

    public PuzzleTaskItem()
        : base(Panel.Style(52))
    {
        for (var i = 0; i < MaxDifficulty; i++)
            difficulty.Add(Picture(Sprites.Petal, new(44)));
        // The goal picture sits at a lower corner of the thumbnail, and the sign of x mirrors it
        // for right-to-left languages.
        taskLabelImg.Position = new(App.Terms.RightToLeft ? -78 : 78, 70);
        playButton.AddBeforeCaption(key);
        Add(new Row(gap: 32) { Anchor = Anchor.FillWidth, Size = new(-64, 0) })
            .With(
                thumbnail.With(lockMask, taskLabelImg),
                new Column(gap: 8) { Grows = true, Size = new(448, 0) }.With(
                    title,
                    details.With(difficulty, box, rotateNum)
                ),
                new Node { Size = actionSize }.With(playButton, completeLabel, lockedLabel, hand)
            );
    }

    /// <summary>Null in an empty row.</summary>
    public PuzzleData? Info { get; private set; }

    static Image Picture(Sprite? sprite, Vector2 size) => new(sprite) { Size = size, BlocksPointer = false };

    static Node Status(string text, SKColor color, SKColor ground) =>
        new Box(ground, 36) { Size = actionSize with { Y = 92 }, BlocksPointer = false }.With(
            new Text(text, Theme.BodyFont)
            {
                Color = color,
                Size = new(208, 0),
                MinFontSize = Theme.MinFont,
            }
        );

    protected override Vector2 Measure(float width) => new(1000, 240);

    public void Init(PuzzleData? puzzle, int index)
    {
        // The play button's handler reads Info when it is clicked, so a refilled row plays the
        // puzzle it shows now, not the one it was made for.
        Info = puzzle;
        // The pattern is false for null, so a won row surely has a puzzle, and the three states
        // below cannot overlap.
        var won = puzzle is { win_count: > 0 };
        completeLabel.Active = won;
        playButton.Active = puzzle != null && !won;
        hand.Active = false;
        details.Active = taskLabelImg.Active = puzzle != null;
        lockedLabel.Active = lockMask.Active = puzzle == null;
        box.Sprite = won ? Sprites.ChestEmpty : Sprites.ChestClosed;
        box.Alpha = won ? .5f : 1;
        if (puzzle == null)
            ShowScoreNeeded(PuzzleManager.Instance.GetNextScore(index));
        else
            ShowPuzzle(puzzle);
    }

    void ShowScoreNeeded(int score)
    {
        thumbnail.Board = null;
        // A score of zero or less hides the line, since there is no useful number to name.
        title.Active = score > 0;
        title.Value = TextString.ui_challenge_unlock_new2.Replace(LeftScorePlaceHolder, $"{score:N0}");
    }

    void ShowPuzzle(PuzzleData puzzle)
    {
        thumbnail.Board = puzzle.Board;
        taskLabelImg.Sprite = puzzle.GoalPicture();
        title.Active = true;
        title.Value = puzzle.GoalTitle();
        // Difficulty 3 colours petals 0 to 2 and fades the other two; 0 fades all five, and
        // anything above 5 looks like 5. The cast holds because the constructor puts nothing but
        // images into this row.
        for (var i = 0; i < MaxDifficulty; i++)
            ((Image)difficulty.Children[i]).Tint =
                i < puzzle.difficulty ? Theme.Blossom : Theme.PorcelainEdge.Faded(.6f);
        ShowKeyOffer(puzzle);
    }

    /// <summary>Adds what a puzzle for keys costs and what its chests hold. Other puzzles have neither.</summary>
    void ShowKeyOffer(PuzzleData puzzle)
    {
        // The price shows just while the puzzle is locked and costs keys: a cost of 30 reads "-30"
        // beside the key. Once it is unlocked, or if it is free, the caption returns to the play
        // text, which matters because rows are reused.
        key.Active = puzzle is { isUnlocked: false, cost_key: > 0 };
        playButton.Caption = key.Active ? $"-{puzzle.cost_key}" : TextString.ui_challenge_play;
        // Both ends of the range must be above zero for it to show. The text is written either
        // way, but stays hidden otherwise.
        rotateNum.Active = puzzle is { display_min_rotate: > 0, display_max_rotate: > 0 };
        rotateNum.Value = string.Format(
            TextString.ui_puzzle_key_rewardnum,
            puzzle.display_min_rotate,
            puzzle.display_max_rotate
        );
    }

    sealed class PointingFinger : Image
    {
        public PointingFinger()
            : base(Sprites.Finger)
        {
            Size = Sprites.Finger.Size * .7f;
            Pivot = new(.35f, .85f); // the fingertip
            BlocksPointer = false;
        }

        /// <summary>
        /// The pulse runs between full size and .88 without end, so it has to be killed when the
        /// finger is hidden; each new showing starts afresh from 1.
        /// </summary>
        protected override void OnEnable() => this.ScaleTo(.88f, .6f, Ease.InOutSine, from: 1).Loop(-1, yoyo: true);

        protected override void OnDisable() => App.Tweens.Kill(this);
    }
}
