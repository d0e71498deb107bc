using Game.Events.LevelPages.Rewards;
using Game.Events.Medals;

namespace Game.Events.LevelPages.Climb;

/// <summary>A level on the path, with its prize and the stepping stones that lead to it.</summary>
public sealed class LevelItem : Node
{
    public enum State
    {
        Locked,

        /// <summary>The level to play next.</summary>
        Achieve,
        Complete,
    }

    static readonly Vector2 prizeAbove = new(0, 76);
    static readonly Vector2 prizeWon = new(0, 44);

    readonly OrrivaneLevelSprites levelSprites;
    readonly int activityId;
    readonly Image[] steps;
    readonly Image hint = new(null);
    readonly Image icon = new(null) { Position = new(0, -4) };
    readonly Image prize = new(null);
    readonly Text number = new("", Theme.ButtonFont) { Position = new(0, 2) };

    /// <param name="stepPositions">From the level before to this one, relative to this one.</param>
    public LevelItem(OrrivaneLevelSprites levelSprites, int activityId, IEnumerable<Vector2> stepPositions)
    {
        this.levelSprites = levelSprites;
        this.activityId = activityId;
        steps = [.. stepPositions.Select(position => Add(new Image(null) { Position = position }))];
        Touchable = false;
        this.With(hint.With(Ambient.Pulse()), icon, prize, number);
    }

    public State Shown { get; private set; }

    /// <summary>The place on the canvas where the prize stands once it is won.</summary>
    public Vector2 VisualArch => ToWorld(prizeWon);

    /// <summary>The place on the canvas where the bee hovers, clear of the prize.</summary>
    public Vector2 Perch => ToWorld(prize.Sprite == null ? new(0, 118) : new(0, 186));

    public LevelItem SetLevel(int type, string text, State state)
    {
        number.Value = text;
        return SetLevel(type, state);
    }

    public LevelItem SetLevel(int type, State state)
    {
        Shown = state;
        var sprites = levelSprites.GetLevelSprite(type);
        var name = state switch
        {
            State.Complete => sprites.complete,
            State.Achieve => sprites.achieve,
            _ => sprites.locked,
        };
        icon.Show(Sprites.All.Find(name));
        hint.Show(Sprites.All.Find(sprites.hint), 1.15f);
        number.Active = state != State.Complete || type == ActivityDefine.Reward_None;
        number.Color = state == State.Locked ? Theme.Porcelain : Theme.Ink;
        ShowPrize(type, isWon: state == State.Complete);
        return this;
    }

    public LevelItem SetHintState(bool active)
    {
        hint.Active = active;
        return this;
    }

    public LevelItem SetPathState(bool isReached)
    {
        foreach (var step in steps)
            step.Show(isReached ? Sprites.StepLit : Sprites.Step);
        return this;
    }

    /// <summary>The stones hop one after another, and then the level itself.</summary>
    public void Hop()
    {
        const float Interval = .08f;
        foreach (var (i, step) in steps.Index())
            step.ScaleTo(1, .3f, Ease.OutBack, from: .2f).After(i * Interval);
        icon.ScaleTo(1, .4f, Ease.OutBack, from: .8f);
    }

    void ShowPrize(int type, bool isWon)
    {
        var (sprite, scale) = type switch
        {
            ActivityDefine.Reward_None => (null, 1),
            ActivityDefine.Reward_Rotate => isWon ? (Sprites.GiftOpen, .8f) : (Sprites.GiftClosed, .56f),
            _ when isWon => (MedalManager.Instance.LoadMedalSprite(activityId, type), MedalRewardWidget.LandedScale),
            _ => ((Sprite?)Sprites.PrizeMedal, 1f),
        };
        prize.Show(sprite, scale);
        prize.Position = isWon ? prizeWon : prizeAbove;
    }
}
