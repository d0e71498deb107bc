/*
 * Shows one completed picture in a dialog with a share button. JigsawUI opens it with the
 * picture's config, and each showing loads the sprite from the path that JigsawHandler builds. The
 * button's action is set once, on creation, and does not depend on the picture.
 */
using Game.Platform.DeviceTools;
using Game.Shell.Assets;

namespace Game.Progression.Jigsaw;

/// <summary>A completed picture, to look at and to share.</summary>
public sealed class GalleryUI : Dialog
{
    public readonly Image Picture = new(null) { Size = new(Fragment.WidthInPixels, Fragment.HeightInPixels) };
    public readonly UIButton Share = new(TextString.ui_jigsaw_share, ButtonStyle.Primary, Sprites.IconShare)
    {
        Grows = true,
    };

    public GalleryUI()
        : base(TextString.ui_jigsaw_title)
    {
        AddRows(new Node { Size = Picture.Size }.With(Picture), new ButtonRow(Share));
        CloseOnOutsideClick();
    }
}

/// <summary>Opened with the picture's <see cref="JigsawConfig"/>.</summary>
public sealed class GalleryLogic : DialogLogic<GalleryUI>
{
    protected override void OnCreate() => UI.Share.actionClick = static () => LocalService.ShareWithText("");

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // Without a config the image keeps its previous sprite, which is none at the first
        // opening.
        if (Arg is JigsawConfig config)
            UI.Picture.Sprite = ResourceManager.Instance.LoadSpriteFromBundleSync(JigsawHandler.ResPath(config));
    }
}
