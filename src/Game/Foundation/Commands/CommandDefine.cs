namespace Game.Foundation.Commands;

public static class CommandDefine
{
    /// <summary>Picks the one dialog that may open by itself on the home page.</summary>
    public const string HomeDialogPop = "HomeDialogPop";
}
