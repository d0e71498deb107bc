namespace Game.Platform;

/// <summary>Where an install came from. What is not known is empty.</summary>
public sealed record AfData(string AfStatus, string MediaSource, string CampaignId);
