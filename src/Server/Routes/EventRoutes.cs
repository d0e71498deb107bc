/*
 * Serves the events around the clock's present time and each event's zip pack by name, both from
 * one calendar and without a signed-in player.
 */
namespace Server.Routes;

/// <summary>The manifest of timed events and their packs, for anybody.</summary>
sealed class EventRoutes(ServerOptions options) : IRoutes
{
    readonly EventCalendar calendar = new(options.ContentFolder, options.Address);

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/vorlet/v1/activity", Manifest);
        routes.MapGet(EventCalendar.PackRoute + "{name}.zip", Pack);
    }

    IResult Manifest() => Envelope.Ok(new { List = calendar.Around(options.Clock.GetUtcNow()) });

    /// <summary>
    /// A null path becomes the 404; otherwise the result closes the opened file after sending it.
    /// </summary>
    IResult Pack(string name) =>
        calendar.ZipOf(name) is { } zip
            ? TypedResults.Stream(File.OpenRead(zip), "application/zip")
            : Envelope.Error(StatusCodes.Status404NotFound, "no such pack");
}
