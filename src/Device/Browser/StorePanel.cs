/*
 * Builds its content once from the settings: with a store address it offers Open and Close,
 * without one only Close is of use. Leaving for the store is left to the action that the caller
 * passes in.
 */
using Device.Kit;
using Engine.Platform;

namespace Device.Browser;

/// <summary>The game's page in the phone's store. It leads on to the store that the settings name, if they do.</summary>
public sealed class StorePanel : SystemPanel
{
    public StorePanel(Action openStore)
        : base(Theme.PageBottom)
    {
        var terms = App.Terms;
        var store = App.Settings.Server.StoreHost;
        var hasStore = store != "";
        Open = new(
            terms["ui_rateus_enter"],
            ButtonStyle.Primary,
            () =>
            {
                // The panel goes first, so it no longer covers the game when the action runs.
                Destroy();
                openStore();
            }
        )
        {
            Active = hasStore,
        };
        Close = new(terms["ui_common_close"], hasStore ? ButtonStyle.Secondary : ButtonStyle.Primary, Destroy);
        // A store address must be absolute, since Uri throws on anything else. An empty one is not
        // parsed, and the version is shown in its place.
        Add(
            new Panel(gap: Theme.GapLarge) { Size = new(840, 0) }.With(
                new Label(terms["app_name"], Theme.TitleFont),
                new Caption(hasStore ? new Uri(store).Host : App.Setup.Version),
                new Label(terms[hasStore ? "ui_rateus" : "device_store_none"]),
                Open,
                Close
            )
        );
    }

    public GameButton Open { get; }
    public GameButton Close { get; }

    protected override void OnBack() => Destroy();
}
