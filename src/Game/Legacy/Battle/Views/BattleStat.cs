/*
 * Lays out a seat around the tray it is given and switches its look between waiting, running and
 * dead. Init binds it to a player and a battle type, SetScore keeps the count, and SetRunning
 * reads that count to decide whether the razor can be grabbed. Init does not restore the plate or
 * the text colours, so SetRunning has to follow it.
 */
using Game.BrickBoard.Views.Tray;

namespace Game.Legacy.Battle.Views;

/// <summary>All of a seat around its tray: the player's badge, name and count, the pass button and the razor.</summary>
public sealed class BattleStat : Node
{
    const float HeaderY = 80;

    public readonly UIButton SkipButton = new(
        TextString.battle_pass,
        ButtonStyle.Secondary,
        Sprites.IconPass,
        Theme.BodyFont
    )
    {
        Size = new(280, 104),
        CaptionPadding = 48,
    };
    public readonly DragRabbit Rabbit = new() { Position = new(112, HeaderY) };
    public readonly Text Score = new("", Theme.ButtonFont)
    {
        Position = new(224, HeaderY),
        Pivot = new(1, .5f),
        Size = new(150, 64),
        Align = TextAlign.Right,
        Wrap = false,
        MinFontSize = Theme.MinFont,
    };

    readonly Surface plate = new(BattleLook.WaitingSeat) { Size = PlayerView.SeatSize };
    readonly Node wells = new();
    readonly Image badge = new(null) { Size = new(72), Position = new(-192, HeaderY) };
    readonly Text playName = new("", Theme.BodyFont)
    {
        Position = new(-144, HeaderY),
        Pivot = new(0, .5f),
        Size = new(210, 56),
        Align = TextAlign.Left,
        Wrap = false,
        MinFontSize = Theme.MinFont,
    };
    readonly Image countedThing = new(null) { Size = new(60) };
    readonly Box countedDish = new(BattleLook.Water, radius: 36) { Size = new(72), Position = new(112, HeaderY) };
    readonly Image turnMark = new(Sprites.TurnMark) { Size = Sprites.TurnMark.Size };
    /// <summary>
    /// The last total given to SetScore: points or collected things, depending on the battle.
    /// </summary>
    int count;

    /// <param name="aboveBoard">The mark of the turn always points from the board to the seat.</param>
    public BattleStat(SlotsWidget tray, bool aboveBoard)
    {
        // The mark sits below a seat that is above the board and is turned by 180 degrees;
        // otherwise it sits over the seat unturned.
        turnMark.Position = new(0, aboveBoard ? -162 : 146);
        turnMark.Rotation = aboveBoard ? 180 : 0;

        // A slot is see-through, and on porcelain it needs water behind it for the white pieces to show.
        foreach (var slot in tray.GetBlocks())
            wells.Add(
                new Box(BattleLook.Water, radius: 28) { Size = slot.Size, Position = tray.Position + slot.Position }
            );
        SkipButton.Position = tray.Position + new Vector2(0, 6);
        // The order is from back to front: the wells lie under the tray, and the pass button comes
        // last because it shares the tray's place.
        this.With(
            plate,
            wells,
            badge,
            playName,
            countedDish.With(countedThing),
            Score,
            turnMark,
            Rabbit,
            tray,
            SkipButton
        );
    }

    protected override void OnWake() =>
        turnMark.MoveYTo(turnMark.Position.Y + 8, .7f, Ease.InOutSine).Loop(-1, yoyo: true);

    /// <summary>
    /// Callbacks are assigned, not added, so a second Init replaces the old ones. The sprite also
    /// brings back the badge that SetDead changed.
    /// </summary>
    public void Init(
        EBattleType type,
        BattlePlayerData playerData,
        Action onSkipClick,
        Action<Vector2> onDrag,
        Action<Vector2> endDrag
    )
    {
        badge.Sprite = Sprites.Player[playerData.Id];
        playName.Value = $"{TextString.ui_leaderboard_player} {playerData.Id}";
        countedThing.Sprite = BattleLook.CountedThing(type);
        // The dish is hidden in battles that show points, where CountedThing gives null.
        countedDish.Active = countedThing.Sprite != null;
        SetScore(playerData.Score, added: 0);
        SkipButton.actionClick = onSkipClick;
        SetSkipState(false);
        Rabbit.Init(type == EBattleType.CollectTargetRabbit, onDrag, endDrag);
    }

    /// <summary>
    /// The pop plays only when a hidden button appears; showing a visible one again does not
    /// restart it.
    /// </summary>
    public void SetSkipState(bool shown)
    {
        if (shown && !SkipButton.Active)
            SkipButton.ScaleTo(1, .24f, Ease.OutBack, from: .7f);
        SkipButton.Active = shown;
    }

    public void SetRunning(bool running)
    {
        // A cut costs one rabbit, so the razor needs a count of at least 1. A count changed later
        // takes effect at the next call.
        Rabbit.SetState(running && count > 0);
        plate.Style = running ? BattleLook.RunningSeat : BattleLook.WaitingSeat;
        playName.Color = Score.Color = running ? Theme.Ink : Theme.Porcelain;
        wells.Active = turnMark.Active = running;
    }

    public void SetDead()
    {
        plate.Style = BattleLook.DeadSeat;
        badge.Sprite = Sprites.PlayerOut;
        playName.Color = Score.Color = Theme.Grey;
    }

    /// <summary>
    /// The total replaces the old one, and added only decides whether the number pops. A cost of -1
    /// pops too; the 0 from Init does not.
    /// </summary>
    public void SetScore(int total, int added)
    {
        count = total;
        Score.Value = $"{total:N0}";
        if (added != 0)
            Score.ScaleTo(1, .3f, from: 1.25f);
    }

    /// <summary>
    /// Flies back visibly after a miss, while SetRabbitHide puts the razor back at once.
    /// </summary>
    public void SetRabbitBack() => Rabbit.PlayBackTween();

    public void SetRabbitHide() => Rabbit.RewindTween();
}
