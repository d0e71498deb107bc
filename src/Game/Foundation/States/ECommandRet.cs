namespace Game.Foundation.States;

public enum ECommandRet
{
    None = 0,

    /// <summary>The state handled the command.</summary>
    Used = 1,
}
