namespace Game.Shell.Widgets.Themed;

/// <summary>A component whose node looks different in each game mode.</summary>
public abstract class UIModeWidget : Component
{
    public abstract void ReFreshUI(EGameMode mode);
}

/// <summary>Holds a value each for classic, hard and puzzle mode; any other mode leaves the node as it is.</summary>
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

/// <summary>Sets a button's normal and pressed sprite by game mode; in any other mode it has none.</summary>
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
