using Game.Records;

namespace Game.Progression.Keys;

/// <summary>Counts the exchanges of one day, in a preference of that day.</summary>
public sealed class KeyExchangeData
{
    public const string KeyExchange = "key-exchange";

    int times;

    public KeyExchangeData(DateTime day)
    {
        OADate = day.GetOADate();
        times = PrefsTool.GetCount(KeyOf(OADate));
        App.Current.Prefs.Delete(KeyOf(OADate - 1));
    }

    public int OADate { get; }

    public int GetExchangeTimes() => times;

    public void UseChance() => PrefsTool.SetKey(KeyOf(OADate), ++times);

    static string KeyOf(int oaDate) => $"{KeyExchange}_{oaDate}";
}
