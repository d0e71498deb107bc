using Device.Kit;
using Device.Links;
using Engine.Platform;

namespace Device.Activity;

/// <summary>The game's place among the phone's apps, which other services are handed as their context; and toasts.</summary>
public sealed class ActivityService : DeviceService<ActivityService>
{
    protected override void OnWake()
    {
        var context = new PhoneClass("android.content.Context");
        App.Phone.Add(
            new("android.app.Activity")
            {
                ["getApplicationContext"] = () => context,
                ["getNewIntentData"] = () => LinkService.Instance.LatestLink,
                ["reportFullyDrawn"] = () => LinkService.Instance.OnGameReady(),
                ["runOnUiThread"] = (Action action) => Responder.Later(action),
                ["moveTaskToBack"] = Leave,
            }
        );
        App.Phone.Add(new("android.widget.Toast") { ["makeText"] = MakeToast });
    }

    // On a desktop, a game that the player quits is expected to end rather than to hide.
    bool Leave(bool nonRoot)
    {
        App.Quit();
        return true;
    }

    PhoneClass MakeToast(PhoneClass activity, string text, int duration) =>
        new("toast") { ["show"] = () => Responder.Later(() => App.SystemLayer.Add(new PlainBanner(text))) };
}
