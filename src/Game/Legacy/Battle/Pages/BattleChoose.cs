/*
 * Builds the dialog that sets up a battle and turns its fields into a BattleParam. Showing it
 * lists the kinds and brings back the settings of the last game, taken from the controller passed
 * as Arg. Picking another kind runs Suggest, which replaces the target and hides its row where the
 * kind has none. Confirming either shows a refusal and leaves the dialog open, or closes it and
 * starts the game on that controller.
 */
using Game.Legacy.Battle.Views;

namespace Game.Legacy.Battle.Pages;

public sealed class BattleChooseUI : Dialog
{
    public readonly DropDown BattleTypeDrop = new();
    public readonly InputField PlayerCountTxt = NumberField();
    public readonly InputField ScoreTet = NumberField();
    public readonly Label Refusal = new("") { Color = Theme.Coral, Active = false };
    public readonly UIButton OkBtn = new(TextString.ui_common_ok, ButtonStyle.Primary);
    public readonly Row TargetRow;

    public BattleChooseUI()
        : base(TextString.battle_title)
    {
        TargetRow = Labeled(TextString.ui_challenge_target, ScoreTet);
        var form = new Column(Theme.Gap).With(
            BattleTypeDrop,
            Labeled(TextString.battle_players, PlayerCountTxt),
            TargetRow,
            Refusal
        );
        AddRows(form, new ButtonRow(OkBtn));
    }

    /// <summary>
    /// Nine digits reach at most 999,999,999, which is below int.MaxValue, so a typed number does
    /// not fail to parse for its size.
    /// </summary>
    static InputField NumberField() => new("", limit: 9) { Size = new(264, Theme.TouchSize) };

    static Row Labeled(string caption, InputField field) =>
        new Row(Theme.Gap).With(new Label(caption, Theme.RowFont) { Grows = true, Align = TextAlign.Start }, field);
}

/// <summary>Asks for the kind of battle, the number of players and the target, and starts the game.</summary>
public sealed class BattleChooseLogic : DialogLogic<BattleChooseUI>
{
    /// <summary>
    /// The index of the option doubles as the enum value. This holds while the kinds are numbered
    /// from 0 without gaps and OnShow lists them in that order.
    /// </summary>
    EBattleType Chosen => (EBattleType)UI.BattleTypeDrop.Value;

    public static void Open(BattleController controller) =>
        UIManager.Instance.Show(UIType.BattleChoose, controller, audioType: GameAudioType.AudioDlgShow);

    /// <summary>A target that makes a good game on the kind's map. Null for the kinds that have no target.</summary>
    public static int? SuggestedTarget(EBattleType type) =>
        type switch
        {
            EBattleType.CollectTargetScore => 300,
            EBattleType.CollectTargetRabbit => 8,
            EBattleType.CollectTargetPearl => 5,
            EBattleType.NeutralResource => 40,
            _ => null,
        };

    protected override void OnCreate()
    {
        UI.OkBtn.actionClick = OnSureClick;
        UI.BattleTypeDrop.Changed = _ => Suggest();
        // Set once here and not in Suggest, so that changing the kind keeps the count already
        // typed, lamps excepted.
        UI.PlayerCountTxt.Text.Value = $"{BattleParam.MinPlayers}";
    }

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        UI.BattleTypeDrop.SetOptions(
            Enum.GetValues<EBattleType>().Select(type => new DropDown.Option($"{type}", BattleLook.IconOf(type)))
        );
        var last = (Arg as BattleController)?.Param;
        UI.BattleTypeDrop.Value = (int)(last?.Type ?? default);
        // Has to run before the last game's numbers are restored, because it overwrites the
        // target. Without a last game its suggestion stands.
        Suggest();
        if (last == null)
            return;
        UI.PlayerCountTxt.Text.Value = $"{last.PlayerCount}";
        UI.ScoreTet.Text.Value = $"{last.TargetScore}";
    }

    protected override bool OnBackClicked() => UI.BattleTypeDrop.TryClose() || base.OnBackClicked();

    void Suggest()
    {
        var target = SuggestedTarget(Chosen);
        // A kind without a target gets 0 in its hidden field, so that OnSureClick can still parse
        // it.
        UI.ScoreTet.Text.Value = $"{target ?? 0}";
        UI.TargetRow.Active = target != null;
        UI.Refusal.Active = false;
        LimitLampsToTwo();
    }

    /// <summary>
    /// LampBulbMode names only player 1 or 2 as the winner, so a third player could never win.
    /// </summary>
    void LimitLampsToTwo()
    {
        if (Chosen == EBattleType.LightLampBulb)
            UI.PlayerCountTxt.Text.Value = "2";
    }

    void OnSureClick()
    {
        // The count can be edited after Suggest has set it, so a 4 typed for lamps is put back to
        // 2 before it is read.
        LimitLampsToTwo();
        // Empty text fails to parse and is refused like a count out of range, such as 1 or 5.
        if (
            !int.TryParse(UI.PlayerCountTxt.Text.Value, out var players)
            || players is < BattleParam.MinPlayers or > BattleParam.MaxPlayers
        )
            Refuse(TextString.battle_players_refused);
        else if (!int.TryParse(UI.ScoreTet.Text.Value, out var target))
            Refuse(TextString.battle_target_refused);
        else
        {
            var param = new BattleParam(Chosen, target, players);
            UIManager.Instance.Close(Type);
            (Arg as BattleController)?.StartGame(param);
        }
    }

    void Refuse(string reason)
    {
        UI.Refusal.Value = reason;
        UI.Refusal.Active = true;
    }
}
