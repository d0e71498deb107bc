/*
 * Tests which surveys are opened, when they appear, and that broken ones do no harm. Sound builds
 * a survey that passes every check, and each test spoils or alters just the part it is about.
 * Download passes it on as JSON text, the form in which a remote configuration reaches the
 * manager. The last test adds random surveys and random damage, and answers whatever is accepted
 * through to its finish page.
 */
using System.Text.Json.Nodes;
using Game.Surveys;
using Game.Surveys.Configuration;
using Game.Surveys.Dialogs;

namespace Tests.Surveys;

public sealed class SurveyConfigTests : StartedGame
{
    static SurveyManager Manager => SurveyManager.Instance;

    /// <summary>
    /// Options are numbered from 1. A next of 0 names no following question, as on the last one in
    /// Sound.
    /// </summary>
    static QuestionConfig Question(int id, int page, int next = 0, int options = 2) =>
        new()
        {
            Id = id,
            Type = (int)EQuestionType.Single,
            PageId = page,
            NextId = next,
            Options = [.. Enumerable.Range(1, options).Select(static id => new OptionConfig { Id = id, Type = 1 })],
        };

    /// <summary>
    /// The start time keeps its default of 0 and the end is the largest possible, so the window is
    /// open at any time. The change is applied last and can override everything set here.
    /// </summary>
    internal static SurveyConfig Sound(Action<SurveyConfig>? change = null)
    {
        var config = new SurveyConfig
        {
            IsReleased = true,
            Id = 7,
            EndTime = long.MaxValue,
            ShowTiming = new() { Type = (int)EShowTiming.BackToHome },
            Question = [Question(1, page: 1, next: 2), Question(2, page: 2, next: 3), Question(3, page: 3)],
        };
        change?.Invoke(config);
        return config;
    }

    static void Download(SurveyConfig config) => Manager.OnRemoteConfigDownloadSuccess(Json.Text(config));

    [Fact]
    public void A_survey_is_meant_only_for_players_who_meet_all_its_conditions()
    {
        // The pairs mark the edges of each rule. Language codes match in capitals only, and an
        // empty country list sets no limit. Equal lower and upper versions still admit that
        // version. An unreadable version is ignored as a minimum but shuts everybody out as a
        // maximum. A new player meets 1 living day but not 2.
        var version = game.App.Setup.Version;
        (bool Open, Action<SurveyConfig> Change)[] cases =
        [
            (true, static c => (c.Language, c.Country, c.Livingdays) = (["JA", "EN"], [], 1)),
            (true, c => c.minVersion = c.maxVersion = version),
            (true, static c => c.minVersion = "[not-set]"),
            (false, static c => c.maxVersion = "[not-set]"),
            (false, static c => c.minVersion = "99"),
            (false, static c => c.Id = 0),
            (false, static c => c.Language = ["en"]),
            (false, static c => c.Country = ["JP"]),
            (false, static c => c.Livingdays = 2),
            (false, static c => c.ABTest = "unknown"),
            (false, static c => c.Campaign = "spring"),
            (false, static c => c.MediaSource = "poster"),
        ];
        Assert.All(cases, static c => Assert.Equal(c.Open, SurveyChecker.CheckConfigOpen(Sound(c.Change))));
    }

    [Fact]
    public void A_window_that_opens_during_play_is_noticed_at_the_next_game_with_enough_games_before_it()
    {
        var now = game.App.Clock.WallClock.GetUtcNow().ToUnixTimeSeconds();
        // The window opens a minute from now, so the first start with the right count is still
        // refused.
        Download(Sound(c => (c.StartTime, c.ShowTiming) = (now + 60, new() { Type = 2, Count = 3 })));
        Assert.False(Manager.OnStartGame(3));
        game.SkipTime(TimeSpan.FromMinutes(1));
        // The calls run in the order written. Ending a game does not trigger this timing and two
        // games are too few; the third start triggers it, and the start after that does not do so
        // again.
        Assert.Equal(
            [false, false, true, false],
            [Manager.OnEndGame(3), Manager.OnStartGame(2), Manager.OnStartGame(3), Manager.OnStartGame(4)]
        );

        var run = Manager.Controller;
        // A survey that arrives while another is running goes to the cache only; the running
        // controller must stay the same object.
        Download(Sound(static c => c.Id = 8));
        Assert.Same(run, Manager.Controller);
        Assert.Equal(8, Json.Load<SurveyConfig>(SurveyManager.RemoteConfigCachePath)!.Id);
    }

