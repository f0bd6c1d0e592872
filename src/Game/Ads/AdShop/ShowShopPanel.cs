namespace Zuvivi.Ads;

/// <summary>A window around the show shop's tab, for its scene and tests until the daily panel holds the tab.</summary>
public sealed class ShowShopPanel : PopupUIBase
{
    public const string Panel = "Example_ShowShop";
}
