namespace Zuvivi.Shop;

/// <summary>Shows what a chest can give, and with what chance.</summary>
[Pending]
public sealed partial class Component_LootInfoButton : Component
{
    public void SetObject(MatchObjectDefinition def) { }

    [Authored] public void Clicked() { }
}
