/*
 * Shows three blocks of rich text in one scrolling column. The machine report is written when the
 * page is shown, the game's own lines also whenever they change, and the input report on every
 * update. Each report marks its labels with bold tags, which Styled turns into coloured ones
 * before the text is set.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.SysInfo;

/// <summary>Shows the machine, the lines that the game publishes, and the live state of the input.</summary>
public sealed class DebugConsoleSysInfoPage : BaseDebugConsolePage
{
    readonly ConsoleText systemInfo = new();
    readonly ConsoleText customInfo = new();
    readonly ConsoleText inputInfo = new();

    public DebugConsoleSysInfoPage() =>
        Add(
            new ConsoleScrollView(
                new Column(ConsoleTheme.Margin, new(ConsoleTheme.Margin))
                {
                    systemInfo,
                    customInfo,
                    ConsoleText.Heading("Input"),
                    inputInfo,
                }
            )
        );

    public override void Init() => DebugConsoleManager.OnCustomInfoUpdate += RefreshCustomInfo;

    /// <summary>
    /// Undoes the subscription made in Init, so the static event no longer holds this page.
    /// </summary>
    public override void Release() => DebugConsoleManager.OnCustomInfoUpdate -= RefreshCustomInfo;

    public override void Show()
    {
        base.Show();
        RefreshSystemInfo();
        RefreshCustomInfo();
        RefreshInputInfo();
    }

    public void RefreshSystemInfo() => systemInfo.Value = Styled(SystemReport.Write(App));

    public void RefreshCustomInfo()
    {
        var lines = DebugConsoleManager.GetCustomInfos().Select(static info => $"<b>{info.Key}:</b> {info.Value}");
        customInfo.Value = Styled(string.Join(" \n", lines));
        // With no lines the text is switched off instead of standing empty in the column.
        customInfo.Active = customInfo.Value != "";
    }

    public void RefreshInputInfo() => inputInfo.Value = Styled(InputReport.Write(App));

    /// <summary>
    /// The tens digit is the major version and the units digit the minor: 41 gives "4.1". Numbers
    /// outside the list, such as 45 or the 0 that SystemReport passes, give "unknown".
    /// </summary>
    public static string GetShaderModeText(int shaderModel) =>
        shaderModel is 20 or 30 or 35 or 40 or 41 or 50 ? $"{shaderModel / 10}.{shaderModel % 10}" : "unknown";

    protected override void OnUpdate() => RefreshInputInfo();

    // Texts have no tab stops, and at this size bold alone does not set a label apart.
    static string Styled(string report) =>
        report
            .Replace("\t", "\u00a0\u00a0\u00a0\u00a0")
            .Replace("<b>", "<color=#8499A3><b>")
            .Replace("</b>", "</b></color>");
}
