namespace Zuvivi.Loot;

public sealed partial class Component_VictoryChestsEntryButton
{
    [Pending] public bool CheckActiveState() => false;
    [Pending] public static void ShowChestHUD(bool showFront) { }
}
