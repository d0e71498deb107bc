using Game.Board.Grid;

namespace Game.Props;

[Unbuilt]
public sealed class PropManager : Manager<PropManager>
{
    public void SaveData() { }

    public bool isMeetCase { get; set; }

    public bool IsGuided(PropType type) => true;

    public bool IsUnlocked(PropType type) => false;

    public int GetCount(PropType type) => 0;

    public void OnUseMagnet() { }

    public void StartMagnetGuide() { }

    public void OnBoardFillSuccess(bool gameOver) { }
}
