/*
 * Builds the garden's scene and hands its parts to the row of levels and to the lesson. Scenery
 * gets its sprites through functions that read the shared GardenArt, so the art can be filled in
 * after the page is constructed. WaterLevelPage then switches the day and night parts and drives
 * the two widgets.
 */
using Game.Events.LevelPages.Garden.Teaching;

namespace Game.Events.LevelPages.Garden;

/// <summary>The scenery that a garden's template names.</summary>
public sealed class GardenArt
{
    public Sprite? DayWindow;
    public Sprite? NightWindow;
    public Sprite? Wisteria;
    public Sprite? Lantern;
    public Sprite? Pot;
    public Sprite? Seed;
    public Sprite? Can;
    public Sprite? Water;
}

public sealed class WaterLevelPageUI : LevelPageUI
{
    public readonly GardenArt Art = new();
    public readonly UIButton howToButton = new(Sprites.IconInfo);
    public readonly Node daytimeWindowObj;
    public readonly Node nightWindowObj;
    /// <summary>
    /// Stands almost where the resting can does, and the page shows only one of the two at a time.
    /// </summary>
    public readonly Node nightLight = new() { Position = At(170, 1100) };

    /// <summary>The can that stands on the bench by day.</summary>
    public readonly Node restingCan;
    public readonly LevelPageContent levelPageContent;
    public readonly TutorialWidget tutorialWidget;

    public WaterLevelPageUI()
    {
        daytimeWindowObj = new Scenery(() => Art.DayWindow, At(540, 672));
        nightWindowObj = new Scenery(() => Art.NightWindow, At(540, 672));
        restingCan = new Scenery(() => Art.Can, At(190, 1090)) { Scale = new(-1, 1) };
        levelPageContent = new(Art);
        // Needs the row's flower and the resting can, so both have to exist by now; the lesson
        // hides them behind its mock-up.
        tutorialWidget = new(Art, playButton, levelPageContent.Flower, restingCan);
        var side = App.Terms.RightToLeft ? -1 : 1; // opposite the info button
        var wisteria = new Scenery(() => Art.Wisteria, scale: .95f)
        {
            Anchor = side > 0 ? Anchor.Right : Anchor.Left,
            Pivot = new(0, .93f),
            Position = new(16 * side, At(0, 216).Y),
            Scale = new(-side, 1),
        };
        Scene.With(
            daytimeWindowObj,
            nightWindowObj,
            wisteria.With(Ambient.Sway(degrees: .8f, seconds: 4)),
            new Scenery(() => Art.Pot, At(540, 1070), 1.15f),
            restingCan,
            nightLight.With(
                new PulsingGlow(380) { Position = new(0, 10) },
                new Scenery(() => Art.Lantern, new(0, 24), 1.4f)
            ),
            levelPageContent
        );
        this.With(PinToCorner(92, 228, howToButton), tutorialWidget, rotateRewardWidget);
    }
}
