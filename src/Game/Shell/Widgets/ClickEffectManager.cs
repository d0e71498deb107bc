/*
 * Plays a short ripple at each press, using a pool of nodes under one container. OnUpdate starts a
 * routine per press, which takes an idle node, places and activates it, waits, then hides it and
 * puts it back. Activation is what restarts the ripple's own tweens, in ClickEffect.OnEnable.
 */
using Game.Shell.Assets;

namespace Game.Shell.Widgets;

/// <summary>Shows a ripple wherever the pointer goes down.</summary>
public sealed class ClickEffectManager : Manager<ClickEffectManager>
{
    public const string EffectPath = "Prefab/Effect/EffectClickUniversal";
    public const int EffectCacheCount = 5;

    const int InFrontOfAll = short.MaxValue;

    readonly Stack<Node> effects = new(EffectCacheCount);
    Node container = null!;

    protected override void OnWake()
    {
        // The template must be registered before the loop below, because Make creates its nodes
        // from this path.
        Templates.Register(EffectPath, static () => new ClickEffect());
        container = App.Root.Add(
            new Node { Name = nameof(ClickEffectManager), Anchor = Anchor.Fill }.With(
                new Layer { Order = InFrontOfAll }
            )
        );
        for (var i = 0; i < EffectCacheCount; i++)
            effects.Push(Make());
    }

    protected override void OnUpdate()
    {
        if (App.Pointer.WentDown)
            Run(Play(App.Pointer.PressedAt));
    }

    Node Make()
    {
        var effect = ResourceManager.Instance.CreateGameObject(EffectPath, container)!;
        effect.Active = false;
        return effect;
    }

    IEnumerator<Wait> Play(Vector2 place)
    {
        // A sixth press within half a second finds the pool empty and makes another node, which
        // joins the pool afterwards.
        var effect = effects.TryPop(out var idle) ? idle : Make();
        effect.WorldPosition = place;
        effect.Active = true;
        // Must outlast the .42 second tweens of ClickEffect, or the ripple would be cut off.
        yield return Wait.Seconds(.5f);
        effect.Active = false;
        effects.Push(effect);
    }
}

/// <summary>Two expanding rings: a light one for pages and a dark one that shows on panels.</summary>
sealed class ClickEffect : Node
{
    public ClickEffect()
    {
        Add(
            new Image(Sprites.Ripple)
            {
                Size = new(150),
                BlocksPointer = false,
                Tint = Theme.Lake,
                Alpha = .6f,
            }
        );
        Add(new Image(Sprites.Ripple) { Size = new(180), BlocksPointer = false });
    }

    /// <summary>
    /// Both tweens state their start values, since a reused node still has the scale and alpha of
    /// its last run.
    /// </summary>
    protected override void OnEnable()
    {
        this.ScaleTo(1, .42f, from: .2f);
        this.FadeTo(0, .42f, Ease.InQuad, from: 1);
    }
}
