using Zuvivi.Tests.Loot;

namespace Zuvivi.Tests.Shop;

/// <summary>Base of the tests that shop with clicks in a running game.</summary>
public abstract class CoinShopTest : RewardGameTest
{
    protected static UIPanel_MainPanel Hud => CommonUISystem.Instance!.mainPanel!;

    protected Component_UberShop Stall { get; private set; } = null!;

    protected List<CommonShopCardItem> Cards => Stall.TabButtons[UberShopSystem.currentTabIndex].Shelf.Cards;

    protected static int Amount(CurrencyID currency) => Currencies.GetCurrencyAmount(currency);

    protected static void Have(CurrencyID currency, int amount) =>
        Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(currency, amount - Amount(currency), "test");

    protected static void HaveStars(int stars) => Session.Of<LevelDataManager.State>().TotalLevelStarsEarned = stars;

    protected static int ShownPrice(CommonShopCardItem card) =>
        int.Parse(card.Object.Find("Buy/Label")!.Get<Label>()!.Text, System.Globalization.CultureInfo.InvariantCulture);

    protected void Open(int tab)
    {
        Assert.That(UIManager.GetCurrentActiveUI()?.Name, Is.Null, "a panel covers the shop button");
        game.Click(Hud.UberShopButton!.Object);
        Stall = game.Panel<Component_UberShop>();
        game.Click(Stall.TabButtons[tab].Object);
        Assert.That(UberShopSystem.currentTabIndex, Is.EqualTo(tab));
    }

    protected void Close()
    {
        game.Host.Hand.Type(Key.Escape);
        game.Until(() => !UIManager.HasUI && !UIManager.IsBusy);
    }

    protected CommonShopCardItem Card(string item) => Cards.Single(card => card.Row.TemplateName == item);

    /// <summary>Scrolls to a card and clicks it.</summary>
    protected void Press(CommonShopCardItem card)
    {
        if (Cards.Count > 5)
        {
            UIUtil.UIScrollViewCenterOnTarget(card.Object.GetAbove<ScrollView>(), card.Object, 30);
            game.Host.Frames(30);
        }
        game.Click(card.Object);
    }

    /// <summary>Confirms the date when the clock was set back.</summary>
    protected void RestartAfter(int days)
    {
        game = game.Restart(TimeSpan.FromDays(days));
        if (days >= 0)
            return;
        game.Panel<Component_ModalDialog2ButtonPlain>().MainButtonPressed();
        Seconds(20);
    }

    protected void PassTime(string span)
    {
        game.Run("clock " + span);
        Seconds(2);
    }
}
