namespace Game.Modes.Classic;

public sealed record StartGameSloganArgs(string Text);

/// <summary>Picks the line that greets the player at the start of a classic game.</summary>
[Unbuilt]
public static class SloganHandler
{
    public static bool TryGetSloganText(int gameCount, out string slogan, out string sloganId)
    {
        slogan = "";
        sloganId = "";
        return false;
    }
}
