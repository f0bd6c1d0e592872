namespace Zuvivi.DevTools;

/// <summary>A desktop has no store to ask for a review in.</summary>
public sealed class NativeReviewRequest : Component
{
    [Authored]
    public void RequestReview() { }
}
