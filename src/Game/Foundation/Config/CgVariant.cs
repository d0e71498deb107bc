namespace Game.Foundation.Config;

/// <summary>Names of the variants that some tables have beside the default one.</summary>
public static class CgVariant
{
    public const string Extend = "Extend";
    public const string NewYear = "NewYear";
    public const string Crop = "Crop";
    public const string Valentine = "Valentine";
    public const string Activity = "Activity";
    public const string BlankModeEnable = "BlankModeEnable";
    public const string BlankModeNormal = "BlankModeNormal";
    public const string AhaPlus = "AhaPlus";
}
