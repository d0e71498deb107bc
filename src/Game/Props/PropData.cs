using System.Text.Json.Serialization;
using Game.Board.Grid;

namespace Game.Props;

/// <summary>The record of the file "prop_data".</summary>
public sealed class PropData
{
    [JsonIgnore]
    public bool IsDirty;
    public MagnetData Magnet = new();
    public Dictionary<PropType, int> UsingTimes = [];
}

public sealed class MagnetData : ICheckedRecord
{
    public int Count;

    /// <summary>The player has finished the magnet's guide.</summary>
    public bool IsGuide;

    /// <summary>A magnet was granted since the game began or the last cool-down ended.</summary>
    public bool Limited;

    /// <summary>The dialog that offers a video for a magnet was shown.</summary>
    public bool IsVideoTip;
    public bool IsInCd;

    /// <summary>The Unix time in seconds at which the cool-down started, not at which it expires.</summary>
    public long ExpiredTime;

    /// <summary>The length of a cool-down in seconds.</summary>
    public float Cd;

    public bool IsValid() => Count >= 0 && ExpiredTime >= 0;
}
