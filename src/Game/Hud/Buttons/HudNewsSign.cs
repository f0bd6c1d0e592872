namespace Zuvivi.Hud;

/// <summary>Stands at a HUD button, and clicks it when it is clicked.</summary>
public sealed class HudNewsSign : Component
{
    protected override void OnStarted() => Object.Add<Button>().Clicked += () => UiEvents.ClickCovered(Object.Parent);
}
