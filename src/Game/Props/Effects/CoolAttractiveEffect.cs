using Game.Modes;
using Game.Modes.Boards;
using Game.Modes.Hud;
using Game.Tutorials;

namespace Game.Props.Effects;

/// <summary>The layer above the play pages that shows combos, record banners and score pop-ups.</summary>
public sealed class CoolAttractiveEffect : Node, IBoardEffectComponent
{
    /// <summary>The points of a combo pop up below its caption.</summary>
    static readonly Vector2 comboScorePosition = new(0, -120);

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

    /// <summary>Called once, when the effects of the next new record are over.</summary>
    public Action? playBreakRecordFinishCallBack { get; set; }

    protected override void OnDisable() => IsPlayingBreakRecord = false;

    public void PlayEffect(CoolEffectType type)
    {
        switch (type)
        {
            case CoolEffectType.Amazing:
                flowers.Play(TextString.ui_guide_amazing, 5);
                break;
            case <= CoolEffectType.Combo8:
                flowers.PlayEffect(type);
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

    public void OnPlayBreakRecordFinish()
    {
        if (GameMode.Instance.GetCurrentGameController()?.GetBoardPanel() is { } board)
            board.PlayPostRecordEffect(EndBreakRecord);
        else
            EndBreakRecord();
    }

    void EndBreakRecord()
    {
        playBreakRecordFinishCallBack?.Invoke();
        playBreakRecordFinishCallBack = null;
        IsPlayingBreakRecord = false;
    }

    /// <summary>Pops up the points of a move if they are 10 or more.</summary>
    public void PlayScoreEffect(int num)
    {
        if (num < 10 || GameTutorial.IsPlayingTutorial)
            return;
        var isCombo = num > 30 && BlockBoardUI.LastClearCount >= 3;
        score.Position = isCombo ? comboScorePosition : BoardPanel.ClearScorePos;
        score.Value = $"+{num}";
        score.Alpha = 1;
        new Sequence(score)
            .Append(score.ScaleTo(1, .5f, Ease.OutBack, from: 0))
            .AppendDelay(1)
            .Append(score.FadeTo(0, .5f))
            .Join(score.ScaleTo(0, .5f, Ease.InBack));
    }
}
