/*
 * Tags a change of the rotate item count with its origin, so that listeners can treat sources
 * differently; the explicit numbers have gaps, so inserting a member leaves the others' values
 * alone.
 */
namespace Game.Props.Rotate;

/// <summary>Where a change of the count came from.</summary>
public enum RotateSourceType
{
    Free = 0,
    OldAd = 1,
    RotateGift = 3,
    NewAd = 5,
    KeyExchange = 6,
    UseRotate = 7,
    SessionFree = 8,
    Question = 9,
    RotateItemStar = 10,
    RotateItem = 11,
    PuzzleChest = 12,
    PuzzleChestAd = 13,
    Debug = 14,
    Comb = 15,
    ResultVideo = 17,
    PointerReward = 18,
    FloatWindowReward = 19,
    Activity = 21,
    DailyRewardPopup = 22,
    DataSync = 23,
}
