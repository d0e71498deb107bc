/*
 * Tests the help chat from two sides: the panel that sends messages to a server, and
 * AIHelpManager, which decides when the chat starts and keeps the number of unread messages. The
 * panel tests play through the real pages with a test server that can be broken and mended. The
 * manager tests restart a running game with other times or settings and see what it still knows.
 */
using System.Text.Json.Nodes;
using Device.Chat;
using Game;
using Game.Home;
using Game.Surveys.Chat;

namespace Tests.Surveys.Chat;

public sealed class ChatTests() : OnlineGame("keys.helpAppKey=key")
{
    /// <summary>
    /// Goes the player's way, from the home page over the settings to the feedback button. The
    /// panel belongs to the running game, so after a restart this has to be called again.
    /// </summary>
    ChatPanel Open()
    {
        game.Tap(game.One<HomePageUI>().Settings);
        game.Run(.4f);
        game.Tap(game.One<SettingUI>().Feedback.Button);
        game.Run(.3f);
        return game.One<ChatPanel>();
    }

    [Fact]
    public void A_message_stays_in_the_field_until_the_server_has_kept_it()
    {
        var chat = Open();
        game.Type("My keys are gone");
        foreach (var fault in (Fault[])[Fault.Refused, Fault.Html])
        {
            server.Break("/support", fault);
            game.Tap(chat.Send);
            game.Run(.2f);
            Assert.Equal((TextString.device_chat_failed, "My keys are gone"), (chat.Status.Value, chat.Input.Value));
        }
        server.Mend();
        // The text is not typed again: what is sent now is what the failed tries left in the
        // field.
        game.Tap(chat.Send);
        game.Run(.2f);
        Assert.Equal("", chat.Input.Value);
        // A single file also shows that neither of the failed tries was kept.
        var file = Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "feedback")));
        var kept = JsonNode.Parse(File.ReadAllText(file))!;
        Assert.Equal("My keys are gone", (string?)kept["text"]);
        // The custom data is a string that holds JSON itself, so it is searched as text.
        Assert.Contains("\"LivingDays\":1", (string?)kept["custom_data"]);

        KillAndStart();
        Open();
        Assert.Single(game.All<Label>(), static text => text.Value == "My keys are gone");
        game.Back();
        Assert.False(game.App.Paused);
    }
}

public sealed class AIHelpManagerTests : RunningGame
{
    [Theory]
    [InlineData("2024-07-10 11:59", false)]
    [InlineData("2024-07-16 11:59", true)]
    [InlineData("2024-07-16 12:00", false)]
    public void The_chat_starts_with_the_game_for_six_days_that_turn_at_noon(string launch, bool starts)
    {
        // The day must be saved before the time is set, as it comes from the fixture's clock. The
        // restart then meets it at the launch time.
        Json.Save(AIHelpDefine.DataSavePath, new AIHelpData { LastUseDay = App.Clock.Now.GetJulianDay() });
        SetTime(launch);
        Restart();
        AIHelpManager.Instance.Init();
        Game.Run(.1f);
        // Julian days change at noon, so one minute on the 16th decides: 11:59 still belongs to
        // the sixth day, 12:00 to the seventh.
        Assert.Equal(starts, AIHelpManager.Instance.IsInited());
    }

    [Theory]
    [InlineData("server.address=", true)]
    [InlineData("server.address=https://example.org", false)]
    [InlineData("keys.helpDomain=example.org", false)]
    public void Messages_are_said_to_stay_here_only_if_no_server_is_named(string setting, bool stayHere)
    {
        Restart(setting);
        App.Root.Add(new ChatPanel([], static _ => Task.FromResult(true)));
        var hint = stayHere ? TextString.ui_feedback_local : TextString.device_chat_hint;
        Assert.Single(Game.All<Text>(), text => text.Value == hint);
    }

    [Fact]
    public void An_unread_count_is_announced_once_and_known_after_a_restart()
    {
        Action<int> report = null!;
        App.Phone.Class(AIHelpSupport.ClassName)["pollUnreadCount"] = void (Action<int> callback) => report = callback;
        var announced = 0;
        EventBus.Register(this, EventDef.EventMsgChange, _ => announced++);
        AIHelpManager.Instance.InitSDK();
        Game.Run(.1f);
        report(2);
        report(2);
        Restart();
        AIHelpManager.Instance.Init();
        // The second report of 2 is no change and is not announced. After the restart nothing is
        // reported, so the count must have been stored.
        Assert.Equal((1, 2), (announced, AIHelpManager.Instance.GetMsgCount()));
    }
}
