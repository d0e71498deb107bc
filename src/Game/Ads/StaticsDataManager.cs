/*
 * Offers a Save that does nothing, so calling it stores no data.
 */
namespace Game.Ads;

[Unbuilt]
public sealed class StaticsDataManager : Manager<StaticsDataManager>
{
    public void Save() { }
}
