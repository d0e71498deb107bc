namespace Game.Platform.Ios;

public static class NativeReviewRequest
{
    /// <summary>Does nothing, because only iOS has a rating prompt of its own.</summary>
    public static void RequestReview() { }
}
