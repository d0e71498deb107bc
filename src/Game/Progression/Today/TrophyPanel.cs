/*
 * Shows the day's trophy and pops it up when a new step is reached. Apply sets a picture at rest
 * and ends a running pop, while PlayTrophyEffect swaps the picture, animates it and then calls
 * back.
 */
namespace Game.Progression.Today;

/// <summary>The trophy of the day at the end of the score bar.</summary>
[Unbuilt]
public sealed class TrophyPanel : Node
{
    readonly Image trophy = new(null) { Anchor = Anchor.Fill, BlocksPointer = false };

    public TrophyPanel() => Add(trophy);

    /// <summary>True while the trophy animates to the next step.</summary>
    public bool IsTrophyPlaying { get; private set; }

    public void Init(bool active) => Active = active;

    public void Apply(Sprite? sprite)
    {
        // The pop grows from 0, so stopping it midway could leave the trophy too small; hence the
        // scale is reset too.
        App.Tweens.Kill(trophy);
        IsTrophyPlaying = false;
        trophy.Scale = Vector2.One;
        trophy.Sprite = sprite;
    }

    public void SetSprite(Sprite? sprite) => trophy.Sprite = sprite;

    public void DisApply() => Apply(trophy.Sprite);

    public void PlayTrophyEffect(int curStep, bool isNewTrophy, Action? onEnd)
    {
        IsTrophyPlaying = true;
        AudioPlayer.PlayAudio(GameAudioType.AudioTrophy);
        SetSprite(TodayScoreManager.Instance.GetTrophyImage(curStep));
        trophy
            .ScaleTo(1, .5f, Ease.OutBack, from: 0)
            .Then(() =>
            {
                // Cleared before the callback, which therefore finds the panel idle.
                IsTrophyPlaying = false;
                onEnd?.Invoke();
            });
    }

    public void PlayTrophyGiftEffect(Action callBack) => callBack();

    public void OnTrophyGiftAnimFinished() { }
}
