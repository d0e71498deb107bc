/*
 * Holds the state of one level and draws it as an entry of the garden's row. The page makes a
 * CropLevel from each config row, and LevelPageContent sets its flags and passes them to ShowItem
 * when the row updates an entry. ShowItem picks one of three looks, and each look ends in Show,
 * which changes the picture and its label together.
 */
namespace Game.Events.LevelPages.Garden;

/// <summary>A level as the garden's row shows it.</summary>
public sealed class CropLevel(ActivityLevelConfig row)
{
    public string Name { get; } = $"{row.id}";

    /// <summary>The reward is a medal, so winning the level grows a flower.</summary>
    public bool IsCrop => row.reward_type is not (ActivityDefine.Reward_None or ActivityDefine.Reward_Rotate);
    public bool IsBox => row.reward_type == ActivityDefine.Reward_Rotate;
    public bool IsLocked { get; set; }
    public bool IsCompleted { get; set; }

    /// <summary>Hidden, because its can is leaving to water the flower.</summary>
    public bool InAniNotShow { get; set; }
}

/// <summary>An entry of the row: a numbered plate, a watering can or a gift.</summary>
public sealed class LevelItem : Node
{
    readonly GardenArt art;
    readonly Scenery marker = new(static () => Sprites.NodeHint, scale: 1.4f);
    readonly Image picture = new(null) { Position = new(0, 4) };
    readonly Text number = new("", Theme.RowFont);
    readonly Badge tag = new("", Theme.Ink, Theme.CaptionFont) { Position = new(28, -70) };

    public LevelItem(GardenArt art)
    {
        this.art = art;
        Touchable = false;
        this.With(marker.With(Ambient.Pulse()), picture, number, tag);
    }

    public void ShowItem(string name, bool completed, bool locked, bool isCrop, bool isBox)
    {
        // Both labels get the text, and Show then leaves at most one of them visible.
        number.Value = tag.Value = name;
        if (isCrop)
            SetPot(completed);
        else if (isBox)
            SetBox(completed);
        else
            SetLevel(completed, locked);
        // Only a level that is open and not yet won pulses.
        marker.Active = !completed && !locked;
    }

    public void DisApply() => marker.Active = false;

    void SetLevel(bool completed, bool locked)
    {
        Show(
            completed ? Sprites.PlateWon
                : locked ? Sprites.PlateLocked
                : Sprites.PlateCurrent,
            label: number
        );
        number.Color = locked && !completed ? Theme.Porcelain : Theme.Ink;
    }

    void SetPot(bool completed)
    {
        // A won crop gets the same plate as a plain won level, while an unwon one shows the can
        // whether it is locked or not.
        if (completed)
            SetLevel(completed, locked: false);
        else
            Show(art.Can, label: tag, WateringCan.RowScale);
    }

    void SetBox(bool completed) => Show(completed ? Sprites.GiftOpen : Sprites.GiftClosed, label: null, scale: .95f);

    void Show(Sprite? sprite, Node? label, float scale = 1)
    {
        picture.Show(sprite, scale);
        // With a null label, as for a gift, both texts are hidden.
        number.Active = label == number;
        tag.Active = label == tag;
    }
}
