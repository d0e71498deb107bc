/*
 * Shows one jigsaw picture at a time, with buttons to leaf between the first and the current one.
 * OnEnable chooses where to start, and from then on ShowPicture sets everything that depends on
 * the id. A complete picture is drawn whole and opens the gallery on a click; an incomplete one
 * appears faintly under its grid, with the collected fragments on top. Progress lives in
 * JigsawManager, and the page keeps only the id on view.
 */
using Game.Shell.Assets;

namespace Game.Progression.Jigsaw;

/// <summary>Leafs through the pictures reached so far. It opens anew whenever it is switched on.</summary>
public sealed class JigsawUI : Page
{
    const float MissingAlpha = .15f;
    const float EffectSeconds = 6;
    static readonly Vector2 pictureSize = new(Fragment.WidthInPixels, Fragment.HeightInPixels);

    public readonly UIButton Previous = new(Sprites.IconBack) { Position = At(380, 1560) };
    public readonly UIButton Next = new(Sprites.IconNext) { Position = At(700, 1560) };
    public readonly UIButton Picture = new() { Size = pictureSize };

    /// <summary>
    /// The layers on the button let the pointer through, so that a click on the picture reaches the
    /// button.
    /// </summary>
    readonly Image image = new(null) { Size = pictureSize, BlocksPointer = false };
    readonly Image middle = new(null) { Size = pictureSize, BlocksPointer = false };
    readonly FragmentGenerator generator = new();
    readonly PageText number = new("", Theme.ButtonFont) { Position = At(540, 1560), LeftToRight = true };
    readonly PageText guide = new(TextString.ui_jigsaw_guide) { Position = At(540, 1700), Size = new(900, 110) };
    Particles? effect;
    int id;

    public JigsawUI()
        : base(Sprites.PagePuzzle)
    {
        Previous.actionClick = () => ShowPicture(id - 1);
        Next.actionClick = () => ShowPicture(id + 1);
        Picture.actionClick = OpenGallery;
        var frame = new Surface(Panel.Style(40))
        {
            Size = pictureSize + new Vector2(56),
            Scale = new(1.25f),
            Position = At(540, 920),
        };
        this.With(
            new PageText(TextString.ui_jigsaw_title, Theme.PageTitleFont) { Position = At(540, 300) },
            frame.With(Picture.With(image, middle, generator)),
            Previous,
            number,
            Next,
            guide
        );
    }

    static JigsawManager Jigsaw => JigsawManager.Instance;

    protected override void OnEnable()
    {
        var first = Jigsaw.GetViewId();
        // While no fragment of the current picture is collected, the page opens one picture
        // earlier: a saved 4 gives 3. The first picture has none before it.
        if (Jigsaw.AllLocked() && first != JigsawDefine.FirstId)
            first--;
        if (Jigsaw.TakeEffect())
            Run(Celebrate());
        // Read before it is marked as played, because marking makes IsNeedPlayGuide false. The
        // guide is therefore shown at one opening only.
        guide.Active = Jigsaw.IsNeedPlayGuide();
        if (guide.Active)
            Jigsaw.MarkGuidePlayed();
        ShowPicture(first);
    }

    /// <summary>
    /// Leaving the page within the six seconds of the celebration removes the petals at once.
    /// </summary>
    protected override void OnDisable() => effect?.Destroy();

    void ShowPicture(int pictureId)
    {
        id = pictureId;
        // Leafing stops at the current picture: if that is 5, the button is there on 4 and gone on
        // 5, so later pictures cannot be reached.
        Next.Active = id < Jigsaw.GetCurrentPicId();
        Previous.Active = id > JigsawDefine.FirstId;
        number.Value = $"{id} / {JigsawDefine.MaxPicId}";
        // Done before the config is looked up, so that the fragments of the previous picture
        // vanish even if this one has no config.
        generator.HideAll();
        // Can move the saved start page. If 3 is saved and 4 is current, seeing 3 saves 4 for the
        // next opening.
        Jigsaw.View(id);
        if (!JigsawHandler.GetJigsawConfigById(id, out var config))
            return;
        var complete = Jigsaw.IsUnlockedImage(id);
        middle.Sprite = ResourceManager.Instance.LoadSpriteFromBundleSync(JigsawHandler.MiddleRes(config));
        middle.Active = !complete;
        image.Sprite = ResourceManager.Instance.LoadSpriteFromBundleSync(JigsawHandler.ResPath(config));
        image.Alpha = complete ? 1 : MissingAlpha;
        Picture.Interactable = complete;
        // An incomplete picture is the current one, whose flags the generator reads. A complete
        // one needs no fragments, as its image is fully opaque.
        if (!complete)
            generator.Show(id);
    }

    void OpenGallery()
    {
        if (JigsawHandler.GetJigsawConfigById(id, out var config))
            UIManager.Instance.Show(UIType.Gallery, config, audioType: GameAudioType.AudioDlgShow);
    }

    IEnumerator<Wait> Celebrate()
    {
        effect = Add(new Particles(ParticlePresets.Petals, ParticlePresets.MaxPetals) { Position = At(540, 440) });
        effect.Burst(ParticlePresets.MaxPetals, new Rect(new(-400, 0), new(800, 0)));
        AudioPlayer.PlayAudio(GameAudioType.AudioRecordBreaking);
        yield return Wait.Seconds(EffectSeconds);
        effect.Destroy();
    }
}
