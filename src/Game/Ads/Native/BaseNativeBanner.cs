/*
 * Places a native ad above a dialog and moves the dialog down when the two would overlap. Init
 * must come first, as it stores the two nodes that the other methods move and resize. Show works
 * out the shift, checks that ad and dialog fit on the screen and asks the ad manager; the dialog
 * moves only once the ad is reported as shown. Hide ends the session and takes the same shift
 * back. Whether the container is active records that the shift has been applied.
 */
using Game.Ads.Banners;
using Game.Analytics.Actions;

namespace Game.Ads.Native;

/// <summary>Makes room for a native ad, asks the ad manager for it and puts a frame behind it.</summary>
public class BaseNativeBanner : INativeBanner
{
    const float Margin = 60;
    const float FrameWidth = 10;

    /// <summary>In pixels, as the ad manager reports it for every placement.</summary>
    static readonly Vector2 adSize = Vector2.Zero;

    Node dissident = null!;
    Node container = null!;
    Vector2 shift;
    Vector2 requestedPosition;
    NativeBannerSession? session;

    public void Init(Node dissident, Node container)
    {
        this.dissident = dissident;
        this.container = container;
        // The top left corner becomes the origin, which ProcessNativeBannerBg relies on when it
        // places the frame.
        container.Pivot = new(0, 1);
        container.Anchor = Anchor.TopLeft;
    }

    public virtual void Show(UIType source, Vector2 size, Vector2 offset, Vector2 position)
    {
        // Comes first because it stores requestedPosition, which both the size check and the ad's
        // corner are worked out from. Nothing moves yet.
        MakeRoom(size, offset, position);
        var positionId = NativeBannerWidget.GetAdPositionId(source);
        Analyze.Get<ActionAdtryNative>().Send(positionId);
        if (!IsAdSizeValid(size))
        {
            Analyze.Get<ActionAdtryNativeFail>().Send(positionId, ActionAdtryNativeFail.REASON_SIZE);
            return;
        }
        var corner = GetNativeBannerPos();
        session = GameAdManager.Instance.ShowNativeBanner(
            corner.Y,
            corner.X,
            isShown =>
            {
                if (isShown)
                {
                    NativeBannerShowed();
                    Analyze.Get<ActionAdtryNativeUnite>().Send(positionId);
                }
                else
                    NativeBannerShowFailed(positionId);
            }
        );
    }

    public virtual void Hide()
    {
        // Without a session there is nothing to end, so a second Hide does nothing.
        if (session is not { } ended)
            return;
        session = null;
        ended.Expired = true;
        // An ad that was not shown never moved the dialog, so there is no room to give back.
        if (!ended.Showed)
            return;
        GameAdManager.Instance.ShowBannerAd();
        GiveRoomBack();
    }

    /// <summary>Works out how far the dialog has to move down to stay clear of the ad.</summary>
    protected void MakeRoom(Vector2 size, Vector2 offset, Vector2 position)
    {
        requestedPosition = position;
        var adBottom = ScreenHelper.ConvertScreenToGame(adSize.Y + position.Y);
        // The highest place for the dialog's centre, measured from the bottom of the screen. On a
        // screen 2000 high, with size.Y 1000, adBottom 400 and no offset or notch, it is 2000 -
        // (500 + 400 + 60) = 1040.
        var limit = offset.Y + ScreenHelper.DeviceHeight - (size.Y / 2 + adBottom + Margin + GetCutOutTop());
        // Window pixels count from the top, the limit from the bottom.
        var height = ScreenHelper.DeviceHeight - ScreenHelper.WorldToScreen(dissident.WorldPosition).Y;
        // A centre at 1100 with a limit of 1040 gives -60, which is down. A centre at 900 is
        // already clear and gives 0, so the dialog never moves up.
        shift = new(0, Math.Min(0, limit - height));
    }

    protected void GiveRoomBack()
    {
        // An inactive container means the shift was not applied; subtracting it would push the
        // dialog up.
        if (!container.Active)
            return;
        dissident.Position -= shift;
        shift = requestedPosition = Vector2.Zero;
        container.Active = false;
    }

    /// <summary>The ad's top left corner, in pixels.</summary>
    protected virtual Vector2 GetNativeBannerPos() =>
        new(
            requestedPosition.X >= 0 ? requestedPosition.X : (ScreenHelper.DeviceWidth - adSize.X) / 2,
            GetCutOutTop() + requestedPosition.Y
        );

    /// <summary>A window has no notch.</summary>
    protected virtual float GetCutOutTop() => 0;

    protected virtual void NativeBannerShowed()
    {
        container.Active = true;
        dissident.Position += shift;
        ProcessNativeBannerBg();
    }

    protected virtual void NativeBannerShowFailed(string? positionId) =>
        Analyze.Get<ActionAdtryNativeFail>().Send(positionId, ActionAdtryNativeFail.REASON_OTHER);

    protected virtual void ProcessNativeBannerBg()
    {
        var scale = UIManager.Instance.GetUIComplementScaleFactor();
        // Y is negated because the ad's corner counts downwards and node positions count upwards.
        container.Position = GetNativeBannerPos() * new Vector2(scale, -scale);
        container.Size = (adSize + new Vector2(FrameWidth)) * scale;
    }

    protected virtual bool IsAdSizeValid(Vector2 size) =>
        ScreenHelper.DeviceHeight - 2 * GetCutOutTop()
        >= size.Y + Margin + ScreenHelper.ConvertScreenToGame(adSize.Y + GetNativeBannerPos().Y);
}

public sealed class iOSNativeBanner : BaseNativeBanner;

/// <summary>Shows the frame alone, to try a layout without the ad service.</summary>
public sealed class EditorNativeBanner : BaseNativeBanner
{
    /// <summary>
    /// Uses no session and sends no analytics, so Hide only has to give the room back.
    /// </summary>
    public override void Show(UIType source, Vector2 size, Vector2 offset, Vector2 position)
    {
        MakeRoom(size, offset, position);
        if (IsAdSizeValid(size))
            NativeBannerShowed();
    }

    public override void Hide() => GiveRoomBack();
}
