namespace Game.BrickBoard.Elements;

public static class BlocksAniTool
{
    /// <summary>How many cells come before this one on its cleared line; at a crossing, the fewer.</summary>
    public static int GetDelayCount(IntVector2 nodePos, List<int> clearLineX, List<int> clearLineY)
    {
        var inColumn = clearLineX.Contains(nodePos.x);
        var inRow = clearLineY.Contains(nodePos.y);
        if (inColumn || inRow)
            return Math.Min(inColumn ? nodePos.y : int.MaxValue, inRow ? nodePos.x : int.MaxValue);
        D.Error($"受到了伤害但是消除的行列数据没有当前元素 : nodePos : ({nodePos.x}, {nodePos.y})");
        return 0;
    }

    /// <summary>The prefix of a template's clips and sounds.</summary>
    public static string GetElementAniName(string templateName) => templateName.Replace("Quest", "").ToLowerInvariant();
}

public static class BlocksAudioHelper
{
    /// <summary>Plays the sound that is named after a clip, if there is one.</summary>
    public static void PlayBlockAudio(string aniName)
    {
        var sound = AudioHelper.GetAudioTypeWithName("audio_" + aniName.ToLowerInvariant());
        if (sound != GameAudioType.None)
            AudioPlayer.PlayAudio(sound);
    }
}
