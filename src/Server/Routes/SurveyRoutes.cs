namespace Server.Routes;

/// <summary>The current survey, for anybody. The game decides by itself whether the player is invited.</summary>
sealed class SurveyRoutes : IRoutes
{
    public void Map(IEndpointRouteBuilder routes) =>
        routes.MapGet("/quindle/vorlet/release/android/survey/survey_config.json", Survey);

    static IResult Survey() =>
        TypedResults.Stream(
            typeof(SurveyRoutes).Assembly.GetManifestResourceStream("survey.json")!,
            "application/json"
        );
}
