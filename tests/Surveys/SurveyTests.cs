/*
 * Plays the survey as a returning player meets it: guide, questions, finish page and reward.
 * ComeBackAfterAWeek must run first, since a new player has no survey; it ages the player and
 * restarts the game in the chosen language. From then on the tests tap by position or by
 * translated label, and check the analytics events, the saved reward and what a further restart
 * keeps.
 */
using Device.Analytics;
using Game.Home;
using Game.Props.Rotate;
using Game.Surveys;
using Game.Surveys.Dialogs;

namespace Tests.Surveys;

/// <summary>The survey that the server hands out, answered through the pointer.</summary>
public sealed class SurveyTests : OnlineGame
{
    SurveyUI Dialog => game.One<SurveyUI>();

    /// <summary>
    /// Gives one string for each answer event, so a survey that was reported twice would show up as
    /// a second entry. Only keys that begin with "q" are kept, which includes question_id.
    /// </summary>
    static string[] Reports =>
        [
            .. AnalyticsService
                .Instance.Sent.Where(static sent => sent.Name == "questionnaire_answer")
                .Select(static sent => sent.Pairs.Where(static pair => pair.key.StartsWith('q')))
                .Select(static pairs => string.Join(' ', pairs.Select(static pair => $"{pair.key}={pair.value}"))),
        ];

    void ComeBackAfterAWeek(string language = "en")
    {
        Assert.Null(SurveyManager.Instance.Controller);
        Env.ModifyLivingDay(7);
        game.App.Close();
        settings = [$"device.language={language}"];
        KillAndStart();
        game.Run(seconds: .5f);
    }

    void Tap(Node node) => Tap(node.WorldCenter);

    void Tap(Vector2 point)
    {
        game.Tap(point);
        game.Run(seconds: .5f);
    }

    /// <summary>
    /// Looks the label up by its term in the current language, so one test body serves all
    /// languages. Single fails if the text is shown twice.
    /// </summary>
    void Choose(string term) => Tap(game.All<Label>().Single(label => label.Value == game.App.Terms[term]));

    [Theory]
    [InlineData("en", "More puzzles", true)]
    [InlineData("en", "More puzzles", false)]
    [InlineData("ja", "もっとパズルを", true)]
    [InlineData("ja", "もっとパズルを", false)]
    [InlineData("ar", "ألغاز أكثر", true)]
    [InlineData("ar", "ألغاز أكثر", false)]
    public void A_branch_is_answered_reported_once_and_rewarded_once(string language, string words, bool stays)
    {
        ComeBackAfterAWeek(language);
        var items = RotateManager.Instance.ItemCount;
        Tap(game.One<SurveyGuideUI>().YesBtn);
        Tap(Dialog.NextBtn);
        Assert.Equal("1/3", Dialog.ProgressText.Value); // grey, so nothing happened

        // Yes leads to the question about game types, while no skips it. Both ways have three
        // pages.
        Choose(stays ? "qut_yes_opt" : "qut_no_opt");
        Tap(Dialog.NextBtn);
        if (stays)
            Choose("qut_game_type_op3");
        Choose("qut_other_opt");
        game.Type(words);
        game.Tap(Dialog.NextBtn);
        Tap(Dialog.SubmitBtn);
        Assert.Equal("3/3", Dialog.ProgressText.Value);

        Choose("qut_nps_opt2");
        game.Drag(Dialog.Scroll.Bar.WorldCenter, Dialog.Scroll.Bar.WorldCenter - new Vector2(0, 400));
        Assert.Equal(Dialog.Scroll.View.MaxOffset, Dialog.Scroll.View.Offset);
        Tap(game.One<SurveyInputPage>().Input);
        game.Type(words);
        // Enter adds a line break in this field instead of ending the input. With the "!" that
        // makes two more characters: "More puzzles" has 12, so the counter shows 14/100.
        game.Press(Key.Enter);
        game.Type("!");
        Assert.Equal($"{words.Length + 2}/100", game.One<SurveyInputPage>().TextCount.Value);
        // Remembers the place, as the button may be gone by the second tap. Both taps together
        // must produce one report.
        var submit = Dialog.SubmitBtn.WorldCenter;
        game.Tap(submit);
        Tap(submit);
        // Questions that the chosen branch left out are reported as null: q2 after a no, q3 after
        // a yes, and q4 in both.
        var branch = stays ? $"q1=1 q2=3,O,({words}) q3=null" : $"q1=2 q2=null q3=O,({words})";
        Assert.Equal([$"question_id=1 {branch} q4=null q5=2 q6=({words}\n!)"], Reports);

        var claim = game.One<SurveyFinishUI>().ClaimBtn.WorldCenter;
        game.Tap(claim);
        Tap(claim);
        // Writes pending files before the process is killed; otherwise the restart could not tell
        // whether the reward was saved. Two quick taps on the claim button must add 5 items, not
        // 10.
        game.App.Files.Flush();
        KillAndStart();
        Assert.Equal(items + 5, RotateManager.Instance.ItemCount);
        Assert.Null(SurveyManager.Instance.Controller);
        Assert.False(game.One<HomePageUI>().SurveyIcon.Active);
    }

    [Fact]
    public void A_survey_that_was_left_waits_behind_the_icon_with_its_answers_until_the_game_ends()
    {
        ComeBackAfterAWeek();
        // Back must not close the guide, as its No button is tapped right afterwards.
        game.Back();
        Tap(game.One<SurveyGuideUI>().NoBtn);
        Tap(game.One<SurveyIcon>());
        Choose("qut_no_opt");
        Tap(Dialog.NextBtn);
        Choose("qut_uncontinue_opt1");
        Tap(Dialog.NextBtn);
        Assert.Equal("3/4", Dialog.ProgressText.Value);
        Tap(Dialog.Close);
        Assert.Equal("btn_click", Ads.JournalReader.EventsWith("q4"));

        Tap(game.One<SurveyIcon>());
        Tap(Dialog.PreviousBtn);
        // The total depends on the path, so going back from page 3 of 4 shows 2 of 3. The answer
        // given there is still selected.
        Assert.Equal("2/3", Dialog.ProgressText.Value);
        Assert.Single(game.All<AnswerOption>(), static option => option.Selected);

        game.App.Files.Flush();
        // With the server out of reach, the survey behind the icon can only come from the device.
        // It starts again at the first page with nothing selected, since answers last only as long
        // as the game runs.
        server.IsReachable = false;
        KillAndStart();
        UIManager.Instance.Close(UIType.ActivityGuide); // the next pop-up has its turn now
        Assert.Empty(game.All<SurveyGuideUI>());
        Tap(game.One<SurveyIcon>());
        Assert.Equal("1/3", Dialog.ProgressText.Value);
        Assert.DoesNotContain(game.All<AnswerOption>(), static option => option.Selected);
    }

    [Fact]
    public void The_name_survey_sends_a_text_that_is_more_than_spaces()
    {
        UIManager.Instance.Show(UIType.NameSurvey);
        game.Run(seconds: .5f);
        var dialog = game.One<NameSurveyUI>();
        // The space alone is not sent and stays in the field, so the second round submits " Lily"
        // with the space still in front.
        foreach (var typed in (string[])[" ", "Lily"])
        {
            Tap(dialog.Input);
            game.Type(typed);
            Tap(dialog.Submit);
        }
        Assert.Equal("question_info", Ads.JournalReader.EventsWith(" Lily"));
        Assert.False(UIManager.Instance.IsUIOpened(UIType.NameSurvey));
    }
}
