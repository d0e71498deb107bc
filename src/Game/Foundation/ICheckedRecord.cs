namespace Game.Foundation;

/// <summary>A saved record, or a part of one, that knows which values it can never have.</summary>
public interface ICheckedRecord
{
    /// <summary>Called after loading. False makes the whole file count as damaged, and its backup is read.</summary>
    bool IsValid();
}
