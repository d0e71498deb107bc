/*
 * Carries the version and build time, both empty unless given.
 */
namespace Game.Debugging;

public sealed record DebugConsoleBuildInfoObject(string Version = "", string BuildingTime = "");
