namespace Zuvivi.Scenes;

/// <summary>The offers that pay for a show.</summary>
internal static class ShowScenes
{
    [Scene("show-kite")]
    public static void Kite()
    {
        FlyADSystem.RefreshGardenData();
        UIManager.Show(new UIPanelData_FlyAD(null));
    }

    [Scene("show-boat")]
    public static void Boat()
    {
        AdManager.BoatADProgressCount = 6;
        UIManager.Show(
            new UIPanelData_BoatAD(
                UIPanelData_BoatAD.BoatType.Boat,
                LocalizedText.Get("UI/Shows/Boat"),
                [new RewardItem("Magic_Coin_2_Root", 2, "")],
                [new RewardItem("Premium_2_Root", 1, "")],
                null
            )
        );
    }

    [Scene("show-shop")]
    public static void Shop()
    {
        FreshmanRewardSystem.Instance.SetADShopPushedState(true);
        UIManager.Show(new UIPanelData_DailyActivity(UIPanel_DailyActivity.ShopTab));
    }

    [Scene("show-earn-energy", Backdrop.Garden)]
    public static void EarnEnergy() => UIManager.Show(new ModalDialogDefinition(Component_ModalEarnChalice.Panel));
}
