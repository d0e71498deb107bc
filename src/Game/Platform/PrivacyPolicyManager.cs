namespace Game.Platform;

[Unbuilt]
public static class PrivacyPolicyManager
{
    /// <summary>Agreed, until there is something to agree to.</summary>
    public static IEnumerator<Wait> CheckCustomPolicy(string country)
    {
        yield break;
    }
}
