namespace Engine.Hosting;

/// <summary>Thrown when the machine has no display that can show the game.</summary>
public sealed class NoDisplayException(string message) : Exception(message);
