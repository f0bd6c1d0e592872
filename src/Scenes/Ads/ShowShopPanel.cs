namespace Zuvivi.Scenes;

/// <summary>A window around the show shop's tab.</summary>
public sealed class ShowShopPanel : PopupUIBase
{
    public const string Panel = "Example_ShowShop";
}
