namespace Zuvivi.Shop;

/// <summary>
/// Card widgets that no panel makes: Component_PremiumMenuScrollItem_DailyFree, UI_CollectedGems_Item,
/// UI_CompetitionShop_PayCard, UI_PremiumShop_AutoChooseShopCard and UI_PushPack_CardItem.
/// </summary>
[Pending]
public static class UnusedShopCards;
