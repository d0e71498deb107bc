using Game.Progression.Today;
using Game.Tutorials;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Trophies;

/// <summary>
/// Replaces the day's trophy with the next one. A trophy that the player has never had is presented in a dialog first.
/// Subclasses supply the two animations.
/// </summary>
public abstract class TrophyEffect : Node
{
    protected readonly Image OldTrophy = Picture();
    protected readonly Image NewTrophy = Picture();
    protected readonly Image BigTrophy = Picture();

    Action? onEnd;
    Tween? animation;
    bool playing;

    protected TrophyEffect()
    {
        Anchor = Anchor.Fill;
        this.With(OldTrophy, NewTrophy, BigTrophy);
    }

    /// <summary>Plays for a trophy that the player has had on an earlier day.</summary>
    protected abstract Tween PlayUpdate();

    /// <summary>Plays after the dialog of a new trophy.</summary>
    protected abstract Tween PlayUnlock();

    static Image Picture() =>
        new(null)
        {
            Anchor = Anchor.Fill,
            BlocksPointer = false,
            Active = false,
        };

    /// <summary>While the effect plays, this only adds <paramref name="onEnd"/> to those that it will call.</summary>
    public void PlayTrophyEffect(int curStep, bool isNewTrophy, Action? onEnd)
    {
        this.onEnd += onEnd;
        if (playing)
            return;
        playing = true;
        SetImageState(curStep);
        if (!isNewTrophy)
            AudioPlayer.PlayAudio(GameAudioType.AudioTrophy);
        Run(Play(curStep, isNewTrophy));
    }

    public void Apply() => DisApply();

    /// <summary>Stops the effect without calling anybody back.</summary>
    public void DisApply()
    {
        onEnd = null;
        StopRoutines();
        EndPlay();
    }

    // Switching the node off ends the routine, and the callers would wait for ever.
    protected override void OnDisable() => EndPlay();

    void SetImageState(int step)
    {
        var today = TodayScoreManager.Instance;
        OldTrophy.Sprite = today.GetTrophyImage(step > 0 ? step - 1 : step);
        NewTrophy.Sprite = BigTrophy.Sprite = today.GetTrophyImage(step);
        OldTrophy.Active = true;
    }

    IEnumerator<Wait> Play(int step, bool isNewTrophy)
    {
        if (isNewTrophy)
        {
            // The points of a guided move count too, and the dialog would hide the guide's next step.
            while (GuideManager.Instance.IsTutorialRunning)
                yield return Wait.Frame;
            var ui = UIManager.Instance;
            var args = new TrophyUIArgs(step, null);
            ui.Show(UIType.Trophy, args, UISourceType.MainScr, UIActiveType.Auto, GameAudioType.AudioDlgShow);
            yield return Wait.Until(() => !ui.IsUIOpened(UIType.Trophy));
        }
        if (step != TrophyLevelMax)
            yield return animation = isNewTrophy ? PlayUnlock() : PlayUpdate();
        EndPlay();
    }

    void EndPlay()
    {
        animation?.Kill();
        animation = null;
        ResetAnimationState();
        playing = false;
        var ended = onEnd;
        onEnd = null;
        ended?.Invoke();
    }

    protected virtual void ResetAnimationState()
    {
        foreach (var image in (ReadOnlySpan<Image>)[OldTrophy, NewTrophy, BigTrophy])
        {
            image.Active = false;
            image.Position = default;
            image.Scale = Vector2.One;
            image.Rotation = 0;
            image.Alpha = 1;
        }
    }
}
