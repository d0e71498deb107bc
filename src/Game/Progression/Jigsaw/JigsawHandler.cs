using System.Diagnostics.CodeAnalysis;

namespace Game.Progression.Jigsaw;

public static class JigsawDefine
{
    public const int InitId = 0;
    public const int FirstId = 1;
    public const int MaxPicId = 17;
}

/// <summary>Finds the jigsaw's pictures and draws the next fragment.</summary>
public static class JigsawHandler
{
    public const string ImageResourcePathFmt = "Jigsaw/Image/{0}";
    public const string MiddleResourcePathFmt = "Jigsaw/Middle/{0}";
    public static readonly Version availableVersion = new(1, 6, 0);

    public static bool IsJigsawAvailable() => false;

    public static bool GetJigsawConfigById(int id, [NotNullWhen(true)] out JigsawConfig? config)
    {
        config = Config<JigsawConfig>.Instance.GetDataList().Find(row => row.id == id);
        return config != null;
    }

    public static string ResPath(JigsawConfig config) => string.Format(ImageResourcePathFmt, config.pic_id);

    /// <summary>Returns the path of the grid that shows where the picture's fragments go.</summary>
    public static string MiddleRes(JigsawConfig config) =>
        string.Format(MiddleResourcePathFmt, config.pic_rows * config.pic_columns);

    /// <summary>Unlocks a random fragment. The last locked one is drawn only when no other is left.</summary>
    public static void OnNewFragmentUnlock()
    {
        var jigsaw = JigsawManager.Instance;
        if (jigsaw.AllClear())
            jigsaw.UnlockNewPic();
        if (jigsaw.AllClear() || !GetJigsawConfigById(jigsaw.GetCurrentPicId(), out _))
            return;
        var fragments = jigsaw.GetAllFragmentStatus();
        var locked = Enumerable.Range(0, fragments.Length).Where(sort => !fragments[sort]).ToList();
        jigsaw.UnlockFragment(locked[App.Current.Random.Next(locked.Count - 1)]);
        if (jigsaw.AllClear())
            jigsaw.SetLastViewId(jigsaw.GetCurrentPicId());
    }
}
