/*
 * Drives one app through launch, focus loss, pause and a system question, and checks the order of
 * what two listeners write to one shared list: the phone messages and the OnAppPause calls.
 */
using Device.Kit;
using Device.LifeCycle;
using Engine.Platform;

namespace Tests;

public sealed class LifeCycleTests : RunningGame
{
    sealed class PauseWatcher(List<string> heard) : Component
    {
        protected override void OnAppPause(bool paused) => heard.Add(paused ? "pause" : "resume");
    }

    [Fact]
    public void Only_minimising_is_the_background_and_the_messages_come_in_order()
    {
        var heard = new List<string>();
        var receiver = App.Root.Add(new PhoneReceiver("AndroidCallbacks"));
        foreach (var message in new[] { "onCreate", "onResume", "toForeground", "toBackground" })
            receiver[message] = _ => heard.Add(message);
        App.Root.Add(new PauseWatcher(heard));

        // Clears the shared list, so each step is judged on its own messages, and runs .1 s so
        // that they can arrive.
        void Expect(Action cause, params string[] expected)
        {
            heard.Clear();
            cause();
            Game.Run(.1f);
            Assert.Equal(expected, heard);
        }

        Expect(LifeCycleService.Instance.Launch, "onCreate", "onResume", "toForeground");
        // No expected names means that nothing may be heard.
        Expect(() => App.Focus(false));
        Expect(() => App.Pause(true), "pause", "toBackground");
        Expect(() => App.Pause(false), "onResume", "toForeground", "resume");
        // A question pauses the components without a phone message, and Back ends that pause.
        Expect(() => App.SystemLayer.Add(new PlainQuestion("Well?", "", "No", "Yes", static _ => { })), "pause");
        Expect(Game.Back, "resume");
    }
}
