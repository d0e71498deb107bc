namespace Game.Shell.Widgets.Themed;

/// <summary>Looks after the way that is being played.</summary>
public abstract class UIModeWidget : Component
{
    public abstract void ReFreshUI(EGameMode mode);
}

/// <summary>One value for each of the three; any other way of playing leaves the node as it is.</summary>
public abstract class UIModeWidget<T>(T normal, T hell, T puzzle) : UIModeWidget
{
    public override void ReFreshUI(EGameMode mode)
    {
        if (mode is EGameMode.Tradition or EGameMode.Hell or EGameMode.Puzzle)
            Show(
                mode switch
                {
                    EGameMode.Hell => hell,
                    EGameMode.Puzzle => puzzle,
                    _ => normal,
                }
            );
    }

    protected abstract void Show(T value);
}

public sealed class UIModeImage(Sprite normalSprite, Sprite hellSprite, Sprite puzzleSprite)
    : UIModeWidget<Sprite>(normalSprite, hellSprite, puzzleSprite)
{
    protected override void Show(Sprite value) => (Node as Image)?.Sprite = value;
}

public sealed class UIModeText(SKColor normalColor, SKColor hellColor, SKColor puzzleColor)
    : UIModeWidget<SKColor>(normalColor, hellColor, puzzleColor)
{
    protected override void Show(SKColor value) => (Node as Text)?.Color = value;
}

public sealed class UIModeGameObject(bool normal, bool hell, bool puzzle) : UIModeWidget<bool>(normal, hell, puzzle)
{
    protected override void Show(bool value) => Node.Active = value;
}

/// <summary>A button's picture at rest and while it is held. In any other way of playing it has none.</summary>
public sealed class UIModeButton(
    Sprite normalSprite,
    Sprite normalClickSprite,
    Sprite hellSprite,
    Sprite hellClickSprite,
    Sprite puzzleSprite,
    Sprite puzzleClickSprite
) : UIModeWidget, IPress
{
    (Sprite? Normal, Sprite? Clicked) sprites;

    public override void ReFreshUI(EGameMode mode)
    {
        sprites = mode switch
        {
            EGameMode.Tradition => (normalSprite, normalClickSprite),
            EGameMode.Hell => (hellSprite, hellClickSprite),
            EGameMode.Puzzle => (puzzleSprite, puzzleClickSprite),
            _ => (null, null),
        };
        Show(sprites.Normal);
    }

    public void OnDown(Pointer pointer) => Show(sprites.Clicked);

    public void OnUp(Pointer pointer) => Show(sprites.Normal);

    void Show(Sprite? sprite) => Node.Find<Image>()?.Sprite = sprite;
}
