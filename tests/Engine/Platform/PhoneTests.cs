/*
 * Checks the bridge to the phone in both directions, with a fake class standing in for the phone's
 * side. Calls out are looked up by class, then by method and signature; answers coming in are
 * queued by Send and handed out by the next frame to a receiver with the right name.
 */
using Engine.Platform;

namespace Tests.Platform;

public sealed class PhoneTests : RunningGame
{
    [Fact]
    public void A_call_that_the_phone_does_not_know_is_an_error_for_its_caller_alone()
    {
        var level = 0;
        App.Phone.Add(new("Lamp") { ["setLevel"] = (int value) => level = value });
        Assert.Throws<InvalidOperationException>(() => App.Phone.Class("Torch"));
        var lamp = App.Phone.Class("Lamp");
        // Name and signature are checked when the delegate is asked for, before any call is made.
        // The valid call below still works after these failures.
        Assert.Throws<MissingMethodException>(() => lamp.Method<Action<int>>("dim"));
        Assert.Throws<ArgumentException>(() => lamp.Method<Action<int, int>>("setLevel"));
        lamp.Method<Func<int, int>>("setLevel")(3);
        Assert.Equal(3, level);
    }

    [Fact]
    public void Answers_come_between_frames_to_whoever_has_the_name()
    {
        var heard = new List<string>();
        var warnings = new List<string>();
        App.Log.Written += line => warnings.Add(line.Text);
        PhoneReceiver Listen(string name) =>
            App.Root.Add(new PhoneReceiver("Door") { ["OnKnock"] = text => heard.Add(name + text) });

        var first = Listen("first ");
        App.Phone.Send("Door", "OnKnock", "once");
        Assert.Empty(heard);
        Game.Run(0);
        var second = Listen("second ");
        // Both receivers bear the name "Door"; with the first gone, "twice" must reach the second.
        first.Destroy();
        App.Phone.Send("Door", "OnKnock", "twice");
        // The second receiver has no handler for this name, so it ends as a warning, with nothing
        // after the colon as no text was sent.
        App.Phone.Send("Door", "OnRing");
        Game.Run(0);
        Assert.Equal(["first once", "second twice"], heard);

        second.Destroy();
        App.Phone.Send("Door", "OnKnock", "in vain");
        Game.Run(0);
        Assert.Equal(2, heard.Count);
        Assert.Equal(["[Phone] Nobody takes Door.OnRing: ", "[Phone] Nobody takes Door.OnKnock: in vain"], warnings);
    }
}
