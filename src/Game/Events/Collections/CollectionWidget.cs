using Game.Events.Medals;

namespace Game.Events.Collections;

/// <summary>A medal on its stand with the date it was earned, or the outline of one that is still to come.</summary>
public sealed class CollectionWidget : CollectionItem
{
    const float MedalScale = .8f;

    static readonly Vector2 medalCenter = new(0, 126);

    public readonly Image Icon = new(null) { Position = medalCenter };
    public readonly PageText Label = new("", Theme.CaptionFont) { Position = new(0, -116), Size = new(272, 0) };
    public readonly Label Date = new("", Theme.BadgeFont) { LeftToRight = true };
    public readonly Badge New = new(TextString.ui_collection_new, Theme.Coral) { Position = new(88, 224) };

    readonly Node earned = new();
    readonly Image empty = new(Sprites.MedalEmpty)
    {
        Position = medalCenter,
        Size = Sprites.MedalEmpty.Size * MedalScale,
    };

    /// <param name="labelled">Names the event under the shelf, for shelves that have no title.</param>
    public CollectionWidget(bool labelled)
    {
        var stand = new Image(Sprites.MedalStand) { Position = new(0, 2), Size = Sprites.MedalStand.Size * .9f };
        var plate = new Box(Theme.Porcelain, 14) { Position = new(0, -58), Size = new(216, 44) };
        Label.Active = labelled;
        this.With(empty, earned.With(Icon, stand, plate.With(Date), Label, New));
    }

    public override void SetData(int activityId, string titleKey, string titleDefault, Medal medal)
    {
        Date.Value = medal.GotTime;
        New.Active = MedalManager.Instance.IsNew(medal);
        SetInfo(activityId, medal.Id, TitleOf(titleKey, titleDefault));
        SetActive(true);
    }

    public override void SetDefault() => SetActive(false);

    /// <summary>Switches between the medal and the empty place.</summary>
    public void SetActive(bool active)
    {
        earned.Active = active;
        empty.Active = !active;
    }

    public void SetInfo(int activityId, int medalId, string label)
    {
        Label.Value = label;
        Icon.Sprite = MedalManager.Instance.LoadMedalSprite(activityId, medalId);
        Icon.Size = Icon.NaturalSize * MedalScale;
    }
}
