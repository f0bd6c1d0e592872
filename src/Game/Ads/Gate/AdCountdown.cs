namespace Zuvivi.Ads;

/// <summary>Counts the seconds to an automatic video down on a label.</summary>
/// <param name="text">Has "{0}" for the seconds.</param>
internal sealed class AdCountdown(Label label, string text, float delay)
{
    // So that the first number shows too.
    private const float Grace = 0.5f;

    private readonly Timer WaitForToTime = new(delay + Grace);
    private int ShowTime = -1;

    /// <summary>True once the time is up.</summary>
    public bool Advance(float seconds)
    {
        WaitForToTime.Update(seconds);
        int left = Math.Clamp((int)WaitForToTime.TimeLeft, 0, Math.Max(0, (int)delay));
        if (left != ShowTime)
            label.Text = text.Replace("{0}", (ShowTime = left).ToThousandthString(), StringComparison.Ordinal);
        return WaitForToTime.Done;
    }
}
