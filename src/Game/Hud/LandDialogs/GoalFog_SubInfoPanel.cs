/*
 * Lists up to three ways to get what the fog asks for: the shop's egg tab, the book and the
 * premium shop. Each showing works out anew which ways are open, hides the rest and lays out the
 * grid. The clicks are wired once in InitPanel and lead to the shop, the HUD handler and the
 * purchase button's own event.
 */
namespace Zuvivi.Hud;

/// <summary>Tells where to get what the fog asks for.</summary>
public sealed class GoalFog_SubInfoPanel : PopupUIBase
{
    [Authored]
    private Label? title { get; set; }

    [Authored]
    private Grid ways { get; set; } = null!;

    [Authored]
    private Button? btn_shop { get; set; }

    [Authored]
    private Button? btn_elvesBook { get; set; }

    [Authored]
    private Button? btn_premiumShop { get; set; }

    [Authored]
    private Label? getLabel { get; set; }

    [Authored]
    private Label? shopLabel { get; set; }

    [Authored]
    private Label? shopGoLabel { get; set; }

    [Authored]
    private Label? elvesBookLabel { get; set; }

    [Authored]
    private Label? elvesBookGoLabel { get; set; }

    [Authored]
    private Label? premiumShopLabel { get; set; }

    [Authored]
    private Label? premiumShopGoLabel { get; set; }

    /// <summary>Elves that come from outside come home: an island's fog goes only by merging.</summary>
    public static bool HasWays => Game.InAHomeArea;

    /// <summary>
    /// The book counts as open just when its button on the main panel is active; a missing common
    /// UI, main panel or button gives false.
    /// </summary>
    private static bool IsBookOpen => CommonUISystem.Instance?.mainPanel.OrNone()?.Obj_ZuviviBookButton is { Active: true };

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        // The shop learns with this count which of its tabs are open.
        Currencies.UpdateShopPips();
        // The tab's state is read after the count above, which brings it up to date. ShowWay
        // switches the button's parent, so everything under that parent comes and goes with the
        // button.
        ShowWay(btn_shop, Component_UberShop.GetCanActiveAtIndex(Component_UberShop.EggTab));
        ShowWay(btn_elvesBook, IsBookOpen);
        ShowWay(btn_premiumShop, Game.CanMakePurchase);
        // The grid is laid out once the ways have been switched, so that it works from the final
        // set.
        ways.Reposition();
        title?.Text = LocalizedText.Get("Script/Fog_3");
        getLabel?.Text = LocalizedText.Get("Script/Fog_4");
        shopLabel?.Text = LocalizedText.Get("Script/Fog_5");
        elvesBookLabel?.Text = LocalizedText.Get("Script/Fog_6");
        premiumShopLabel?.Text = LocalizedText.Get("Script/Fog_7");
        foreach (var go in new[] { shopGoLabel, elvesBookGoLabel, premiumShopGoLabel })
            go?.Text = LocalizedText.Get("Script/Fog_2");
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_shop.OnClick(static () =>
        {
            // The tab is chosen before the shop opens, so that the shop can start on it.
            UberShopSystem.currentTabIndex = Component_UberShop.EggTab;
            UIPanel_MainPanel.OpenUberShop();
        });
        btn_elvesBook.OnClick(InLevel_UIEventHandler.ShowZuviviBook);
        btn_premiumShop.OnClick(Component_PremiumPurchaseButton.Event_Tapped);
    }

    // No way may lead to a locked door.
    private static void ShowWay(Button? go, bool isOpen) => go.OrNone()?.Object.Parent.TrySetActive(isOpen);
}
