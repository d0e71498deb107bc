/*
 * Offers a review call with an empty body, so nothing opens.
 */
namespace Game.Platform;

[Unbuilt]
public static class LocalService
{
    public static void ToAppReview() { }
}
