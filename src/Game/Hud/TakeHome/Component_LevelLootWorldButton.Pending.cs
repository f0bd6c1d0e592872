/*
 * Holds a ShowIfHidden marked as Pending, whose empty body changes nothing.
 */
namespace Zuvivi.Hud;

public partial class Component_LevelLootWorldButton
{
    [Pending] public static void ShowIfHidden() { }
}
