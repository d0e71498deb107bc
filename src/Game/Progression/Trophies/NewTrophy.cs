/*
 * Presents a won trophy in a dialog. TrophyLogic passes the step from its TrophyUIArgs to
 * NewTrophyUI.Show, which chooses the texts, places the cups and starts rays, petals and sound.
 * The continue button dismisses the dialog, and OnClose then tells the caller through OnEnd. Step
 * -1 stands for the full set and changes both the texts and the number of cups.
 */
using Game.Analytics.Senders;
using Game.Progression.Today;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Trophies;

/// <param name="OnEnd">Called once, however the dialog is closed.</param>
public sealed record TrophyUIArgs(int Step, Action? OnEnd);

public sealed record TrophyRoomUIArgs(int year);

/// <summary>Presents a trophy that the player has won for the first time, or the whole set.</summary>
public sealed class NewTrophyUI : Dialog
{
    public readonly UIButton Continue = new("", ButtonStyle.Primary) { Grows = true };
    public readonly Label Subtitle = new("");

    readonly Box stage = new(Theme.Lake, 52) { Size = new(744, 440), Gradient = DayItemUI.TrophyBackground };
    readonly Image rays = new(Sprites.Rays) { Size = new(760), BlocksPointer = false };
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals);

    public NewTrophyUI()
        : base(TextString.reward_ti_1)
    {
        AddRows(stage.With(new Mask(52), rays), Subtitle, new ButtonRow(Continue));
        Add(petals);
    }

    public void Show(int step)
    {
        var allCups = step == TrophyLevelMax;
        Subtitle.Value = allCups ? TextString.reward_done : TextString.reward_ti_2;
        Continue.Caption = allCups ? TextString.continue_ : TextString.next_level;
        if (allCups)
            AddLesserCups();
        // For the full set the step is -1, which GetTrophyImage turns into the picture of the last
        // cup.
        AddCup(step, Vector2.Zero, scale: 1.9f);
        rays.RotateTo(-360, 60, Ease.Linear, from: 0).Loop(-1);
        petals.Burst(24, new Rect(new(-360, 200), new(720, 160)));
        AudioPlayer.PlayAudio(GameAudioType.AudioTrophy);
    }

    /// <summary>Places the earlier cups on both sides of the last one, the smaller ones further out.</summary>
    void AddLesserCups()
    {
        // The steps are fixed at 1 to 4, and together with the large cup in the middle five are
        // shown. The outer pair is at .8 and the inner pair at full size.
        AddCup(1, new(-300, -96), scale: .8f);
        AddCup(2, new(300, -96), scale: .8f);
        AddCup(3, new(-190, -78), scale: 1);
        AddCup(4, new(190, -78), scale: 1);
    }

    void AddCup(int step, Vector2 position, float scale)
    {
        // The wanted scale goes into Size, which leaves the node's own scale free for the pop from
        // .3 to 1. Cups of different sizes can thus share one animation.
        var cup = new Image(TodayScoreManager.Instance.GetTrophyImage(step))
        {
            Position = position,
            Size = Sprites.Trophy0.Size * scale,
            BlocksPointer = false,
        };
        stage.Add(cup).ScaleTo(1, .45f, Ease.OutBack, from: .3f);
    }
}

public sealed class TrophyLogic : DialogLogic<NewTrophyUI>
{
    protected override void OnCreate() => UI.Continue.actionClick = Dismiss;

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // Without fitting arguments the step falls back to 0, the empty stand.
        UI.Show((Arg as TrophyUIArgs)?.Step ?? 0);
        AnalyticsCommon.SendDlgShow("reward_dlg", ActiveType, Source);
    }

    /// <summary>
    /// Notifies from OnClose rather than from the button, so other ways of closing reach the caller
    /// too. OnEnd may be null, as TrophyEffect passes it and waits for the dialog to close instead.
    /// </summary>
    protected override void OnClose() => (Arg as TrophyUIArgs)?.OnEnd?.Invoke();
}
