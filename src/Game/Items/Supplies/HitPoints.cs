namespace Zuvivi.Items;

/// <summary>How many hits an item still bears, and the bar that shows it for a while after each.</summary>
public sealed class HitPoints(DrawnObject item)
{
    private const float LeastChange = 0.001f;
    private const float AsGoodAsNone = 0.01f;
    private const float BarSeconds = 6;
    private const float ShortestBar = 300;

    private readonly Timer barTime = new(BarSeconds);
    private Component_ProgressMeter? meter;

    public float Left { get; set; }

    /// <summary>Hits have used them up.</summary>
    public bool AreGone { get; private set; }

    private int Full => item.Definition?.StartingHP ?? 0;

    /// <returns>True when the item died of it.</returns>
    public bool Change(float delta)
    {
        if (MathF.Abs(delta) < LeastChange || AreGone)
            return false;
        Left += delta;
        ShowBar();
        if (Left <= AsGoodAsNone)
        {
            (Left, AreGone) = (0, true);
            item.DieFromNoHP();
            return true;
        }
        UpdateBar();
        barTime.Reset();
        return false;
    }

    public void ShowBar()
    {
        if (item.HasProgressMeter)
            return;
        barTime.Set(BarSeconds);
        meter = item.AttachProgressBar("WorldUI_Slider_HP_Normal");
        // Tougher things have longer bars.
        float toughness = (float)Full / MatchObjectDefinition.s_maxStartingHPFound;
        if (meter?.ProgressBarSlider?.Get<Widget>() is { } bar)
            bar.Size = bar.Size with { X = (int)(ShortestBar + toughness * Math.Max(0, bar.Size.X - ShortestBar)) };
        item.StartRoutine(HideBarLater());
    }

    public void UpdateBar()
    {
        // Another bar, such as that of a harvest, may stand there instead.
        if (meter.OrNone() is not { } own || item.m_meter != own)
            return;
        if (own.ProgressBarSlider is { } bar)
            bar.Value = Left / Full;
        if (own.OptionalLabel is { } label)
            label.Text = NumberText.Of($"{LocalizedText.Get("Script/LifeLabel")} {(Left is > LeastChange and < 1 ? 1 : (int)Left)}/{Full}");
    }

    private System.Collections.IEnumerator HideBarLater()
    {
        var shown = meter;
        while (shown.Exists() && !barTime.Done)
        {
            barTime.Update(Session.Clock.FrameTime);
            yield return null;
        }
        if (shown.Exists() && item.m_meter == shown && item.MatchState != MatchStateID.ExChange)
            item.DetachProgressBar();
    }
}
