namespace Zuvivi.Hud;

/// <summary>What a player can do about the running level.</summary>
[Pending]
public static partial class Component_ModalLevelOptions
{
    public static void Event_CampButtonPressed() { }
}
