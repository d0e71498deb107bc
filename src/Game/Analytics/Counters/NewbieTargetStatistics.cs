using Game.Analytics.Senders;
using Game.Modes.Boards;
using Game.Props.Markers;
using Game.Props.Rotate;

namespace Game.Analytics.Counters;

/// <summary>
/// The last guide leaves a board that three pieces can clear, one of them rotated. This class reports whether the
/// player then places each piece where the guide showed.
/// </summary>
public static class NewbieTargetStatistics
{
    /// <param name="Key">The preference key that keeps the check pending across a restart.</param>
    sealed record Check(string Key, int Origin, int Placed, IntVector2 Target, string Step);

    // The first two are pending from the end of the guide, the third only after StartGuide3.
    static readonly Check[] checks =
    [
        new("second_guide_1_statistics", 116, 116, new(6, 5), "1_3"),
        new("second_guide_2_statistics", 114, 113, new(4, 5), "2"),
        new("second_guide_3_statistics", 119, 119, new(1, 3), "3"),
    ];

    sealed class Memory
    {
        public readonly bool[] Pending = new bool[checks.Length];
        public BoardPanel? Panel;
    }

    static readonly PerRun<Memory> run = new(static () => new());
    static bool[] Pending => run.Value.Pending;

    public static void Init()
    {
        for (var i = 0; i < 2; i++)
            Pending[i] = HasRecord(checks[i].Key);
        Listen();
    }

    /// <summary>Called when the last guide ends.</summary>
    public static void Register()
    {
        for (var i = 0; i < 2; i++)
        {
            SetRecord(checks[i].Key);
            Pending[i] = true;
        }
        Listen();
    }

    static void Listen()
    {
        if (!Pending.Contains(true))
            return;
        RemoveListener();
        RotateManager.Instance.AddRotateModeListener(OnRotateModeChanged);
    }

    public static void RemoveListener() => RotateManager.Instance.RemoveRotateModeListener(OnRotateModeChanged);

    public static void OnFill(FillEvent? fill)
    {
        if (fill == null)
            return;
        if (Pending[1])
            CloseGuide2Hint();
        for (var i = 0; i < checks.Length; i++)
        {
            var check = checks[i];
            if (!Pending[i] || fill.BlockSlot.OriginBlockId != check.Origin)
                continue;
            Close(i);
            var isCorrect = fill.BlockSlot.BlockId == check.Placed && fill.Position == check.Target;
            AnalyticsGameGuide.SendEndGameGuideEvent(
                new()
                {
                    Step = check.Step,
                    Success = isCorrect,
                    Type = "2",
                }
            );
        }
    }

    /// <summary>
    /// Drops the checks for the rotated and the large piece, which applied only to the previous game.
    /// </summary>
    public static void OnNewGame()
    {
        CloseGuide2();
        CloseGuide3();
    }

    public static void StartGuide1() => Pending[0] = true;

    public static void StartGuide2() => Pending[1] = true;

    public static void StartGuide3() => Pending[2] = true;

    public static void CloseGuide1() => Close(0);

    public static void CloseGuide2() => Close(1);

    public static void CloseGuide3() => Close(2);

    static void Close(int index)
    {
        if (!Pending[index])
            return;
        Pending[index] = false;
        DeleteRecord(checks[index].Key);
        if (index == 1)
            CloseGuide2Hint();
    }

    public static bool HasRecord(string key) => App.Current.Prefs.GetInt(key) > 0;

    public static void SetRecord(string key) => App.Current.Prefs.SetInt(key, 1);

    public static void DeleteRecord(string key) => App.Current.Prefs.Delete(key);

    public static void SetBoardPanel(BoardPanel panel) => run.Value.Panel = panel;

    public static void CloseGuide2Hint() => run.Value.Panel?.ClearTutorialBlock();

    public static void OnRotateModeChanged(bool state)
    {
        if (Pending[1] && !RotateManager.Instance.InRotateMode)
            CloseGuide2Hint();
    }

    public static void OnDraggableUp()
    {
        if (Pending[1])
            CloseGuide2Hint();
    }

    public static void OnDraggableDown() { }
}
