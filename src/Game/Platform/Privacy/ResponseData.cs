namespace Game.Platform.Privacy;

/// <summary>The server's answer to the geography request.</summary>
public sealed record ResponseData(HttpResult? status, InfoData? data);

/// <param name="code">0 means success.</param>
public sealed record HttpResult(int code);

public sealed record InfoData(bool needPrivacyAgreement, Geography? geography);

public sealed record Geography(string? country, string? region, string? province, string? city);
