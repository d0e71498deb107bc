namespace Game.Online.Http;

/// <summary>The envelope around every reply of the game server.</summary>
public sealed class JsonResult<T>
{
    public Status? status;
    public T? data;
}

public sealed class Status
{
    public string? message;

    /// <summary>0 means success.</summary>
    public int code;
}

public sealed class ResponseEmpty;
