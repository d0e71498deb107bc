/*
 * Covers the layered questionnaire, from taps in its dialog down to the rules that pick the next
 * layer. SampleQuestionnaire supplies the layers and keeps what was saved, so a test can compare
 * the dialog's outcome with the stored answers. The remaining tests call the layer logic and the
 * link handling directly, and watch the reward's flight.
 */
using System.Web;
using Dev.Gallery.Online;
using Game.Surveys.Questionnaire;
using Game.Surveys.Questionnaire.Dialogs;
using Layer = Game.Surveys.Questionnaire.Layer;

namespace Tests.Surveys;

public sealed class QuestionnaireTests : StartedGame
{
    void Tap(Node node)
    {
        game.Tap(node);
        game.Run(seconds: .3f);
    }

    [Fact]
    public void The_dialog_walks_from_layer_to_layer_and_offers_its_button_only_when_all_is_answered()
    {
        var sample = SampleQuestionnaire.Install();
        SurveyTrigger.Show(SampleQuestionnaire.AboutYou);
        game.Run(seconds: .5f);
        var dialog = game.One<QuestionUI>();
        var (age, games) = (game.One<CheckBoxQuestion>(0), game.One<CheckBoxQuestion>(1));
        // The second tap replaces the first, as age takes a single answer: index 2 is saved as
        // "3". The games question takes several, so index 1 gives "2" and the free text is added
        // as "Other_chess", without its spaces.
        Tap(age.Toggles[0]);
        Tap(age.Toggles[2]);
        Tap(games.Toggles[3]);
        Assert.False(dialog.Submit.Active); // an empty text is no answer
        game.Type(" chess ");
        Tap(games.Toggles[1]);
        Tap(dialog.Submit);
        var questions = sample.Saved[SampleQuestionnaire.AboutYou].Questions;
        Assert.Equal(["3", "2/Other_chess"], questions.Select(QuestionLogic.GetAnswer));
        // Submitting the first layer leaves the dialog open on the second, which the following
        // taps answer.
        Assert.Equal([SampleQuestionnaire.MayWeWrite], Survey.Instance().UnfinishedLayers());

        Tap(game.One<ChoiceQuestion>().Sure);
        Tap(game.One<InputQuestion>().Input);
        game.Type("Colours");
        game.Press(Key.Enter);
        game.Run(seconds: .1f);
        Tap(dialog.Submit);
        Assert.Empty(Survey.Instance().UnfinishedLayers());
        // With no layer left, asking for the survey again must open nothing.
        SurveyTrigger.Show(SampleQuestionnaire.AboutYou);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.QuestionUI));
    }

    [Fact]
    public void A_layer_needs_its_required_answers_and_follows_the_first_usable_jump()
    {
        var sample = new SampleQuestionnaire();
        // A refused submit reports the error with -1 as the next layer, and stores nothing.
        Assert.Equal(new(false, Question.ERR_REQ, -1), sample.GetLayer(SampleQuestionnaire.AboutYou, sample).Submit());
        Assert.Empty(sample.Saved);
        // The first number is too big for an int and is passed over, the second is found amid
        // other text and gives 4, and the later 7 is ignored. A jump without digits gives -1.
        Assert.Equal(4, Layer.GetNextId(["OnSubmit:To#99999999999", "x OnSubmit:To#4 y", "OnSubmit:To#7"]));
        Assert.Equal(-1, Layer.GetNextId(["OnSubmit:To#"]));
    }

    [Fact]
    public void A_link_earns_the_reward_only_of_a_registered_category()
    {
        var manager = QuestionManager.Instance;
        var link = HttpUtility.ParseQueryString("submit=1&category=us_question");
        // The same link is sent twice; only the registration in between makes the second one
        // count.
        manager.OnDeeplink(link);
        Assert.False(manager.HasReward("us_question"));
        manager.Modules["us_question"] = new QuestionModuleUS();
        manager.OnDeeplink(link);
        Assert.Equal(1, game.App.Prefs.GetInt("Question-Has-Reward-us_question"));
    }

    [Fact]
    public void The_gift_flies_to_its_target()
    {
        var gift = game.App.Root.Add(new QuestionGiftUI());
        var target = game.One<Game.Home.HomePageUI>().RotateItems;
        var arrived = false;
        gift.FlyTo(target, () => arrived = true);
        game.RunUntil(() => arrived, seconds: 5);
        Assert.InRange(Vector2.Distance(gift.RewardImage.WorldCenter, target.WorldCenter), 0, 1);
    }
}
