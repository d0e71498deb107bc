/*
 * Answers three addresses with small HTML pages built from one template. Each route gives Serve a
 * function that picks its page; Serve settles the language, reads that language's embedded JSON
 * texts and fills the template. The texts are parsed anew for each request, and the languages on
 * offer follow from the resource names.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Unicode;

namespace Server.Pages;

/// <summary>
/// The pages behind the privacy dialog's links, and the one that stands in for a store's. They are in the language that
/// the link names, or else in the browser's.
/// </summary>
sealed class PageRoutes : IRoutes
{
    const string TermsPath = "/tos.html";
    const string PrivacyPath = "/pp20221117.html";
    const string TextsPrefix = "pages/";

    /// <summary>
    /// Leaves the letters of other scripts readable while still escaping markup characters.
    /// </summary>
    static readonly HtmlEncoder html = HtmlEncoder.Create(UnicodeRanges.All);

    /// <summary>
    /// A resource named pages/en yields en. The order matters to Closest, which takes the first
    /// language whose primary part matches.
    /// </summary>
    static readonly string[] Languages =
    [
        .. typeof(PageRoutes)
            .Assembly.GetManifestResourceNames()
            .Where(name => name.StartsWith(TextsPrefix, StringComparison.Ordinal))
            .Select(name => name[TextsPrefix.Length..])
            .Order(StringComparer.Ordinal),
    ];

    sealed record Page(string Title, string[] Paragraphs);

    /// <summary>
    /// Only a right-to-left language has to state its direction.
    /// </summary>
    sealed record Texts(Page Terms, Page Privacy, Page Store, string Direction = "ltr");

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet(TermsPath, (HttpRequest request) => Serve(request, texts => texts.Terms));
        routes.MapGet(PrivacyPath, (HttpRequest request) => Serve(request, texts => texts.Privacy));
        routes.MapGet("/store/apps/details", (HttpRequest request) => Serve(request, texts => texts.Store));
    }

    static IResult Serve(HttpRequest request, Func<Texts, Page> choose)
    {
        var language = LanguageOf(request);
        // The language is a name from Languages or one of the literals zh-Hant and en, so those
        // two resources must exist. It is not the request's own text, which is why the template
        // inserts it unencoded.
        using var file = typeof(PageRoutes).Assembly.GetManifestResourceStream(TextsPrefix + language)!;
        var texts = JsonSerializer.Deserialize<Texts>(file, JsonSerializerOptions.Web)!;
        var page = choose(texts);
        return TypedResults.Text(
            $$"""
            <!doctype html>
            <html lang="{{language}}" dir="{{texts.Direction}}">
            <meta charset="utf-8">
            <meta name="viewport" content="width=device-width, initial-scale=1">
            <title>{{html.Encode(page.Title)}}</title>
            <style>body { font: 1.1rem/1.5 system-ui, sans-serif; max-width: 38rem; margin: 3rem auto; padding: 0 1rem }</style>
            <h1>{{html.Encode(page.Title)}}</h1>
            {{string.Join('\n', page.Paragraphs.Select(text => $"<p>{html.Encode(text)}"))}}
            <p>{{Link(TermsPath, texts.Terms)}} · {{Link(PrivacyPath, texts.Privacy)}}
            </html>
            """,
            "text/html; charset=utf-8"
        );

        // Passes the settled language on, so the linked page keeps it whatever the browser
        // prefers.
        string Link(string path, Page to) => $"""<a href="{path}?lang={language}">{html.Encode(to.Title)}</a>""";
    }

    /// <summary>
    /// The link's lang comes first, then the browser's wishes by quality, where a missing quality
    /// counts as 1 and ties keep their order. For "fr;q=0.5, de" German is tried before French. A
    /// wish that Closest cannot match is skipped.
    /// </summary>
    static string LanguageOf(HttpRequest request) =>
        request
            .GetTypedHeaders()
            .AcceptLanguage.OrderByDescending(wish => wish.Quality ?? 1)
            .Select(wish => $"{wish.Value}")
            .Prepend($"{request.Query["lang"]}")
            .Select(Closest)
            .FirstOrDefault(language => language != null)
        ?? "en";

    // Browsers name a region where our Chinese texts differ by script.
    static string? Closest(string tag) =>
        tag.ToLowerInvariant().Split('-') switch
        {
            ["zh", "hant" or "tw" or "hk" or "mo", ..] => "zh-Hant",
            var parts => Array.Find(Languages, language => language.Split('-')[0] == parts[0]),
        };
}
