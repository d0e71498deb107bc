/*
 * Drives one ad placement through the SDK and shows what comes back. Init has to follow
 * construction, since the buttons use Placement, which is empty until then. It registers an
 * ADListener, whose events raise a counter and pass the listener to OnBannerUpdate, which writes
 * all five counts anew. Loading and showing also ask again whether the placement is valid.
 */
using Game.Ads;
using Game.Ads.Sdk;
using Game.Debugging.Widgets;

namespace Game.Debugging.Panels;

/// <summary>One placement in the <see cref="AdTestTool"/>.</summary>
public sealed class AdTestElement : Column
{
    /// <summary>Counts the events of a placement.</summary>
    public sealed class ADListener(Action onShow, Action onLoad, Action<ADListener> onUpdate) : IADListener
    {
        public int onShowCount;
        public int onLoadCount;
        public int onClickCount;
        public int onCloseCount;
        public int onRewardVideoCount;

        public override void OnADLoaded(string platform)
        {
            // Validity is asked for before the count is raised, because a finished load may have
            // changed it; OnADShow does the same.
            onLoad();
            Count(ref onLoadCount);
        }

        /// <summary>
        /// Failures leave the counts and the texts as they are.
        /// </summary>
        public override void OnError(string platform, AdError adError) { }

        public override void OnADShow(string platform)
        {
            onShow();
            Count(ref onShowCount);
        }

        public override void OnADClick(string platform) => Count(ref onClickCount);

        public override void OnADClose(string platform) => Count(ref onCloseCount);

        public override void OnRewardedVideoCompleted(string platform) => Count(ref onRewardVideoCount);

        /// <summary>
        /// Takes the field by reference, so one method can raise any of the counters and then
        /// report the whole listener.
        /// </summary>
        void Count(ref int counter)
        {
            counter++;
            onUpdate(this);
        }
    }

    readonly ConsoleText platformText = ConsoleText.Heading("");
    readonly ConsoleText validText = new();
    readonly ConsoleText countsText = new();

    public AdTestElement()
        : base(ConsoleTheme.Gap) =>
        this.With(
            platformText,
            validText,
            countsText,
            TestPanel.Buttons(("Load", Load), ("Show", Show), ("Show banner", ShowBanner), ("Hide banner", HideBanner))
        );

    public string Placement { get; private set; } = "";

    static OskaroAd Sdk => OskaroAd.Get();

    /// <summary>A placement has one listener, so the game no longer hears of this one's ads.</summary>
    public void Init(string platform, string placement)
    {
        Placement = placement;
        platformText.Value = platform;
        AskIfValid();
        var listener = new ADListener(onShow: AskIfValid, onLoad: AskIfValid, onUpdate: OnBannerUpdate);
        Sdk.SetADListener(placement, listener);
        // Shows the zero counts at once, without waiting for a first event.
        OnBannerUpdate(listener);
    }

    public void Load() => Sdk.Load(Placement);

    public void Show() => Sdk.Show(Placement, Placement, GameAdManager.Instance.AdShowID);

    public void ShowBanner() =>
        Sdk.ShowBannerAD(Placement, Placement, BannerPosition.BOTTOM, offset: 0, relativeSafeArea: false);

    public void HideBanner() => Sdk.HideBanner(Placement);

    /// <summary>
    /// The text changes only when the SDK calls back, so until then it keeps the previous answer.
    /// </summary>
    void AskIfValid() => Sdk.IsValid(Placement, Placement, valid => validText.Value = valid ? "Valid" : "Not valid");

    /// <summary>
    /// Runs for events of all placements, not only banners.
    /// </summary>
    void OnBannerUpdate(ADListener counts) =>
        countsText.Value =
            $"Shown {counts.onShowCount}, clicked {counts.onClickCount}, loaded {counts.onLoadCount}, "
            + $"closed {counts.onCloseCount}, rewarded {counts.onRewardVideoCount}";
}
