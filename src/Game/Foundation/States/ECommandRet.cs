namespace Game.Foundation.States;

public enum ECommandRet
{
    None = 0,

    /// <summary>The state took the command.</summary>
    Used = 1,
}
