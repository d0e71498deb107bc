namespace Game.Platform;

/// <summary>The attribution of an install. Unknown values are empty.</summary>
public sealed record AfData(string AfStatus, string MediaSource, string CampaignId);
