namespace Game.Foundation.Commands;

public static class CommandDefine
{
    /// <summary>The home page has room for one dialog that opens by itself.</summary>
    public const string HomeDialogPop = "HomeDialogPop";
}
