namespace Game.Platform;

[Unbuilt]
public static class PrivacyPolicyManager
{
    /// <summary>Completes at once, because there is no policy to accept yet.</summary>
    public static IEnumerator<Wait> CheckCustomPolicy(string country)
    {
        yield break;
    }
}
