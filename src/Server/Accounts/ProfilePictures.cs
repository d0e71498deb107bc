namespace Server.Accounts;

/// <summary>The pictures of accounts. Each account is dealt one of them; nobody uploads any.</summary>
public sealed class ProfilePictures(ServerOptions options) : IRoutes
{
    public const int Count = 8;

    const string Path = "/accounts/pictures";

    public void Map(IEndpointRouteBuilder routes) => routes.MapGet(Path + "/{index:int}.png", Serve);

    public string AddressOf(int index) => $"{options.Address}{Path}/{index}.png";

    public bool Has(string address) => Enumerable.Range(0, Count).Any(index => address == AddressOf(index));

    static IResult Serve(int index) =>
        TypedResults.Stream(
            typeof(ProfilePictures).Assembly.GetManifestResourceStream($"profile-{index}.png")
                ?? throw Refusal.NotFound(),
            "image/png"
        );
}
