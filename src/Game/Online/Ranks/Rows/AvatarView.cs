using Engine.Web;

namespace Game.Online.Ranks.Rows;

/// <summary>A player's avatar: a built-in one, or a downloaded picture that covers the dish of the default one.</summary>
public sealed class AvatarView : Image
{
    const int MaxBytes = 2 << 20;
    const int MaxPixels = 2048 * 2048;
    static readonly SKImageInfo dish = new(136, 128);

    readonly Image photo = new(null) { BlocksPointer = false };
    string? shown;

    public AvatarView(float size)
        : base(Sprites.AvatarDefault)
    {
        var scale = size / Sprites.AvatarDefault.Size.X;
        Size = new(size);
        BlocksPointer = false;
        photo.Size = new Vector2(dish.Width, dish.Height) * scale;
        photo.Position = new(0, 4 * scale);
        Add(photo.With(new Mask(35 * scale)));
    }

    public bool ShowsPhoto => photo.Sprite != null;

    /// <summary>Null, and a picture that cannot be had, show the default avatar.</summary>
    public void Show(string? avatar)
    {
        if (avatar == shown)
            return;
        shown = avatar;
        photo.Sprite = null;
        var isRemote = RankManager.IsRemoteAvatar(avatar);
        Sprite = avatar == null || isRemote ? Sprites.AvatarDefault : Avatar.GetByIndex(avatar);
        if (isRemote)
            LoadRemoteAvatar(avatar!);
    }

    void LoadRemoteAvatar(string url) =>
        App.Network.Send(
            WebRequest.Get(url) with
            {
                MaxReplyBytes = MaxBytes,
            },
            reply =>
            {
                // A list may have given this view to another player meanwhile.
                if (reply.Succeeded && shown == url && !Destroyed)
                    photo.Sprite = Decode(reply.Body);
            }
        );

    /// <summary>Crops the picture to the dish. Its size is checked first, because a small file can hold a huge one.</summary>
    static Sprite? Decode(byte[] file)
    {
        using var bytes = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(bytes);
        if (codec == null || (long)codec.Info.Width * codec.Info.Height > MaxPixels)
            return null;
        using var bitmap = SKBitmap.Decode(codec);
        if (bitmap == null)
            return null;
        using var picture = SKImage.FromBitmap(bitmap);
        using var surface = SKSurface.Create(dish);
        surface.Canvas.DrawImage(picture, ((SKRect)dish.Rect).AspectFill(picture.Info.Size), Painter.Sampling);
        return Sprite.Of(surface.Snapshot());
    }
}
