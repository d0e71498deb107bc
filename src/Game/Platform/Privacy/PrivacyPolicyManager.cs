namespace Game.Platform.Privacy;

/// <summary>Decides from the country whether the player must accept the terms, and remembers the answer.</summary>
public static class PrivacyPolicyManager
{
    const string AgreedKey = "PrivacyPolicy_CCPA_Accepted";
    const string NeedShowKey = "UsShowPrivacyPolicy";
    const string SkippedKey = "PrivacyPolicyHasSkippedKey";
    const string UnitedStates = "US";

    static Prefs Prefs => App.Current.Prefs;

    public static bool IsConnect => App.Current.Network.IsReachable;

    /// <summary>Whether the server said that this player in the United States must be asked.</summary>
    public static bool NeedShowByNetwork
    {
        get => Prefs.GetInt(NeedShowKey) == 1;
        set => Prefs.SetInt(NeedShowKey, value ? 1 : 0);
    }

    /// <summary>Once set, the player is never asked, even in another country.</summary>
    public static bool HasSkipped
    {
        get => Prefs.GetInt(SkippedKey) == 1;
        set => Prefs.SetInt(SkippedKey, value ? 1 : 0);
    }

    public static bool IsAgreed() => Prefs.GetInt(AgreedKey) == 1;

    public static void Agree() => Prefs.SetInt(AgreedKey, 1);

    public static bool IsForceShowCountry(string? country) =>
        PrivacyPolicyDefine.ForceShowCountryList.Contains(country);

    /// <summary>Sets <see cref="HasSkipped"/> when a known country needs no consent.</summary>
    public static bool IsSkip(string? country)
    {
        if (IsForceShowCountry(country) || country == UnitedStates && NeedShowByNetwork)
            return false;
        if (!string.IsNullOrEmpty(country))
            HasSkipped = true;
        return true;
    }

    /// <summary>Where consent is needed and missing, calls <paramref name="show"/> and waits until it is given.</summary>
    public static IEnumerator<Wait> CheckCustomPolicy(string? country, Action? show)
    {
        PrivacyPolicyAndroidImpl.Create();
        if (HasSkipped || IsSkip(country) || IsAgreed())
            yield break;
        show?.Invoke();
        yield return Wait.Until(IsAgreed);
    }

    /// <summary>Asks the server only in the United States, until it has answered once; otherwise never calls back.</summary>
    public static void QueryGeography(string? country, Action<ResponseData?>? callback)
    {
        if (country == UnitedStates && !Prefs.Has(NeedShowKey) && IsConnect)
            RequestGeography(callback);
    }

    /// <summary>Calls back exactly once, with null after any failure.</summary>
    public static void RequestGeography(Action<ResponseData?>? callback) =>
        GeographyRequest.Send(response =>
        {
            if (response?.data is { } answer)
                NeedShowByNetwork = answer.needPrivacyAgreement;
            callback?.Invoke(response);
        });
}
