/*
 * Holds the questions of one survey page and works out which page follows. Submit collects the
 * actions of the chosen options in question order, stops at the first question that lacks a
 * required answer, and otherwise marks the layer finished, saves it and lets GetNextId read the
 * actions. The constructor makes the layer the parent of its questions, so their changes are saved
 * through the layer that was built on them last.
 */
using System.Text.RegularExpressions;

namespace Game.Surveys.Questionnaire;

public sealed record SubmitResult(bool Success, int ErrorCode, int NextId);

/// <summary>A page of the questionnaire. The actions of the chosen options say which one follows.</summary>
public partial class Layer
{
    /// <summary>The next id of a layer after which the questionnaire ends.</summary>
    public const int None = -1;

    public Layer(int id, bool finished, Question[] questions, IPersistence persistence)
    {
        Id = id;
        Finished = finished;
        Questions = questions;
        Persistence = persistence;
        foreach (var question in questions)
            question.SetParent(this);
    }

    /// <summary>Takes over the questions of another layer.</summary>
    protected Layer(Layer layer)
        : this(layer.Id, layer.Finished, layer.Questions, layer.Persistence) { }

    public int Id { get; }
    public bool Finished { get; private set; }
    public Question[] Questions { get; }
    public IPersistence Persistence { get; }

    [GeneratedRegex(@"OnSubmit:To#(\d+)")]
    private static partial Regex JumpAction { get; }

    public void SaveState() => Persistence.Save(this);

    public SubmitResult Submit()
    {
        List<string> actions = [];
        // A failure returns before Finished is set or anything is saved.
        foreach (var question in Questions)
            if (!question.OnSubmit(actions, out var errorCode))
                return new(Success: false, errorCode, None);
        // Set before SaveState, so that the saved layer counts as finished.
        Finished = true;
        SaveState();
        return new(Success: true, 0, GetNextId(actions));
    }

    public static int GetNextId(List<string> actions)
    {
        // The first usable jump wins: "OnSubmit:To#4" before "OnSubmit:To#7" gives 4. A number too
        // large for an int is logged and the next action is tried; with none left the result is
        // None.
        foreach (var action in actions)
            if (JumpAction.Match(action) is { Success: true } jump)
            {
                if (int.TryParse(jump.Groups[1].ValueSpan, out var id))
                    return id;
                App.Current.Log.Warn($"[Survey] {jump.Value} is not the number of a layer");
            }
        return None;
    }
}
