/*
 * Joins a tray of slots with the BattleStat around it and stands between the player and the
 * battle. Input flows out: callbacks from the tray, the razor and the pass button become commands
 * in the controller's queue, and nothing is decided here. Results flow back through the Set and
 * Slot methods. Init must run before any input, because it supplies the controller and the player
 * id.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Views.Tray;
using Game.Legacy.Battle.States;

namespace Game.Legacy.Battle.Views;

/// <summary>One player's seat. It turns what they do with their pieces, razor and pass button into commands.</summary>
public sealed class BattlePlayer : Node, IGameController
{
    const float SlotSize = 144;

    public readonly SlotsWidget Slots = new(holderWidget: null, SlotSize) { Position = new(0, -40) };
    public readonly BattleStat Stat;
    BattleController controller = null!;
    int playerId;

    public BattlePlayer(Vector2 place)
    {
        Position = place;
        Size = PlayerView.SeatSize;
        // Stat reads the positions of the tray's blocks while it is built, so Slots has to exist
        // by now.
        Stat = Add(new BattleStat(Slots, aboveBoard: place.Y > 0));
        Slots.SetGamePlay(this);
    }

    /// <summary>
    /// Prepares the seat for a new battle and also undoes SetDead: the alpha returns to 1, and the
    /// closing SetRunning restores the plate and text colours. That call comes after Stat.Init
    /// because it reads the count set there.
    /// </summary>
    public void Init(BattlePlayerData playerData, BattleController battle)
    {
        controller = battle;
        playerId = playerData.Id;
        Stat.Init(battle.BattleType, playerData, OnSkipClicked, OnDrag, EndDrag);
        Slots.OnGameExit();
        Slots.Alpha = 1;
        GenerateSlots(playerData);
        SetRunning(false, new bool[playerData.SlotCount]);
    }

    public void GenerateSlots(BattlePlayerData playerData)
    {
        for (var i = 0; i < playerData.SlotCount; i++)
            GenerateSlots(i, playerData.GetSlot(i).Id);
    }

    /// <summary>
    /// EmptyId clears the slot. Other pieces start out as placeable, until SetRunning says
    /// otherwise.
    /// </summary>
    public void GenerateSlots(int slotIndex, int blockId)
    {
        if (blockId == BattleSlotData.EmptyId)
            Slots.RemoveSlot(slotIndex);
        else
            Slots.SetSlot(slotIndex, blockId, canPut: true, canRotate: false);
    }

    /// <summary>
    /// For a waiting seat only the length of canPut matters: three false values become three true
    /// ones, so no piece is grey.
    /// </summary>
    public void SetRunning(bool running, bool[] canPut)
    {
        Stat.SetRunning(running);
        // Grey means "fits nowhere", which is only known on the player's own turn.
        Slots.SetRunning(running, running ? canPut : Array.ConvertAll(canPut, _ => true));
        if (running)
            MoveToFront();
    }

    public void SetDead()
    {
        Stat.SetDead();
        Slots.Alpha = .35f;
    }

    /// <summary>
    /// The piece was never taken out of its slot, so a refused drop just sends it back.
    /// </summary>
    public void SlotFillFail(int slotIndex)
    {
        Slots.MoveBack(slotIndex);
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockWithdraw);
    }

    // The board plays the sound of the landing.
    public void SlotFillSuccess(int slotIndex) => Slots.RemoveSlot(slotIndex);

    public void SetScore(int total, int added) => Stat.SetScore(total, added);

    /// <summary>A seat has one number: the points, or the collected things in a battle for those.</summary>
    public void SetCollect(int total, int added) => Stat.SetScore(total, added);

    public void SetSkipState(bool shown) => Stat.SetSkipState(shown);

    public void SetRabbitBack() => Stat.SetRabbitBack();

    public void SetRabbitHide() => Stat.SetRabbitHide();

    public void StartFill(int index) { }

    /// <summary>
    /// The command names no player or slot; StatePlayerDrag answers it by clearing all marks.
    /// </summary>
    public void ExitFill(int index) => controller.AddCommand(DragCommand.DragEnd());

    public void TryFill(int index, Vector2 pos, Vector2 geoPos) =>
        controller.AddCommand(DragCommand.OnDrag(playerId, index, pos, geoPos));

    /// <summary>
    /// The piece stays in the tray until the battle answers with SlotFillSuccess or SlotFillFail.
    /// </summary>
    public void Fill(int index, Vector2 pos, Vector2 geoPos) =>
        controller.AddCommand(new FillCommand(playerId, index, pos, geoPos));

    // Pieces cannot be turned in a battle.
    public void UpdateSlot(int index, SlotHandler.UpdateMethod method) { }

    void OnSkipClicked() => controller.AddCommand(new SkipCommand(playerId));

    void OnDrag(Vector2 pos) => controller.AddCommand(new RazorCommand(playerId, pos, isEnd: false));

    /// <summary>
    /// Letting go of the razor sends the cut itself, not a RazorCommand that ends the drag.
    /// </summary>
    void EndDrag(Vector2 pos) => controller.AddCommand(new RazorFillCommand(playerId, pos));
}
