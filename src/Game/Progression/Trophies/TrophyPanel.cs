namespace Game.Progression.Trophies;

/// <summary>The trophy of the day at the end of the score bar.</summary>
public sealed class TrophyPanel : Node
{
    readonly Image trophy = new(null) { Anchor = Anchor.Fill, BlocksPointer = false };
    readonly TrophyUpdateEffectTween upgrade = new();
    readonly Image fallingKey = new(Sprites.Key)
    {
        Size = new(80),
        BlocksPointer = false,
        Active = false,
    };

    public TrophyPanel() => this.With(trophy, upgrade, fallingKey.With(new Layer { Order = 10 }));

    /// <summary>True while the trophy animates to the next step.</summary>
    public bool IsTrophyPlaying { get; private set; }

    /// <summary>Where the key of a trophy's gift lands.</summary>
    public Node? KeyFallTarget { get; set; }

    public void Init(bool active) => Active = active;

    public void Apply(Sprite? sprite)
    {
        upgrade.Apply();
        ShowTrophy();
        SetSprite(sprite);
    }

    public void SetSprite(Sprite? sprite) => trophy.Sprite = sprite;

    public void DisApply() => upgrade.DisApply();

    public void PlayTrophyEffect(int curStep, bool isNewTrophy, Action? onEnd)
    {
        IsTrophyPlaying = true;
        trophy.Active = false;
        var finish = ShowTrophy + onEnd;
        if (upgrade.ActiveInTree)
            upgrade.PlayTrophyEffect(curStep, isNewTrophy, finish);
        else
            finish();
    }

    void ShowTrophy()
    {
        IsTrophyPlaying = false;
        trophy.Active = true;
    }

    /// <summary>
    /// Lets a key jump out of the trophy. Further calls are ignored until <see cref="OnTrophyGiftAnimFinished"/>.
    /// </summary>
    public void PlayTrophyGiftEffect(Action callBack)
    {
        if (fallingKey.Active)
            return;
        AudioPlayer.PlayAudio(GameAudioType.AudioKeyAdd);
        fallingKey.Active = true;
        fallingKey.Position = default;
        fallingKey.JumpTo((KeyFallTarget ?? this).WorldCenter, 240, .9f, Ease.InQuad, world: true).Then(callBack);
    }

    public void OnTrophyGiftAnimFinished()
    {
        App.Tweens.Kill(fallingKey);
        fallingKey.Active = false;
    }
}
