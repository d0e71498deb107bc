/*
 * Plays a short scene in which a fragment springs up among sparkles and then flies to a given
 * point. FirstFragmentLogic runs it as one coroutine: PlayEffect shows a temporary effect, the
 * real Fragment image takes its place and flies, and then the event goes out and the UI closes
 * itself.
 */
namespace Game.Progression.Jigsaw;

/// <summary>The first fragment appears in a sparkle and flies to where fragments are kept.</summary>
public sealed class FirstFragmentUI : Box
{
    /// <summary>
    /// Stays hidden at 2.5 times its size until the effect is gone, then shrinks to 1 as it flies.
    /// </summary>
    public readonly Image Fragment = new(Sprites.Fragment)
    {
        Size = Sprites.Fragment.Size,
        Scale = new(2.5f),
        Active = false,
    };

    public FirstFragmentUI()
        : base(Theme.Scrim)
    {
        Anchor = Anchor.Fill;
        Add(new Motion("in", static n => n.FadeTo(1, .18f, from: 0)));
        Add(Fragment);
    }

    /// <summary>Starts the fragment's entrance. The caller destroys it.</summary>
    public Node PlayEffect()
    {
        var sparkles = new Particles(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles)
        {
            Rate = 40,
            Scale = new(2),
        };
        var effect = Add(
            new Node
            {
                new PulsingGlow(size: 280),
                sparkles,
                new Image(Sprites.Fragment) { Size = Fragment.Size },
            }
        );
        // The effect's image has the Fragment's size and grows to its scale within .4 seconds, so
        // it matches the Fragment well before Fly swaps them at .9 seconds.
        effect.ScaleTo(Fragment.Scale, .4f, Ease.OutBack, from: Vector2.Zero);
        return effect;
    }
}

/// <summary>Opened with the point on the canvas that the fragment flies to.</summary>
public sealed class FirstFragmentLogic : BaseUI<FirstFragmentUI>
{
    /// <summary>
    /// The argument is a canvas point, while the Fragment moves in this UI's own space. Without an
    /// argument the canvas point (0, 0) is used.
    /// </summary>
    protected override void OnShow(bool reshow) => Run(Fly(UI.ToLocal(Arg as Vector2? ?? default)));

    IEnumerator<Wait> Fly(Vector2 target)
    {
        var effect = UI.PlayEffect();
        AudioPlayer.PlayAudio(GameAudioType.AudioBoxOpen);
        yield return Wait.Seconds(.9f);
        effect.Destroy();
        UI.Fragment.Active = true;
        UI.ColorTo(UI.Color.WithAlpha(0), 1);
        UI.Fragment.ScaleTo(1, 1);
        // Only the move is waited for; the scrim's fade and the shrinking run beside it and last
        // the same second.
        yield return UI.Fragment.MoveTo(target, 1);
        EventBus.Call(EventDef.NewFragmentBag, true);
        UIManager.Instance.Close(UIType.FirstFragmentUI);
    }
}
