namespace Engine;

/// <summary>What a run is given from outside. Everything has a value that suits a test.</summary>
public sealed record AppSetup
{
    public required string DataFolder { get; init; }

    /// <summary>What the build made from the authored content. It is only read.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");
    public int Seed { get; init; } = 1;

    /// <summary>Of the game, three numbers.</summary>
    public string Version { get; init; } = typeof(AppSetup).Assembly.GetName().Version!.ToString(3);
    public TimeProvider WallClock { get; init; } = TimeProvider.System;
    public DeviceProfile Device { get; init; } = new();

    /// <summary>Who carries web requests; a test answers them itself.</summary>
    public Func<HttpMessageHandler> Network { get; init; } = static () => new SocketsHttpHandler();
}

/// <summary>The machine as the game may know it.</summary>
public sealed record DeviceProfile
{
    /// <summary>As in <c>content/texts/languages.json</c>; an unknown one reads English.</summary>
    public string Language { get; init; } = "en";

    /// <summary>Two capital letters, or nothing when the system does not tell.</summary>
    public string Country { get; init; } = "US";
    public string Model { get; init; } = "Desktop";
    public string System { get; init; } = "Linux";
    public float DotsPerInch { get; init; } = 160;
    public bool Tablet { get; init; }

    /// <summary>Canvas units that the machine keeps for itself at the left, bottom, right and top.</summary>
    public Vector4 SafeArea { get; init; }
}
