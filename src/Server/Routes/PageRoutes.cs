namespace Server.Routes;

/// <summary>The pages behind the privacy dialog's links, and the one that stands in for a store's.</summary>
sealed class PageRoutes : IRoutes
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/tos.html", () => Page("terms.html"));
        routes.MapGet("/pp20221117.html", () => Page("privacy.html"));
        routes.MapGet("/store/apps/details", () => Page("store.html"));
    }

    static IResult Page(string file) =>
        TypedResults.Stream(typeof(PageRoutes).Assembly.GetManifestResourceStream(file)!, "text/html; charset=utf-8");
}
