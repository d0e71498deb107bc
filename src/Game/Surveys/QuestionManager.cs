/*
 * A manager whose reward check does nothing when called.
 */
namespace Game.Surveys;

[Unbuilt]
public sealed class QuestionManager : Manager<QuestionManager>
{
    public void CheckAllQuestionReward() { }
}
