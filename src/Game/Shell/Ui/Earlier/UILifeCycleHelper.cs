/*
 * Runs each life-cycle step of a screen inside a guard. A failing step is logged and the caller
 * carries on as if it had succeeded, so a screen whose OnCreate threw is still cached and shown.
 */
namespace Game.Shell.Ui.Earlier;

/// <summary>Calls a screen's life-cycle methods and logs their exceptions instead of passing them on.</summary>
public static class UILifeCycleHelper
{
    public static void Create(BaseLogic logic) => Step(logic, "[UI]: {0}#Create \n {1}", static l => l.OnCreate());

    public static void Show(BaseLogic logic) => Step(logic, "[UI]: {0}#Show \n {1}", static l => l.OnShow());

    public static void Close(BaseLogic logic) => Step(logic, "[UI]: {0}#Close \n {1}", static l => l.OnClose());

    /// <summary>
    /// OnDestroy is protected, so the call goes through the internal InvokeOnDestroy.
    /// </summary>
    public static void Destroy(BaseLogic logic) =>
        Step(logic, "[UI]: {0}#Destroy \n {1}", static l => l.InvokeOnDestroy());

    static void Step(BaseLogic logic, string errorFormat, Action<BaseLogic> step)
    {
        try
        {
            step(logic);
        }
        catch (Exception e)
        {
            // Logs the class name and the message only, without the stack trace.
            D.Error(errorFormat, logic.GetType().Name, e.Message);
        }
    }
}
