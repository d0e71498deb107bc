using Game.Modes;
using Game.Tutorials;

namespace Game.Props.Effects;

/// <summary>The layer above the play pages that shows combos, record banners and score pop-ups.</summary>
public sealed class CoolAttractiveEffect : Node
{
    readonly FlowerComboEffect flowers = new() { Position = new(0, 84) };
    readonly RecordBanner record = new();
    readonly PageText score = new("", Theme.HeadlineFont) { Scale = default };

    public CoolAttractiveEffect()
    {
        Anchor = Anchor.Fill;
        Touchable = false;
        this.With(flowers, record, score);
    }

    /// <summary>True during the banner of a new record and the board effect that follows it.</summary>
    public bool IsPlayingBreakRecord { get; private set; }

    protected override void OnDisable() => IsPlayingBreakRecord = false;

    public void PlayEffect(CoolEffectType type)
    {
        switch (type)
        {
            case CoolEffectType.None:
                break;
            case CoolEffectType.Amazing:
                flowers.Play(TextString.ui_guide_amazing, 5);
                break;
            case <= CoolEffectType.Combo8:
                var lines = type - CoolEffectType.Combo3 + 3;
                flowers.Play($"×{lines}", lines);
                break;
            case CoolEffectType.BreakRecord:
                IsPlayingBreakRecord = true;
                record.Play(type, CurScore).Then(OnPlayBreakRecordFinish);
                break;
            default:
                record.Play(type, CurScore);
                break;
        }
    }

    static int CurScore => GameMode.Instance.GetCurrentGameController()?.GetGameDataHandler()?.CurScore ?? 0;

    void OnPlayBreakRecordFinish()
    {
        if (GameMode.Instance.GetCurrentGameController()?.GetBoardPanel() is { } board)
            board.PlayPostRecordEffect(() => IsPlayingBreakRecord = false);
        else
            IsPlayingBreakRecord = false;
    }

    /// <summary>Pops up the points of a move if they are 10 or more.</summary>
    public void PlayScoreEffect(int num)
    {
        if (num < 10 || GameTutorial.IsPlayingTutorial)
            return;
        score.Value = $"+{num}";
        score.Alpha = 1;
        new Sequence(score)
            .Append(score.ScaleTo(1, .5f, Ease.OutBack, from: 0))
            .AppendDelay(1)
            .Append(score.FadeTo(0, .5f))
            .Join(score.ScaleTo(0, .5f, Ease.InBack));
    }
}
