/*
 * Drives the tester's tool for experiment groups by its captions and the keyboard, and checks how
 * a value that depends on the day is parsed. ShowAbTestDebugTool runs as a routine that is done
 * once Enter has been tapped, and the id typed there becomes the player id.
 */
using Game.Analytics.Experiments;

namespace Tests.Analytics.Experiments;

public sealed class DebugToolTests : RunningGame
{
    [Fact]
    public void A_tester_becomes_another_group_and_sees_what_each_group_gets()
    {
        App.Root.Run(GameABTest.Init(true));
        Game.Run(.1f);
        var open = App.Root.Run(GameABTest.ShowAbTestDebugTool());
        Game.Run(.1f);
        void Tap(string caption) => Game.Tap(Game.All<Text>().Single(text => text.Value == caption));

        Tap("Calculate");
        Game.Run(4);
        var lines = Game.All<Text>().Single(static text => text.Value.StartsWith('[')).Value.Split('\n');
        // Of the ids 0 to 99 the tool must put each one in group 1 of hell_mode, and every fourth
        // from 2 to 98 in group 2 of slogan_test_jp.
        Assert.Contains("[hell_mode]-(1):" + string.Join(' ', Enumerable.Range(0, 100)), lines);
        Assert.Contains(
            "[slogan_test_jp]-(2):" + string.Join(' ', Enumerable.Range(0, 25).Select(static n => n * 4 + 2)),
            lines
        );

        var id = Game.All<TextField>().First();
        Tap("0");
        Game.Tap(id);
        App.Keyboard.Press(Key.End);
        App.Keyboard.Press(Key.Backspace);
        App.Keyboard.Type("42");
        Game.Run(.1f);
        // The button appends a digit instead of adding: 42 becomes 421, not 43.
        Tap("+1");
        Tap("Enter");
        Game.Run(.1f);
        Assert.True(open.Done);
        Assert.Equal("421", ABTestManager.GetPlayerId());
    }

    /// <summary>
    /// The text holds pairs of first day and value, and the latest first day already reached wins
    /// in whatever order they stand: day 6 of "0:1,3:2,7:5" gives 2. Nothing is found before the
    /// first day.
    /// </summary>
    [Fact]
    public void A_value_can_change_with_the_days()
    {
        (string? Text, int Day, int Value, bool Found)[] cases =
        [
            ("0:1,3:2,7:5", 2, 1, true),
            ("0:1,3:2,7:5", 6, 2, true),
            ("7:5,0:1", 7, 5, true),
            ("0:1", -1, 0, false),
            ("", 3, 0, false),
            (null, 3, 0, false),
            ("x:y:z", 0, 0, true),
        ];
        Assert.All(
            cases,
            static c =>
                Assert.Equal(
                    (c.Found, c.Value),
                    (AbTestLifeDayCoupleValue<int>.TryParse(c.Text, c.Day, out var value), value)
                )
        );
        Assert.False(AbTestLifeDayCoupleValue<float>.TryParse("0:1.5,", 0, out _));
        // One error in the whole test, so none of the int cases, not even "x:y:z", may have logged
        // any.
        Assert.Single(TakeErrors());
    }
}