    [Fact]
    public void Shuffling_leaves_the_fixed_options_in_their_places()
    {
        var question = Question(1, page: 1, options: 6);
        // Turns on shuffling for the question and pins its first and fourth options.
        question.Random = question.Options![0].StayInRandom = question.Options[3].StayInRandom = true;
        HashSet<string> orders = [];
        for (var run = 0; run < 10; run++)
        {
            // Building a controller shuffles the question's own option list in place, so the order
            // can be read from the question afterwards.
            _ = new SurveyController(Sound(c => c.Question = [question]), new());
            orders.Add(string.Concat(question.Options.Select(static option => option.Id)));
        }
        // Four free options have 24 possible orders, so ten runs that all agree would mean that
        // nothing was shuffled. A valid order is "153462", with 1 and 4 in their places.
        Assert.True(orders.Count > 1);
        Assert.All(orders, static order => Assert.Matches("^1..4..$", order));
    }

    [Fact]
    public void An_unusable_survey_is_not_cached_and_one_that_already_is_gives_way()
    {
        // In turn: two questions with the same id, a question without options, an option that
        // leads back to the first question and so into a loop, and a text of excessive length.
        Action<SurveyConfig>[] faults =
        [
            static c => c.Question![1].Id = 1,
            static c => c.Question![0].Options = null,
            static c => c.Question![1].Options![0].NextId = 1,
            static c => c.Question![1].Options![0].Content = new('a', 20_000_000),
        ];
        foreach (var fault in faults)
        {
            // Without this, a file left by the previous round could hide whether the download
            // wrote anything.
            game.App.Files.Delete(SurveyManager.RemoteConfigCachePath);
            Download(Sound(fault));
            Assert.Contains("unusable", Assert.Single(game.App.Log.Errors).Text);
            Assert.Null(Json.Load<SurveyConfig>(SurveyManager.RemoteConfigCachePath));

            // Writes the file directly, past the checks on a download, so that the next start
            // finds an unusable survey in its cache.
            Json.Save(SurveyManager.RemoteConfigCachePath, Sound(fault));
            game.App.Close();
            KillAndStart();
            Assert.Null(Manager.Controller);
            Assert.True(UIManager.Instance.IsUIOpened(UIType.HomePage));
            // The start must leave a readable file with id 0, an id that never counts as open. A
            // missing file would give null and fail.
            Assert.Equal(0, Json.Load<SurveyConfig>(SurveyManager.RemoteConfigCachePath)?.Id);
        }
    }

    [Fact]
    public void Of_a_thousand_random_and_broken_surveys_each_is_closed_or_can_be_answered_to_its_end()
    {
        // The fixed seed makes every run produce the same surveys, so a failure can be repeated.
        var random = new Random(22);
        var answered = 0;
        for (var id = 1; id <= 1000; id++)
        {
            var text = Damage(Json.Text(RandomSurvey(id, random)), random);
            Manager.OnRemoteConfigDownloadSuccess(text);
            // A refusal may be logged, but an exception in the log means that the damage got past
            // the checks.
            Assert.All(game.TakeErrors(), static error => Assert.DoesNotContain("Exception", error));
            // Coming back to the home page is the moment at which these surveys are due, so it is
            // closed and shown again.
            UIManager.Instance.Close(UIType.HomePage);
            UIManager.Instance.Show(UIType.HomePage);
            if (Manager.Controller is { } run)
            {
                run.OnClickSurveyIcon();
                AnswerToTheEnd(run, random, text);
                Manager.OnSurveyFinish();
                answered++;
            }
            foreach (var dialog in (UIType[])[UIType.SurveyGuide, UIType.SurveyMain, UIType.SurveyFinish])
                UIManager.Instance.Close(dialog);
            Assert.True(UIManager.Instance.IsUIOpened(UIType.HomePage) && game.App.Log.Errors.IsEmpty, text);
        }
        // Keeps the test meaningful: if nearly all surveys were refused, or nearly none, one of
        // the two outcomes would go untested.
        Assert.InRange(answered, 100, 900);
    }

