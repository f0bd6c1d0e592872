namespace Zuvivi.Hud;

/// <summary>A retired event countdown; it keeps its label empty.</summary>
public sealed class HUD_EventCountdown : Component
{
    [Authored]
    private Label Label { get; set; } = null!;

    public void RefreshText() => Label.Text = "";

    protected override void OnFrame() => RefreshText();
}
