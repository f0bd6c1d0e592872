namespace Zuvivi.Hud;

/// <summary>Keeps the camera still.</summary>
[Pending]
public sealed partial class Component_Button_ScrollLock : Component
{
    public static void Init_LevelLoaded()
    {
    }

    public void Shake(bool isOn)
    {
    }
}
