/*
 * Opens the prize wheel and the jigsaw screens as samples in the running game, and has no pages of
 * its own. The wheel samples other than the first all run ChangeWheel and differ only in how many
 * seconds pass before the picture, so they show successive moments of one sequence. The jigsaw
 * samples bring their data from JigsawHandler.
 */
using Game.Progression.Jigsaw;
using Game.Progression.RewardAnims;
using Game.Progression.Wheel;

namespace Dev.Gallery.Rewards;

/// <summary>The prize wheel and the jigsaw collection, which switches keep out of the game.</summary>
sealed class WheelSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [];

    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.DailyRewardPopup) { Name = "wheel", Seconds = 1.65f },
            AfterFreePrize("wheel-prize", seconds: 1),
            AfterFreePrize("wheel-coins", seconds: 2.8f),
            AfterFreePrize("wheel-notice", seconds: 5.5f),
            AfterFreePrize("wheel-video", seconds: 8),
            new(UIType.Gallery, static () => Picture(3)) { Name = "jigsaw-gallery" },
            new(UIType.FirstFragmentUI) { Name = "jigsaw-first-fragment", Seconds = .7f },
            new(UIType.FirstFragmentUI, OpenJigsawPage) { Name = "jigsaw-page", Seconds = 2.5f },
        ];

    static ScreenSample AfterFreePrize(string name, float seconds) =>
        new(UIType.DailyRewardPopup, ChangeWheel) { Name = name, Seconds = seconds };

    /// <summary>Plays the change of wheels by itself, because the gallery has no videos to offer.</summary>
    static object ChangeWheel()
    {
        // The prize is received before the popup is shown, and the popup is shown here because its
        // view is needed for the animation. ScreenSample.Open shows the same type once more when
        // this returns.
        DailyRewardHandler.Instance.ReceivePrizeByIndex(0, isVideoReward: false, rvSpinCount: 0);
        UIManager.Instance.Show(UIType.DailyRewardPopup);
        var view = (DailyRewardPopupUI)UIManager.Instance.GetBaseUI(UIType.DailyRewardPopup)!.Node;
        view.spinBtn.Active = false;
        var chain = new BaseAnimManager();
        chain.AppendAnimToSequence(view.Get<ChangePrizeWheelAnim>()!);
        // The video button appears only after the whole sequence has ended, so pictures taken
        // earlier show neither button.
        chain.SetSequenceCompleteCallback(() => view.videoBtn.Active = true);
        chain.PlayAnimSequence();
        return new BaseUiArg();
    }

    /// <summary>
    /// An unknown id falls back to an empty argument instead of failing.
    /// </summary>
    static object Picture(int id) => JigsawHandler.GetJigsawConfigById(id, out var config) ? config : new BaseUiArg();

    static object OpenJigsawPage()
    {
        // The 24 fragments are unlocked before the current picture is read, so the id that is
        // stored is the one valid after them.
        for (var i = 0; i < 24; i++)
            JigsawHandler.OnNewFragmentUnlock();
        JigsawManager.Instance.SetLastViewId(JigsawManager.Instance.GetCurrentPicId());
        // Puts the jigsaw page on the home page and returns the centre of its picture, which
        // becomes the argument of the first-fragment screen. This needs the home page to be open.
        return UIManager.Instance.GetBaseUI(UIType.HomePage)!.Node.Add(new JigsawUI()).Picture.WorldCenter;
    }
}
