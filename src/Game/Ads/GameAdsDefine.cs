/*
 * Shared constants for the ad code: banner margins, configuration paths, and the strings that
 * identify ads. A request to the SDK pairs a placement, the unit to load and show, with a
 * position, the occasion for it. The same placement serves many positions, so loading and
 * listeners go by placement, while counters go by position.
 */
namespace Game.Ads;

public static class GameAdsDefine
{
    /// <summary>
    /// BottomBanner subtracts this from the placeholder's height on screen, then subtracts the
    /// banner's own height to get the offset. At 320 dots per inch and one pixel per canvas unit, a
    /// dp is 2 pixels, so this is 60 pixels.
    /// </summary>
    public const int BannerSafeHeightDp = 30;
    /// <summary>
    /// Added above the banner's top to get the height that controls must clear; 10 pixels under the
    /// same conditions.
    /// </summary>
    public const int BannerSafeInteractiveDp = 5;
    public const float PuzzleInterAdCD = 30;
    public const string Platform = "Android";
    public const string AppStoreUrl = "";
    public const string AppStoreId = "";
    public const string InterstitialIntervalKey = "inter_ad_show";
    public const string ANDROID_CONFIG_RELEASE = "Config/android_ad_config_release";
    public const string ANDROID_CONFIG_DEBUG = "Config/android_ad_config_debug";
    public const string IOS_CONFIG_RELEASE = "Config/ios_ad_config_release";
    public const string IOS_CONFIG_DEBUG = "Config/ios_ad_config_debug";
    /// <summary>
    /// Code that reads ConfigRelease and ConfigDebug gets the Android pair. Both aliases must point
    /// to the same platform's paths.
    /// </summary>
    public const string ConfigRelease = ANDROID_CONFIG_RELEASE;
    public const string ConfigDebug = ANDROID_CONFIG_DEBUG;

    /// <summary>The ad units. Each holds at most one loaded ad.</summary>
    public static class PlacementId
    {
        public const string MainPageBanner = "mainPage_banner";
        public const string MainPageInterstitial = "mainPage_interstitial";
        /// <summary>
        /// GameAdManager's checks for revival, floating window, bomb and pointer videos all ask
        /// about this one placement, so they share its answer.
        /// </summary>
        public const string RotateVideo = "freeRotateVideo";
        public const string HighPriceVideo = "valued_freeRotate";
        public const string HighPriceInter = "valued_interstitial";
        public const string ClassicInterstitial = "classic_interstitial";
    }

    /// <summary>The reasons for showing an ad, as the SDK and analytics are told them.</summary>
    public static class Position
    {
        /// <summary>
        /// This has the same text as the placement of that name, as does ClassicInterstitial below,
        /// but the SDK takes them as separate arguments.
        /// </summary>
        public const string MainPageBanner = "mainPage_banner";
        public const string RevivalRv = "revival";
        public const string ItemShopRv = "item_shop_rv";
        public const string PuzzleTips = "puzzle_tips_rv";
        public const string PuzzleTipsDialog = "puzzle_tips_dlg_rv";
        public const string ItemShopX3Rv = "item_shop_rvx3";
        public const string PuzzleBonusRv = "puzzle_bonus_rv";
        public const string PuzzleBonusRv1 = "puzzle_bonus_rv1";
        public const string PuzzleBonusRv2 = "puzzle_bonus_rv2";
        public const string ItemShopCleanCdRv = "item_shop_cleancd_rv";
        public const string ResultRotateRv = "scr_ending_rv";
        public const string BombBlockRv = "bomb_block_rv";
        public const string DcStartRv = "dc_start_rv";
        public const string PointerRv = "pointer_choice_rv";
        public const string FloatWindowRv = "award_rotate_rv";
        public const string MagnetRv = "magnet_rv";
        public const string MagnetRvDialog = "magnet_dlg_rv";
        public const string StarPotRv = "star_pot_rv";
        public const string TurntableRv2 = "turntable2_rv";
        public const string TurntableRv3 = "turntable3_rv";
        public const string TurntableRv4 = "turntable4_rv";
        /// <summary>
        /// Interstitial positions become part of the saved counter keys: this one is counted as
        /// "inter_ending". Changing a string therefore starts its count again from zero and leaves
        /// the old key in the file.
        /// </summary>
        public const string EndGameInter = "ending";
        public const string StartGameInter = "start_game_inter";
        public const string StartDcGameInter = "start_dc_game_inter";
        public const string BackHomepageInter = "back_homepage_inter";
        public const string StartPuzzleInter = "start_puzzle_inter";
        public const string BackToGameInter = "back_game_inter";
        public const string ClassicInterstitial = "classic_interstitial";
        public const string OrrivaneStartInter = "start_event_inter";
        public const string OrrivaneEndInter = "ending_event_inter";
        public const string KeepOnInter = "keep_on_inter";
        public const string TrophyGetInter = "trophy_get_inter";
        public const string RoundEndInter = "round_end_inter";
    }
}
