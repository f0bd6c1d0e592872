namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Component_ModalLevelOptions
{
    public static void ShowCampOptions() => Show();
}
