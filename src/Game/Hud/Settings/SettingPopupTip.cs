namespace Zuvivi.Hud;

/// <summary>The bubble that explains a switch. Its parent stands where the tip's button is.</summary>
public sealed class SettingPopupTip : Component
{
    [Authored]
    public Component_UITransition transition { get; private set; } = null!;

    [Authored]
    private SceneObject arrowUp { get; set; } = null!;

    [Authored]
    private SceneObject arrowDown { get; set; } = null!;

    public void Show(bool below)
    {
        Object.LocalPosition = new Vector3(255, below ? -134 : 134, 0);
        SetArrow(showUp: below);
        transition.Show();
    }

    public void SetArrow(bool showUp)
    {
        arrowUp.SetActive(showUp);
        arrowDown.SetActive(!showUp);
    }
}
