namespace Game.Surveys.Dialogs;

static class SurveyText
{
    /// <summary>A survey's text is shown as written, unless it names a term: then one survey serves every language.</summary>
    public static string Of(string? text) =>
        text != null && App.Current.Terms.Has(text) ? App.Current.Terms[text] : text ?? "";
}
