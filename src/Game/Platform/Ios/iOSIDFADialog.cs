namespace Game.Platform.Ios;

/// <summary>Remembers whether iOS was asked for the advertising id.</summary>
public static class iOSIDFADialog
{
    const string Key = "ios_idfa_request_key";

    public static bool HasRequested
    {
        get => App.Current.Prefs.GetInt(Key) != 0;
        set
        {
            if (value != HasRequested)
                App.Current.Prefs.SetInt(Key, value ? 1 : 0);
        }
    }

    /// <summary>Does nothing, because only iOS asks.</summary>
    public static void TryToRequestIDFAAfterPrivacy() { }
}
