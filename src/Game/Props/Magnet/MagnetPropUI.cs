using Game.Ads;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Foundation.Commands;
using Game.Foundation.States;
using Game.Modes;
using Game.Modes.ScoreGame;
using Game.Records;
using Game.Tutorials;
using static Game.Props.Magnet.EMagnetBtnState;

namespace Game.Props.Magnet;

/// <summary>
/// The magnet button below the board: it spends a magnet, cools down, offers a video for the next one and lights up when
/// the game is about to be lost. It is hidden until the magnet is unlocked and its guide was shown.
/// </summary>
public sealed class MagnetPropUI : Node
{
    const float CoolDownSeconds = 600;
    const string FirstDangerTipKey = "IS_FIRST_RISK_TIP";

    /// <summary>The game is in danger when this many pieces fit nowhere.</summary>
    const int DangerPieceCount = 2;

    public readonly MagnetPropButton View = new();
    readonly FsmMachine<MagnetPropUI, EMagnetBtnState, MagnetButtonCmd> machine;
    AsyncTask<bool>? videoQuery;
    EGameMode mode;
    bool isSetUp;
    bool inTutorial;
    bool hasVideo;

    public MagnetPropUI()
    {
        Size = View.Size;
        Add(View);
        View.Button.actionClick = OnButtonClick;
        machine = new(this);
        machine.AddState(Idle, new MagnetButtonStateIdle());
        machine.AddState(Cd, new MagnetButtonStateCd());
        machine.AddState(Click, new MagnetButtonStateClick());
        machine.AddState(Load, new MagnetButtonStateLoad());
        machine.AddState(Video, new MagnetButtonStateVideo());
    }

    /// <summary>Null before the button is set up.</summary>
    public EMagnetBtnState? State => machine.Current?.Type;

    /// <summary>True while the danger hint is on, with or without its bubble.</summary>
    public bool HintBubbleShowing { get; private set; }
    internal string ScreenName => MagnetVideo.ScreenName(mode);

    static PropManager Props => PropManager.Instance;
    static GameAdManager Ads => GameAdManager.Instance;
    static bool IsAvailable => Props.IsUnLocked(PropType.Magnet) && Props.IsGuided(PropType.Magnet);
    static IGameController? Controller => GameMode.Instance.GetCurrentGameController();

    /// <param name="force">Shows the button although the magnet's guide has not been finished.</param>
    public void Init(EGameMode curMode, bool force)
    {
        Clear();
        mode = curMode;
        hasVideo = false;
        Active = isSetUp = force || IsAvailable;
        if (!isSetUp)
            return;
        Props.SetMagnetCd(CoolDownSeconds);
        Props.AddStateListener(PropType.Magnet, OnPropChanged);
        Ads.AddMagnetRewardVideoDetector();
        Ads.AddVideoStateListener(OnVideoStateUpdate);
        InitState();
        videoQuery = Ads.IsVideoValid(MagnetVideo.Placement, MagnetVideo.OnButton, SetHasVideo);
        UpdateUI();
        TryShowDangerHint();
    }

    public void Clear()
    {
        if (!isSetUp)
            return;
        isSetUp = false;
        Ads.RemoveMagnetRewardVideoDetector();
        Ads.RemoveVideoStateListener(OnVideoStateUpdate);
        Props.RemoveStateListener(PropType.Magnet, OnPropChanged);
        videoQuery?.Cancell();
        StopTutorial();
        machine.Stop();
        CloseDangerHint();
        View.Clear();
    }

    public void InitState()
    {
        if (!isSetUp)
            return;
        if (Props.IsInCd())
            machine.ChangeState(Cd);
        else if (Props.GetPropCount(PropType.Magnet) <= 0)
            machine.ChangeState(hasVideo ? Video : Idle);
        else
            machine.ChangeState(Props.IsCanUse(PropType.Magnet) ? Click : Idle);
    }

    public void Tick() => machine.Tick();

    public void SetBtnClickable(bool clickable) => View.SetBtnClickable(clickable);

    void OnPropChanged(bool state) => UpdateUI();

    void UpdateUI() => machine.DoCommand(new UpdateCmd(hasVideo));

    void OnButtonClick()
    {
        if (inTutorial)
            OnTutorialClick();
        else
            machine.DoCommand(new ClickCmd(View.Clickable && ScoreGameController.IsInPlay, hasVideo));
    }

    /// <summary>Returns false, and keeps the magnet, when it would move nothing.</summary>
    internal bool UseMagnet(string? source)
    {
        var used = Controller?.UseMagnet(source) == true;
        CloseDangerHint();
        if (!used)
            View.ShowRefusal();
        return used;
    }

    void SetHasVideo(bool isReady)
    {
        hasVideo = isReady;
        UpdateUI();
    }

    void OnVideoStateUpdate(string placement, string position, bool isReady)
    {
        if (State != Load)
            SetHasVideo(isReady);
        else if (isReady && placement == MagnetVideo.Placement)
        {
            // Leaving Load stops the spinner, whose time-out would report a failure in the middle of the video.
            hasVideo = true;
            machine.ChangeState(Video);
            if (ScoreGameController.IsInPlay)
                ShowRewardAd();
        }
    }

    internal void LoadFail() => machine.ChangeState(Video);

    internal void ShowRewardAd() => MagnetVideo.Show(MagnetVideo.OnButton, OfferWonMagnet);

    internal void OfferWonMagnet()
    {
        if (!isSetUp)
            return;
        machine.ChangeState(Idle);
        UpdateUI();
    }

    /// <summary>A magnet won through the danger hint is used at once.</summary>
    internal void UseWonMagnet()
    {
        if (isSetUp && UseMagnet("hint_rv"))
        {
            machine.ChangeState(Cd);
            CloseDangerHint();
        }
        else
            OfferWonMagnet();
    }

    public void TryShowDangerHint()
    {
        if (!isSetUp || !IsAvailable)
            return;
        if (IsInDanger())
            machine.DoCommand(new DangerHintCmd());
        else
            CloseDangerHint();
    }

    bool IsInDanger() =>
        !inTutorial
        && GameABTest.IsDangerHint()
        && mode == EGameMode.Tradition
        && Controller is ScoreGameController { IsEnding: false } game
        && game.GetBlockSlotHandler().GetOriginGraySlotCount() >= DangerPieceCount;

    internal void ShowDangerHint()
    {
        if (HintBubbleShowing)
            return;
        HintBubbleShowing = true;
        if (PrefsTool.GetKey(FirstDangerTipKey, 1) == 1)
        {
            View.ShowFirstTip();
            PrefsTool.SetKey(FirstDangerTipKey, 0);
        }
        View.ShowDangerHint();
    }

    public void CloseDangerHint()
    {
        HintBubbleShowing = false;
        View.CloseDangerHint();
    }

    public void CloseHintBubble() => View.CloseHintBubble();

    public void StartTutorial()
    {
        inTutorial = true;
        TutorialUI.Instance.ShowHighLight(this, 2);
        UIManager.Instance.Show(UIType.MagnetTutorial, WorldPosition);
    }

    // The taught use starts no cool-down.
    void OnTutorialClick()
    {
        UseMagnet(source: null);
        AnalyticsBtnClick.MagnetClick(ScreenName, "first");
        Props.FinishedGuide(PropType.Magnet);
        StopTutorial();
        UIManager.Instance.Close(UIType.MagnetTutorial);
        machine.ChangeState(Idle);
    }

    void StopTutorial()
    {
        inTutorial = false;
        TutorialUI.Instance.CancelHighLight(this);
    }
}
