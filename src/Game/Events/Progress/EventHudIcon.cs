namespace Zuvivi.Events;

/// <summary>An event's HUD button: an animated item or a picture, a countdown and a marker.</summary>
public sealed class EventHudIcon : Component
{
    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private Component_DrawnObjectIcon item { get; set; } = null!;

    [Authored]
    private Label countdownLabel { get; set; } = null!;

    [Authored]
    private SceneObject pip { get; set; } = null!;

    /// <param name="iconName">An item; empty for the template's own picture.</param>
    public void SetEventBtnIcon(string iconName)
    {
        item.Object.SetActive(iconName.Length > 0);
        picture.Object.SetActive(iconName.Length == 0);
        if (iconName.Length > 0)
            DrawnObject.CreateIcon_ForUI(iconName, item, false);
    }

    public void SetCountdown(string text) => countdownLabel.Text = text;

    public void SetPip(bool isShown) => pip.SetActive(isShown);
}