    void AnswerToTheEnd(SurveyController run, Random random, string survey)
    {
        // A survey has at most five questions, so ten rounds are ample. One that runs in circles
        // uses them up and fails the check below.
        for (var page = 0; page < 10 && !UIManager.Instance.IsUIOpened(UIType.SurveyFinish); page++)
        {
            var dialog = (SurveyUI)UIManager.Instance.GetBaseUI(UIType.SurveyMain)!.Node;
            foreach (var question in dialog.Questions.Children)
                if (question is SurveyInputPage free)
                    free.Input.Text.Insert("a");
                else
                    random.GetItems([.. question.OfType<AnswerOption>()], 1)[0].Button.actionClick!();
            if (dialog.SubmitBtn.Active)
                run.OnClickSubmit();
            else
                run.OnClickNext();
        }
        Assert.True(UIManager.Instance.IsUIOpened(UIType.SurveyFinish), survey);
    }

    // Most links lead forward, and a few anywhere.
    static SurveyConfig RandomSurvey(int id, Random random)
    {
        var count = random.Next(1, 6);
        // One link in twelve is any number from 0 to count + 1, the last of which names no
        // question. Otherwise the last question gets 0 and the others a later one: with count 5,
        // question 2 leads to 3, 4 or 5.
        int Link(int from) =>
            random.Next(12) == 0 ? random.Next(count + 2)
            : from == count ? 0
            : random.Next(from, count) + 1;
        var survey = Sound(c => (c.Id, c.Question) = (id, []));
        for (var number = 1; number <= count; number++)
        {
            // One question in eight gets a random page, so pages can be shared, out of order or 0.
            var question = Question(number, random.Next(8) == 0 ? random.Next(count) : number, Link(number));
            question.Type = random.Next(1, 5);
            question.IsForce = random.Next(2) == 0;
            question.Random = random.Next(2) == 0;
            question.Options![0].NextId = Link(number);
            question.Options[1].Type = random.Next(4);
            survey.Question!.Add(question);
        }
        return survey;
    }

    static string Damage(string text, Random random)
    {
        // Cuts one text in ten short at a random place, possibly down to nothing.
        if (random.Next(10) == 0)
            return text[..random.Next(text.Length)];
        var json = JsonNode.Parse(text)!;
        string[] junk = ["null", "0", "1", "-1", "2147483647", "1e99", "\"x\"", "[]", "[null]", "{}", "[{}]"];
        // Replaces up to two values. The nodes are listed anew each time, because the first
        // replacement may have removed a whole branch.
        for (var times = random.Next(3); times > 0; times--)
            random.GetItems([.. Descendants(json)], 1)[0].ReplaceWith(JsonNode.Parse(random.GetItems(junk, 1)[0]));
        return json.ToJsonString();
    }

    /// <summary>
    /// The root is left out, having no parent in which it could be replaced. JSON nulls appear as
    /// null references, and OfType drops them.
    /// </summary>
    static IEnumerable<JsonNode> Descendants(JsonNode json) =>
        (json as JsonArray ?? (json as JsonObject)?.Select(static member => member.Value) ?? [])
            .OfType<JsonNode>()
            .SelectMany(static child => Descendants(child).Prepend(child));
}
