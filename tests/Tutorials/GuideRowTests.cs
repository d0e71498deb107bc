/*
 * Builds small guide tables in memory and plays them through a FinalTutorialStage. The constructor
 * first gets the fixture past its opening guide. A test then makes rows with Row or FreeDrop and
 * hands them to Play, which numbers them into GuideConfig.Dict and starts the guide, after which
 * the test acts as the player until FinishGuide returns.
 */
using Game.Tutorials.Guides;
using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Tests.Tutorials;

/// <summary>The kinds of rows that the shipped guides do not use.</summary>
public sealed class GuideRowTests : GuidedGame
{
    /// <summary>
    /// Play numbers its rows from here and the guide is told to begin here, so both must use the
    /// same value.
    /// </summary>
    const int FirstRow = 901;

    readonly FinalTutorialStage guide = new("own_guide", FirstRow, canRecord: true, index: 9);

    public GuideRowTests()
    {
        game.Tap(game.One<SessionMaskUI>().Skip);
        CloseMessage();
        Follow([() => game.Drag(Slot(1), Holder)]);
    }

    static GuideConfig Row(EGuideType kind, Action<GuideConfig>? fill = null)
    {
        var row = new GuideConfig
        {
            id = 0,
            next_id = 0,
            guide_type = (int)kind,
        };
        fill?.Invoke(row);
        return row;
    }

    /// <summary>Suggests the top left corner for the first of three single cells.</summary>
    static GuideConfig FreeDrop() =>
        Row(
            EGuideType.DragToBoard,
            static row =>
            {
                row.playground = new int[100];
                row.blocks = [101, 101, 101];
                row.drag_to = [0, 0];
                row.record_tag = "drop";
            }
        );

    void Play(params GuideConfig[] rows)
    {
        foreach (var (index, row) in rows.Index())
        {
            row.id = FirstRow + index;
            // Two rows get the ids 901 and 902, and the last next_id, 903, names a row that Play
            // does not add.
            row.next_id = row.id + 1;
            GuideConfig.Dict[row.id] = row;
        }
        Guides.Start(guide);
        game.Run(.5f);
    }

    /// <summary>
    /// The report joins the row's record_tag, 1 for the board or 0 for the holder, and the guide's
    /// index 9. Cell (7, 7) is not the suggested corner and still counts as 1.
    /// </summary>
    [Theory]
    [InlineData(false, "drop 1 9")]
    [InlineData(true, "drop 0 9")]
    public void An_unforced_drag_takes_any_cell_and_reports_the_holder_as_a_miss(bool toHolder, string report)
    {
        Play(FreeDrop());
        if (toHolder)
            game.Drag(Slot(0), Holder);
        else
            game.Player.Put(0, new(7, 7));
        FinishGuide();
        Assert.Equal([report], Reports("endgame_guide_start").Where(static sent => sent.StartsWith("drop")));
        Assert.Equal(RecordTutorialStage.Done, guide.GetRecordStep());
    }

    [Fact]
    public void A_resumed_guide_replays_only_the_conditions_before_its_row()
    {
        // The guide resumes at 904, the StarCheat row. The condition rows 901 and 903 are
        // replayed, 902 is passed over without a report, and the guide moves on to 905, the drop.
        guide.SaveProcess(FirstRow + 3);
        Play(
            Row(EGuideType.ApplyStar, static row => row.is_condition = true),
            Row(EGuideType.None, static row => row.record_tag = "passed"),
            Row(
                EGuideType.HighLight,
                static row =>
                {
                    row.is_condition = row.high_state = true;
                    row.high_layer = 4;
                    row.high_targets = "NormalPlayPage,BlockBoard_MENU_BTN;HomePage,HomePage_PUZZLE_BTN";
                }
            ),
            Row(EGuideType.StarCheat),
            FreeDrop()
        );
        var menu = Classic.GetExposedTrans(UIExposeTransType.BlockBoard_MENU_BTN)!;
        Assert.NotNull(menu.Get<Layer>());
        Assert.Equal((true, FirstRow + 4), (Guides.IsBlockStarOpened, guide.GetRecordStep()));
        Assert.DoesNotContain("passed 1 9", Reports("endgame_guide_start"));

        game.Player.Put(0, new(0, 0));
        FinishGuide();
        Assert.Null(menu.Get<Layer>());
    }
}
