using Device.Kit;
using Engine.Platform;

namespace Device.Browser;

/// <summary>The game's page in the phone's store. It leads on to the store that the settings name, if they do.</summary>
public sealed class StorePanel : SystemPanel
{
    public StorePanel(Action openStore)
        : base(PlainLook.Ground)
    {
        var terms = App.Terms;
        var store = App.Settings.Server.StoreHost;
        var hasStore = store != "";
        Open = new(
            terms["ui_rateus_enter"],
            () =>
            {
                Destroy();
                openStore();
            }
        )
        {
            Active = hasStore,
        };
        Close = new(terms["ui_common_close"], Destroy, primary: !hasStore);
        Add(
            new PlainCard
            {
                new PlainText(terms["app_name"], PlainLook.TitleSize),
                new PlainText(hasStore ? new Uri(store).Host : App.Setup.Version, 34) { Color = PlainLook.FaintInk },
                new PlainText(terms[hasStore ? "ui_rateus" : "device_store_none"]),
                Open,
                Close,
            }
        );
    }

    public PlainButton Open { get; }
    public PlainButton Close { get; }

    protected override void OnBack() => Destroy();
}
