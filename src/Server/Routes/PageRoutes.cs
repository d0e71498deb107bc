namespace Server.Routes;

/// <summary>The pages behind the privacy dialog's links.</summary>
sealed class PageRoutes : IRoutes
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/tos.html", () => Page("terms.html"));
        routes.MapGet("/pp20221117.html", () => Page("privacy.html"));
    }

    static IResult Page(string file) =>
        TypedResults.Stream(typeof(PageRoutes).Assembly.GetManifestResourceStream(file)!, "text/html; charset=utf-8");
}
