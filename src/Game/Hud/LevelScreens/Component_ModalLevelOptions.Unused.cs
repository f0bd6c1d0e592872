namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_ModalLevelOptions
{
    public static void ShowCampOptions() => Show();
}
