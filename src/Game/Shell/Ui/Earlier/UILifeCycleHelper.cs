namespace Game.Shell.Ui.Earlier;

/// <summary>Takes a screen through the steps of its life. A fault in one of them is logged and ends there.</summary>
public static class UILifeCycleHelper
{
    public static void Create(BaseLogic logic) => Step(logic, "[UI]: {0}#Create \n {1}", static l => l.OnCreate());

    public static void Show(BaseLogic logic) => Step(logic, "[UI]: {0}#Show \n {1}", static l => l.OnShow());

    public static void Close(BaseLogic logic) => Step(logic, "[UI]: {0}#Close \n {1}", static l => l.OnClose());

    public static void Destroy(BaseLogic logic) =>
        Step(logic, "[UI]: {0}#Destroy \n {1}", static l => l.InvokeOnDestroy());

    static void Step(BaseLogic logic, string fault, Action<BaseLogic> step)
    {
        try
        {
            step(logic);
        }
        catch (Exception e)
        {
            D.Error(fault, logic.GetType().Name, e.Message);
        }
    }
}
