namespace Zuvivi.Loot;

/// <summary>The way to the chests that levels bring.</summary>
[Pending]
public sealed partial class Component_VictoryChestsEntryButton : Component
{
    public void RefreshMainPanelChestBtn() { }
    [Authored] public void OpenChestRoom() { }
}
