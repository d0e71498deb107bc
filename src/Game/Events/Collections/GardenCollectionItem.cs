/*
 * Takes the medal with the highest Id as the furthest and writes its picture, event title and date
 * into the three widgets; an empty list leaves them as they were.
 */
using Game.Events.Medals;

namespace Game.Events.Collections;

/// <summary>Writes a garden's furthest flower into a picture and two texts.</summary>
public sealed class GardenCollectionItem(Image main, Text title, Text dateText)
{
    public void SetData(int activityId, string titleKey, string titleDefault, List<Medal> medals)
    {
        if (medals.MaxBy(static medal => medal.Id) is not { } furthest)
            return;
        main.Sprite = MedalManager.Instance.LoadMedalSprite(activityId, furthest.Id);
        title.Value = CollectionItem.TitleOf(titleKey, titleDefault);
        dateText.Value = furthest.GotTime;
    }
}
