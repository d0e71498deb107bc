/*
 * Shows a medal large over the page and then hands over to a small copy that flies to the given
 * place. The base class stages the entrance in Show and the departure in StartFly; the subclasses
 * decide when StartFly runs, one after a second, the other on a click. Reward is set by Show and
 * cleared by Finish when the copy has landed, so StartFly does nothing without a Show before it.
 */
using Game.Analytics.Senders;
using Game.Events.Medals;
using Game.Shell.Widgets.Flights;
using static Game.Analytics.Catalogue.BtnClick;

namespace Game.Events.LevelPages.Rewards;

/// <summary>A medal comes up in rays and petals, and then flies to its level.</summary>
public abstract class MedalRewardWidget : ActRewardWidget
{
    /// <summary>The scale of a medal that stands on the path.</summary>
    public const float LandedScale = .44f;
    /// <summary>
    /// The flying medal ends at .7 of its own scale inside a layer of this scale, about .63, and
    /// .63 × .7 gives the .44 of a medal on the path.
    /// </summary>
    const float FlightScale = LandedScale / FlyToItem.EndScale;
    const float ShownScale = 1.5f;
    const float StartDelay = .5f;

    static readonly Vector2 center = Page.At(540, 840);

    readonly Scenery rays = new(static () => Sprites.Rays, center, 2.4f);
    readonly Image medal = new(null) { Position = center };
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals) { Position = center };
    readonly FlyAnimWidget flights = new(static () => new FlyToItem()) { Scale = new(FlightScale) };

    /// <summary>
    /// The order matters: the large medal comes after the flights and so covers the copy that waits
    /// at the same place.
    /// </summary>
    protected MedalRewardWidget() => Content.With(rays, petals, flights, medal);

    protected override void OnWake() => flights.PreLoad(1);

    public override void Show(Param param)
    {
        Reward = param;
        medal.Show(MedalManager.Instance.LoadMedalSprite(param.ActivityId, param.Type));
        // An earlier StartFly has switched the medal off once it had shrunk.
        medal.Active = true;
        medal.ScaleTo(ShownScale, .45f, Ease.OutBack, from: .2f);
        medal.RotateTo(0, .6f, Ease.OutBack, from: -40);
        rays.FadeTo(1, .3f, from: 0);
        rays.RotateTo(-36, 6, Ease.Linear, from: 0);
        petals.Burst(24, new Rect(new(-280, -80), new(560, 360)));
        Scrim.FadeTo(ScrimAlpha, .3f, Ease.InCubic, from: .6f);
    }

    /// <summary>The large medal shrinks to the size of the flying one, which waits behind it.</summary>
    protected void StartFly()
    {
        // The delayed routine or a click can come after the widget was hidden. Reward stays set
        // during the flight, so this does not stop a second call; the callers see to that.
        if (Reward == null)
            return;
        var flight = new FlyParam(medal.WorldPosition, Reward.FlyToPos, Duration: .5f)
        {
            DelayWhenStart = StartDelay,
            Type = FlyType.Jump,
        };
        ((FlyToItem)flights.Fly(flight, Finish)).SetTotem(medal.Sprite);
        // Takes as long as the copy's delay, so the large medal vanishes at the moment when the
        // copy, by then equally large, sets off.
        medal.ScaleTo(FlightScale, StartDelay, Ease.InBack).Then(() => medal.Active = false);
        rays.FadeTo(0, StartDelay);
        Scrim.FadeTo(0, StartDelay, Ease.InCubic);
    }
}

/// <summary>The medal flies by itself.</summary>
public sealed class ActTotemRewardWidget : MedalRewardWidget
{
    public override void Show(Param param)
    {
        base.Show(param);
        // A wait left over from an earlier Show would send off the new medal too soon.
        Content.StopRoutines();
        Content.Run(FlyAfter(seconds: 1));
    }

    IEnumerator<Wait> FlyAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        StartFly();
    }
}

/// <summary>The medal waits until the player collects it.</summary>
public sealed class ActManualTotemRewardWidget : MedalRewardWidget
{
    public readonly UIButton Collect = new(TextString.reward_button, ButtonStyle.Primary)
    {
        Position = Page.At(540, 1280),
        Size = new(520, 128),
    };

    public ActManualTotemRewardWidget() => Content.Add(Collect).actionClick = OnCollectClicked;

    public override void Show(Param param)
    {
        base.Show(param);
        // The last click has disabled the button, and the widget can be shown again.
        Collect.Enabled = Collect.Touchable = true;
        Collect.FadeTo(1, .3f, from: 0);
    }

    void OnCollectClicked()
    {
        StartFly();
        // A second click during the flight would launch another copy and finish twice.
        Collect.Enabled = Collect.Touchable = false;
        Collect.FadeTo(0, .16f);
        AnalyticsBtnClick.Click(BtnNameEnum.BtnNameCollectBadgeBtn, SourceEnum.SourceEventListScr);
    }
}

/// <summary>A medal on its way.</summary>
public sealed class FlyToItem : FlyThing
{
    public const float EndScale = .7f;

    readonly Image totem;

    public FlyToItem() => totem = Add(new Image(null));

    public void SetTotem(Sprite? sprite) => totem.Show(sprite);

    public override void OnBorn()
    {
        // A medal that has flown before was left at .7 and has to start at full size again.
        Scale = Vector2.One;
        // The delay equals StartDelay and the length equals the flight's Duration in StartFly, so
        // the medal shrinks exactly while it moves. Change them together.
        this.ScaleTo(EndScale, .5f, Ease.InBounce).After(.5f);
    }
}
