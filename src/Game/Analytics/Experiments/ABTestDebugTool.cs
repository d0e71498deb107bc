/*
 * ShowDebugTool adds the panel to the root and waits until it closes. The input fields keep
 * currentId and currentCountry up to date, and ClickEnter hands both to ABTestManager. The
 * Calculate button starts a coroutine that restarts the experiment service once per group and
 * collects the values. The results are held per run and not per panel, so a panel that is opened
 * later shows them again at once.
 */
namespace Game.Analytics.Experiments;

/// <summary>
/// A tester's panel that overrides the group and country, and lists the values of the first 100 groups.
/// </summary>
public sealed class ABTestDebugTool : Box
{
    const int GroupCount = 100;
    const int Width = 840;

    /// <summary>The groups found by the last calculation, by experiment and value.</summary>
    sealed class Memory
    {
        public readonly Dictionary<string, Dictionary<string, List<int>>> Groups = [];
        /// <summary>
        /// Set only after the last group, so results of an interrupted first calculation are not
        /// shown when the panel opens again.
        /// </summary>
        public bool Done;
    }

    static readonly PerRun<Memory> calculated = new(static () => new());

    readonly Label currentIdText = new("");
    readonly InputField currentIdInput = new("");
    readonly InputField currentCountryInput = new("");
    readonly UIButton calculateButton = new("Calculate", ButtonStyle.Secondary);
    readonly Label calculateText = new("", Theme.CaptionFont) { Align = TextAlign.Start };
    readonly ScrollView calculateArea;
    readonly string? configPath;
    string currentId = "";
    string currentCountry = "";
    bool showing;

    ABTestDebugTool(string? configPath)
        : base(Theme.Scrim)
    {
        this.configPath = configPath;
        Anchor = Anchor.Fill;
        calculateArea = new(new Column { calculateText }) { Size = new(Width, 600) };
        calculateArea.Content.Size = new(Width, 0);
        Add(new Panel { Size = new(Width + 2 * Theme.GapLarge, 0) })
            .With(
                currentIdText,
                currentIdInput,
                new Row(Theme.GapSmall)
                {
                    CreateButton("Random", ClickRandom),
                    CreateButton("0", ClickZero),
                    CreateButton("+1", ClickPlus),
                },
                currentCountryInput,
                calculateButton,
                calculateArea,
                new Row { CreateButton("Enter", ClickEnter) }
            );
        calculateButton.actionClick = ClickCalculatedId;
    }

    static UIButton CreateButton(string caption, Action click) =>
        new(caption, ButtonStyle.Primary) { Grows = true, actionClick = click };

    static ABTestManager Manager => ABTestManager.Instance;

    /// <summary>Runs until the tester closes the panel. Without a config path the Calculate button is hidden.</summary>
    public static IEnumerator<Wait> ShowDebugTool(string? configPath, string country)
    {
        var tool = App.Current.Root.Add(new ABTestDebugTool(configPath));
        // Turns on debug mode in settings that are already active, so that overriding the group or
        // country logs no error. Before Init there are no settings and this does nothing.
        Manager.ForceSetDebugMode();
        tool.Show();
        // Destroying the panel in another way than with Enter also ends the wait.
        while (tool is { showing: true, Destroyed: false })
            yield return Wait.Frame;
    }

    void Show()
    {
        showing = true;
        // The handlers only copy the typed text into fields. The manager receives it in
        // ClickEnter.
        currentIdInput.Text.Changed = UpdateCurrentText;
        currentCountryInput.Text.Changed = UpdateCountryText;
        SetId(ABTestManager.GetPlayerId());
        currentCountryInput.Text.Value = currentCountry = ABTestManager.GetCountry();
        calculateButton.Active = configPath != null;
        calculateArea.Active = false;
        // A finished calculation is shown instead of the button, so it is not repeated in the same
        // run.
        if (configPath != null && calculated.Value.Done)
            ShowCalculatePanel();
    }

    void UpdateCurrentText(string value)
    {
        currentId = value;
        currentIdText.Value = "当前ID：" + value;
    }

    void UpdateCountryText(string value) => currentCountry = value;

    void ClickEnter()
    {
        // Stores both overrides but does not restart the experiments. After a calculation this
        // also replaces the last calculated group with the entered one.
        Manager.ForceSetPlayerId(currentId);
        Manager.ForceSetCountry(currentCountry);
        showing = false;
        Destroy();
    }

    void ClickRandom() => SetId($"{App.CosmeticRandom.Next(ABTestDefine.GroupIdMax)}");

    void ClickZero() => SetId("0");

    void ClickPlus() => SetId(currentId + "1");

    void SetId(string id)
    {
        // The direct call below keeps currentId and the label correct whether or not this
        // assignment raises Changed.
        currentIdInput.Text.Value = id;
        UpdateCurrentText(id);
    }

    void ClickCalculatedId()
    {
        if (configPath != null)
            Run(CaculateGroupId());
    }

    /// <summary>
    /// Restarts the experiments for each group. The last group stays active until the tester enters another.
    /// </summary>
    IEnumerator<Wait> CaculateGroupId()
    {
        // Local mode has a wait time of 0. Debug mode stays on after each Init, so
        // ForceSetPlayerId logs no error in the next round of the loop.
        var settings = new ABTestSettings()
            .SetDebug(true)
            .SetShowLog(true)
            .SetStainingEnabled(true)
            .SetResultMode(ABTestResultMode.CreateLocalMode());
        var found = calculated.Value.Groups;
        found.Clear();
        for (var group = 0; group < GroupCount; group++)
        {
            // The order matters: the group is stored first, Release then drops the platform and
            // clears IsInited, and Init starts a new platform that finds the stored group. Without
            // Release, the wait below could end on the flag of the previous group.
            Manager.ForceSetPlayerId($"{group}");
            Manager.Release();
            Manager.Init(settings);
            // The fallback platform sets the flag within Init, so the loop does not wait there. On
            // the phone it waits for the result message.
            while (!Manager.IsInited)
                yield return Wait.Frame;
            foreach (var (experiment, value) in Manager.GetAllExperiments() ?? [])
            {
                if (!found.TryGetValue(experiment, out var values))
                    found[experiment] = values = [];
                // An experiment without a value is listed under an empty text.
                var text = value == null ? "" : ExperimentValue.Format(value);
                if (!values.TryGetValue(text, out var groups))
                    values[text] = groups = [];
                // Groups are added in rising order. If groups 0 and 2 have value 1 and group 1 has
                // value 0, the panel shows "(1):0 2" and "(0):1" for that experiment.
                groups.Add(group);
            }
        }
        calculated.Value.Done = true;
        ShowCalculatePanel();
    }

    void ShowCalculatePanel()
    {
        var lines =
            from experiment in calculated.Value.Groups
            from value in experiment.Value
            select $"[{experiment.Key}]-({value.Key}):{string.Join(' ', value.Value)}\n";
        calculateText.Value = string.Concat(lines);
        // The results take the place of the button, which stays hidden for as long as this panel
        // is open.
        calculateButton.Active = false;
        calculateArea.Active = true;
    }
}
