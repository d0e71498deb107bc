/*
 * Ties the calendar dialog to its opener: showing it fills the current month, calls OnShowed and
 * then reports the view, while dismissing it calls OnClosed before the base Dismiss runs.
 */
using Game.Analytics.Senders;

namespace Game.Progression.Trophies;

public sealed class CalendarLogic : DialogLogic<CalendarUI>
{
    protected override void OnCreate() =>
        UI.Close.actionClick += static () => AnalyticsBtnClick.Click("close_btn", "calendar_dlg");

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        UI.Show();
        (Arg as BaseUiArg)?.OnShowed?.Invoke();
        AnalyticsCommon.SendDlgShow("calendar_dlg", ActiveType, Source);
    }

    protected override void Dismiss()
    {
        App.RunGuarded((Arg as BaseUiArg)?.OnClosed, "Resuming the screen under the calendar");
        base.Dismiss();
    }
}
