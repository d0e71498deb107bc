namespace Game.Surveys;

/// <summary>The surveys to which the player was invited, and those whose reward was collected.</summary>
public sealed class SurveyStorage
{
    public List<int> CompleteId = [];
    public List<int> GuideId = [];

    public bool IsSurveyComplete(int id) => CompleteId.Contains(id);

    public void SetComplete(int id) => CompleteId.Add(id);

    public bool HasShowGuide(int id) => GuideId.Contains(id);

    public void SetShowGuide(int id) => GuideId.Add(id);
}
