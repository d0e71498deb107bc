namespace Game.Platform.Ios;

/// <summary>An alternative app icon in every size that iOS asks for.</summary>
public sealed record IconSet(
    string Name,
    Sprite Icon20x20_1x,
    Sprite Icon20x20_2x,
    Sprite Icon20x20_3x,
    Sprite Icon29x29_1x,
    Sprite Icon29x29_2x,
    Sprite Icon29x29_3x,
    Sprite Icon40x40_1x,
    Sprite Icon40x40_2x,
    Sprite Icon40x40_3x,
    Sprite Icon60x60_2x,
    Sprite Icon60x60_3x,
    Sprite Icon76x76_1x,
    Sprite Icon76x76_2x,
    Sprite Icon83_5x83_5_2x,
    Sprite Icon1024x1024
);
