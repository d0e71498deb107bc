/*
 * Reads and changes the key count directly in GameInfo's holderData; adding keys raises no event
 * and checks no range, so a negative num lowers the count.
 */
using Game.Board.Records;

namespace Game.Props;

[Unbuilt]
public sealed class HolderManager : Manager<HolderManager>
{
    static HolderData Data => GameInfo.Instance.holderData;

    public bool IsHolderAvailable { get; set; } = true;
    public void UnLockedFromOnce() => IsHolderAvailable = true;
    public int GetKeyCount() => Data.keys;
    public void AddKeyForFree(int num) => Data.keys += num;
    public void AddKeyForGift(int num) => Data.keys += num;
    public void AddKeyForTrophy(int num) => Data.keys += num;
}
