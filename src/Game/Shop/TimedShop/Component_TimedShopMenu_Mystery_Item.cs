namespace Zuvivi.Shop;

/// <summary>Stands in place of the mystery good, with a tick for each of the other four that is sold out.</summary>
public sealed class Component_TimedShopMenu_Mystery_Item : Component
{
    /// <summary>Its children are the four ticks.</summary>
    [Authored]
    public SceneObject TickSceneObjects { get; private set; } = null!;

    public void RefreshTicks()
    {
        foreach (var (tick, entry) in TickSceneObjects.Children.Zip(ShopSaveManager.SmartTimedShopEntries))
            tick.SetActive(entry.IsSoldOut);
    }
}
