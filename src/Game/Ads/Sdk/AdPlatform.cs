/*
 * Turns the network names found in ad data into shared instances. The static fields create the
 * instances, byName then collects them by reflection, and FromName looks them up without regard to
 * case. A new network needs only another public static field above byName.
 */
using System.Collections.Frozen;

namespace Game.Ads.Sdk;

/// <summary>An ad network. There is exactly one instance for each name.</summary>
public sealed record AdPlatform
{
    public static readonly AdPlatform ADMOB = new("admob");
    public static readonly AdPlatform ADMOBMEDIATION = new("admobmediation");
    public static readonly AdPlatform FACEBOOK = new("facebook");
    public static readonly AdPlatform ENGINE = new("engineads");
    public static readonly AdPlatform APPLOVIN = new("applovin");
    public static readonly AdPlatform APPLOVINMAX = new("max");
    public static readonly AdPlatform VUNGLE = new("vungle");
    public static readonly AdPlatform ADCOLONY = new("adcolony");
    public static readonly AdPlatform CHARTBOOST = new("chartboost");
    public static readonly AdPlatform IRONSOURCE = new("ironsource");
    public static readonly AdPlatform GDTAD = new("gdtad");
    public static readonly AdPlatform BUAD = new("buad");
    public static readonly AdPlatform PANGLE = new("pangle");
    public static readonly AdPlatform MOPUB = new("mopub");
    public static readonly AdPlatform SMAATO = new("smaato");
    public static readonly AdPlatform CRITEO = new("criteo");
    public static readonly AdPlatform FYBER = new("fyber");
    public static readonly AdPlatform BIDDERDESK = new("bidderdesk");
    public static readonly AdPlatform INMOBI = new("inmobi");
    public static readonly AdPlatform AMAZON = new("amazon");
    public static readonly AdPlatform MINTEGRAL = new("mintegral");
    public static readonly AdPlatform TAPJOY = new("tapjoy");
    public static readonly AdPlatform YANDEX = new("yandex");
    public static readonly AdPlatform SIGMOB = new("sigmob");
    public static readonly AdPlatform KUAISHOU = new("kuaishou");
    public static readonly AdPlatform PUBMATIC = new("pubmatic");
    public static readonly AdPlatform HARVOLT = new("harvolt");
    public static readonly AdPlatform BIDMACHINE = new("bidmachine");
    public static readonly AdPlatform OPPO = new("oppo");
    public static readonly AdPlatform MAIO = new("maio");
    public static readonly AdPlatform TOPON = new("topon");
    public static readonly AdPlatform NEND = new("nend");
    public static readonly AdPlatform ABUAD = new("abuad");
    public static readonly AdPlatform APS = new("aps");
    public static readonly AdPlatform MYTARGET = new("mytarget");
    /// <summary>
    /// Also the fallback of FromName, so callers get an instance even for a network that is not
    /// listed.
    /// </summary>
    public static readonly AdPlatform UNKNOWN = new("unknown");

    /// <summary>
    /// Must stay below the instances: static fields are initialised in textual order, and one
    /// declared further down would still be null here. GetFields returns public fields only, which
    /// leaves this private one out. Any other public field would have to be an AdPlatform too, or
    /// the cast would fail, and names must differ by more than case.
    /// </summary>
    static readonly FrozenDictionary<string, AdPlatform> byName = typeof(AdPlatform)
        .GetFields()
        .Select(static field => (AdPlatform)field.GetValue(null)!)
        .ToFrozenDictionary(static platform => platform.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Private, so that other code cannot create a platform that byName lacks.
    /// </summary>
    AdPlatform(string name) => Name = name;

    public string Name { get; }

    /// <summary>
    /// "Max" and "max" both give APPLOVINMAX, while null and unlisted names give UNKNOWN.
    /// </summary>
    public static AdPlatform FromName(string? name) => byName.GetValueOrDefault(name ?? "", UNKNOWN);

    /// <summary>
    /// Replaces the text a record generates, so that formatting a platform yields the bare name.
    /// </summary>
    public override string ToString() => Name;
}
