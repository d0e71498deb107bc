/*
 * Serves as both the source of the questions and the store of the answers for the older
 * questionnaire. Install hands one instance to Survey in both roles and registers the question
 * screen. Layers are then built on request by GetLayer and kept by Save. The options' action
 * strings link them: an age leads to the second layer, and yes there to the third.
 */
using Game.Surveys.Questionnaire;
using Game.Surveys.Questionnaire.Dialogs;
using Layer = Game.Surveys.Questionnaire.Layer;

namespace Dev.Gallery.Online;

/// <summary>Three layers for the older questionnaire, which the game ships without any. Answers stay in memory.</summary>
public sealed class SampleQuestionnaire : IDataProvider, IPersistence
{
    /// <summary>
    /// The action strings are built from these constants, as in OnSubmit:To#102, so the links
    /// follow if a number changes.
    /// </summary>
    public const int AboutYou = 101;
    public const int MayWeWrite = 102;
    public const int Address = 103;

    public Dictionary<int, Layer> Saved { get; } = [];

    /// <summary>Gives the running game these layers, and the screen that shows them.</summary>
    public static SampleQuestionnaire Install()
    {
        var sample = new SampleQuestionnaire();
        Survey.Create(sample, sample);
        UIManager.Instance.AddUIInfoAttribute(
            new(
                UIType.QuestionUI,
                UILayer.Dialog,
                "Prefab/Dialog/Question",
                () => new QuestionUI(),
                () => new QuestionLogic()
            )
        );
        return sample;
    }

    /// <summary>
    /// Builds a new, unfinished layer on each call. Answers kept in Saved are not read back.
    /// </summary>
    public Layer GetLayer(int id, IPersistence persistence) => new(id, finished: false, QuestionsOf(id), persistence);

    /// <summary>
    /// Saving a layer again replaces the entry with the same id.
    /// </summary>
    public void Save(Layer layer) => Saved[layer.Id] = layer;

    /// <summary>
    /// A layer that was not saved yet is missing here, so the list is empty at first.
    /// </summary>
    public List<int> GetUnfinished() => [.. Saved.Keys.Where(id => !Saved[id].Finished)];

    /// <summary>
    /// An id other than the first two gets the address question instead of an exception.
    /// </summary>
    static Question[] QuestionsOf(int layer) =>
        layer switch
        {
            AboutYou =>
            [
                Choice(2, "qut_age_title", [.. Numbered("qut_age_opt", 4, $"OnSubmit:To#{MayWeWrite}")]),
                new(
                    4,
                    "qut_game_type_title",
                    false,
                    [.. Numbered("qut_game_type_op", 3), Text(9, "qut_other_opt")],
                    QuestionType.Multiple
                ),
            ],
            MayWeWrite =>
            [
                Choice(5, "qut_email_title", new(1, "qut_yes_opt", $"OnSubmit:To#{Address}"), new(2, "qut_no_opt")),
            ],
            _ => [Choice(6, "qut_point_title", Text(1, "qut_input_opt"))],
        };

    static Question Choice(int id, string title, params Option[] options) =>
        new(id, title, required: true, options, QuestionType.Single);

    static Option Text(int id, string label) => new(id, label, type: OptionType.Input);

    /// <summary>
    /// Counts from 1, so a term with count 3 gives labels ending in 1, 2 and 3, all with the same
    /// action.
    /// </summary>
    static IEnumerable<Option> Numbered(string term, int count, string action = "") =>
        Enumerable.Range(1, count).Select(number => new Option(number, term + number, action));
}
