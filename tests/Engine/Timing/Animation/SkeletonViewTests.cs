/*
 * Checks that a Skeleton read from JSON shows the right pose, pictures and marks in a
 * SkeletonView, and that mistakes in the JSON are reported while it is read. Both tests start from
 * the text Arm: the first plays it and works out where the hand must be, the second swaps one
 * passage for a wrong one. Read looks up sprites by name in a fixed table and throws for an
 * unknown one.
 */
using System.Text;
using System.Text.Json;

namespace Tests.Timing.Animation;

public sealed class SkeletonViewTests : RunningGame
{
    const string Arm = """
        {
          "bones": [{ "name": "shoulder", "position": [10, 0], "rotation": 90, "bones": [
            { "name": "hand", "position": [100, 0], "sprites": ["open", "fist"] }
          ]}],
          "skins": { "glove": { "open": "mitten" } },
          "tracks": { "fingers": "grip" },
          "clips": {
            "wave": { "loops": true, "seconds": 2, "bones": { "shoulder": { "rotation": [[0, 0, "Linear"], [1, 90]], "position": [[0, 5, 5]] } }, "marks": [[0.5, "hello"]] },
            "grip": { "bones": { "hand": { "page": [[0, 1], [1, 0]], "scale": [[0, 2]], "color": [[0, "#ff0000"]] } } }
          }
        }
        """;

    static readonly Dictionary<string, Sprite> sprites = new[] { "open", "fist", "mitten" }.ToDictionary(
        n => n,
        _ => Sprite.Of(SKImage.Create(new(8, 8)))
    );

    static Skeleton Read(string json) =>
        new(
            Encoding.UTF8.GetBytes(json),
            name => sprites.TryGetValue(name, out var sprite) ? sprite : throw new FormatException($"no {name}")
        );

    [Fact]
    public void A_skeleton_moves_from_its_rest_pose_and_shows_its_skin()
    {
        var said = new List<string>();
        var view = App.Root.Add(new SkeletonView(Read(Arm)));
        view.MarkReached += said.Add;
        var hand = (Image)view["hand"];
        Game.Run(.5f);
        // The shoulder's quarter turn carries the hand from (100, 0) to (0, 100), plus 10 to the
        // right. The clip grip plays without a call because "tracks" names it, hence scale 2 and
        // the second sprite.
        Assert.Equal((new(10, 100), new(2), sprites["fist"]), (Round(hand.WorldPosition), hand.Scale, hand.Sprite));
        view.Animator.Play("wave");
        view.Skin = "glove";
        Game.Run(1);
        // Rotation and position keys add to the rest pose: the shoulder stands at (15, 5), turned
        // by 180, so the hand is 100 to its left. By now grip has come to page 0, which the glove
        // shows as mitten.
        Assert.Equal(
            (new(-85, 5), sprites["mitten"], "hello"),
            (Round(hand.WorldPosition), hand.Sprite, string.Join(" ", said))
        );
        Assert.Equal(new SKColor(0xffff0000), hand.Color);
        Assert.Throws<KeyNotFoundException>(() => view.Skin = "gloves");
        Assert.Throws<KeyNotFoundException>(() => view.Animator.Play("waves"));
    }

    static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));

    [Theory]
    [InlineData("\"hand\": { \"page\"", "\"hnad\": { \"page\"", "grip, hnad, page: there is no bone 'hnad'")]
    [InlineData("\"scale\": [[0, 2]]", "\"size\": [[0, 2]]", "grip, hand, size: only position, ")]
    [InlineData("\"Linear\"", "\"Liner\"", "There is no ease 'Liner'")]
    [InlineData("[100, 0]", "[100]", "[100] is no Vector2")]
    [InlineData("\"fingers\": \"grip\"", "\"fingers\": \"grap\"", "tracks: there is no clip 'grap'")]
    [InlineData("\"mitten\"", "\"mittens\"", "no mittens")]
    [InlineData("\"loops\": true", "\"loop\": true", "'loop'")]
    public void Mistakes_in_a_skeleton_file_are_reported_when_it_is_loaded(string right, string wrong, string message)
    {
        // A passage that is not found in Arm would leave the text correct, and nothing would be
        // thrown.
        var fault = Assert.ThrowsAny<Exception>(() => Read(Arm.Replace(right, wrong)));
        // LineNumber counts from zero and may be null, so this asks for a known place after the
        // first line.
        Assert.True(fault is JsonException { LineNumber: > 0 } or FormatException, fault.GetType().Name);
        Assert.Contains(message, fault.Message);
    }
}
