namespace Game.Online.Http;

/// <summary>How a call to the server ended.</summary>
public enum EState
{
    NetworkError,
    HttpError,

    /// <summary>What arrived cannot be read.</summary>
    ContentError,

    /// <summary>The reply's envelope has an error code.</summary>
    CustomError,
    Success,
}

/// <summary>Called once for each call: with data and no message on success, else with a message and no data.</summary>
public delegate void HttpCallback<in T>(EState state, string? message, T? data);
