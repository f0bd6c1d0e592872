namespace Zuvivi.Hud;

/// <summary>Lies in the sign beside a HUD button, and clicks the button when it is clicked.</summary>
public sealed class HudNewsSign : Component
{
    protected override void OnStarted() => Object.Add<Button>().Clicked += () => UiEvents.ClickCovered(Object.Parent?.Parent);
}
