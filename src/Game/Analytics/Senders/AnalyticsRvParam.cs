/*
 * Carries plain data about an ad offer, with no logic of its own. The base class holds the ad's
 * four string fields, each null until a caller sets it, and each sealed subclass adds the enums
 * that identify its button, dialog or screen.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

/// <summary>The ad that a button, dialog or screen offers.</summary>
public abstract class AnalyticsRvParam
{
    public const string PlacementReward = "reward";
    public const string PlacementInter = "interstitial";

    public string? adShowId;
    public string? positionId;
    public string? placementId;
    public string? placementType;
}

public sealed class AnalyticsRvBtnParam : AnalyticsRvParam
{
    public BtnClick.BtnNameEnum btnName;
    public BtnClick.SourceEnum source;
}

public sealed class AnalyticsRvDlgParam : AnalyticsRvParam
{
    public DlgShow.DlgNameEnum name;
    public UIActiveType activeType;
    public UISourceType sourceType;
}

public sealed class AnalyticsRvScrParam : AnalyticsRvParam
{
    public ScrShow.ScrNameEnum name;
    public UISourceType sourceType;
}
