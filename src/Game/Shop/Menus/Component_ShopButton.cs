namespace Zuvivi.Shop;

/// <summary>The badge of the HUD's shop button and of a shop tab.</summary>
public sealed class Component_ShopButton : Component
{
    [Authored]
    public SceneObject Button_Pip { get; set; } = null!;

    [Authored]
    public Label Button_PipCount { get; set; } = null!;

    /// <summary>The tab was looked at while this panel existed.</summary>
    public bool hasChecked { get; set; }

    /// <summary>Every tab that is available was looked at since the game started.</summary>
    public static bool CheckAllShop() =>
        (!Component_TimedShopMenu.IsEnabled || UberShopSystem.WasLookedAt(Component_UberShop.TimedTab))
        && (!Component_ShopMenu.IsEggShopActive || UberShopSystem.WasLookedAt(Component_UberShop.EggTab))
        && (!Component_ShopMenu.IsShopActive || UberShopSystem.WasLookedAt(Component_UberShop.ChestTab))
        && (!Component_BuildMenu.IsBuildShopActive || UberShopSystem.WasLookedAt(Component_UberShop.BuildTab));

    public void SetPipStatus(int count, bool unActive) =>
        Show(count != 0 || !hasChecked && !unActive, count != 0 ? count.ToThousandthString() : "!");

    public void SetPipStatusInHome(int num) => Show(num != 0 || !CheckAllShop(), "!");

    private void Show(bool isShown, string text)
    {
        Button_Pip.SetActive(isShown);
        Button_PipCount.Text = text;
    }
}
