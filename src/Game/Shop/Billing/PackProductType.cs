namespace Zuvivi.Shop;

/// <summary>How often the store sells a pack.</summary>
public enum PackProductType
{
    Consumable = 0,
    OneTime = 1,
    Subscription = 2,
}
