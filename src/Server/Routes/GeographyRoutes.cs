using System.Text.Json.Serialization;

namespace Server.Routes;

/// <summary>Tells a player in the United States whether their state asks for the privacy question.</summary>
sealed class GeographyRoutes(ServerOptions options) : IRoutes
{
    sealed record Geography(string Country, string Region = "", string Province = "", string City = "");

    sealed record Answer(
        [property: JsonPropertyName("needPrivacyAgreement")] bool NeedPrivacyAgreement,
        Geography Geography
    );

    // The server does not locate addresses. The player could be in any state, so the question is asked.
    public void Map(IEndpointRouteBuilder routes) =>
        routes.MapGet("/Norvell/v4/geography", () => Envelope.Ok(new Answer(true, new(options.Country))));
}
