namespace Zuvivi.Offers;

/// <summary>Two rows of reward cards, of which one slides in while the other leaves.</summary>
public sealed class PackSlide : Component
{
    private float elapsed;
    private float duration;
    private int direction;

    [Authored]
    private PackContents shown { get; set; } = null!;

    [Authored]
    private PackContents spare { get; set; } = null!;

    /// <summary>How far a row moves to be out of sight.</summary>
    [Authored]
    private float distance { get; set; } = 1500;

    public bool IsSliding => direction != 0;

    /// <param name="from">1 slides in from the right, -1 from the left, 0 shows at once.</param>
    public void Show(List<GiftReward> rewards, int from, float seconds)
    {
        if (from != 0)
            (shown, spare) = (spare, shown);
        (direction, elapsed, duration) = (from, 0, seconds);
        shown.Object.SetActive(true);
        shown.Show(rewards);
        Place(0);
    }

    protected override void OnFrame()
    {
        if (!IsSliding)
            return;
        elapsed += Session.Clock.FrameTime;
        if (elapsed >= duration)
            direction = 0;
        Place(1 - MathF.Pow(1 - elapsed / duration, 3));
    }

    private void Place(float progress)
    {
        shown.Object.LocalPosition = shown.Object.LocalPosition with { X = direction * distance * (1 - progress) };
        spare.Object.LocalPosition = spare.Object.LocalPosition with { X = -direction * distance * progress };
        spare.Object.SetActive(IsSliding);
    }
}
