namespace Game.Foundation.Messages;

/// <summary>Names of the events that the board, the tray and the game controllers raise.</summary>
public static class RefactoringTempEventDef
{
    public const string BlockHandlerOnGameInit = "BlockHandlerOnGameInit";
    public const string BlockHandlerOnNewGameEnd = "BlockHandlerOnNewGameEnd"; // FillScore
    public const string BlockHandlerOnScoreAdded = "BlockHandlerOnScoreAdded";
    public const string BlockHandlerOnFillSuccess = "BlockHandlerOnFillSuccess";
    public const string BlockHandlerOnPutHolder = "BlockHandlerOnPutHolder"; // BlockSlot
    public const string BlockSlotHandlerOnBlockRotated = "BlockSlotHandlerOnBlockRotated"; // BlockSlot
    public const string BlockSlotDataManagerOnBlockSlotRotateStateChanged =
        "BlockItemRewardManagerOnBlockSlotRotateStateChanged";
    public const string DraggableOnFillBoard = "DraggableOnFillBoard";
}
