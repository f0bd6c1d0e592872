namespace Zuvivi.Tests.Shop;

public sealed class TimedShopTests : CoinShopTest
{
    private static List<SaveData_TimedShopEntry> Entries => ShopSaveManager.SmartTimedShopEntries;

    private static (string Item, int Limit, int Bought)[] Day =>
        [.. Entries.Select(static entry => (entry.m_templateId, entry.m_saleLimit, entry.m_timesPurchased))];

    [Test]
    public void TheTabAndTheHudIconWaitForTheQuestShip() =>
        Assert.That(
            (Component_UberShop.GetCanActiveAtIndex(Component_UberShop.TimedTab), Hud.icon_TimedShop!.Object.Find("Goods")!.Active),
            Is.EqualTo((false, false))
        );

    [Test]
    public void TheHudIconFollowsNoPurchaseModeWithoutAReload()
    {
        LetShipCome();
        foreach (bool isOn in new[] { true, false })
        {
            Game.NoPurchaseModeOn = isOn;
            game.Host.Frames(2);
            Assert.That(Hud.icon_TimedShop!.Object.Find("Goods")!.Active, Is.EqualTo(!isOn));
        }
    }

    [Test]
    public void SellingOutFourGoodsOffersTheFifthForFree()
    {
        LetShipCome();
        Open(Component_UberShop.TimedTab);
        Assert.That((Cards.Count, Component_TimedShopMenu.TimedShopNewItemCount), Is.EqualTo((4, 1)));
        (int Price, int Increment)[] prices = [(0, 0), (30, 10), (24, 8), (200, 100)];
        foreach (var (slot, (price, increment)) in prices.Index())
            for (int bought = 0; bought < Entries[slot].m_saleLimit; bought++)
            {
                var card = Cards[slot];
                Have(card.Row.CurrencyType, price + bought * increment);
                Press(card);
                Assert.That((Amount(card.Row.CurrencyType), Entries[slot].m_timesPurchased), Is.EqualTo((0, bought + 1)));
            }
        Assert.That(
            (Cards.Count, Component_TimedShopMenu.MysteryItemUnlockPanel, Component_TimedShopMenu.TimedShopNewItemCount),
            Is.EqualTo((5, (object?)null, 1))
        );
        Close();
        var goods = Hud.icon_TimedShop!.Object.Find("Goods")!;
        game.Click(goods.Find("Collect"));
        Assert.That(
            (InOrbs(Entries[4].m_templateId), goods.Active, Component_TimedShopMenu.TimedShopNewItemCount),
            Is.EqualTo((1, false, 0))
        );
    }

    [TestCase(2)]
    [TestCase(3)]
    [TestCase(6)]
    public void QuickClicksOnTheHudIconBuyOnce(int quickClicks)
    {
        LetShipCome();
        Have(CurrencyID.Emblems, 200);
        for (int clicks = 0; clicks < quickClicks; clicks++)
        {
            game.Host.Hand.Tap(Hud.icon_TimedShop!.Object.Find("Goods/Offer1/Buy")!);
            game.Host.Frames(8);
        }
        Assert.That(Entries[1].m_timesPurchased, Is.EqualTo(1));
    }

    [Test]
    public void TheDayIsKeptOverARestartAndDrawnAnewAfterMidnight()
    {
        LetShipCome();
        Have(CurrencyID.Emblems, 59);
        var buy = Hud.icon_TimedShop!.Object.Find("Goods/Offer1/Buy");
        game.Click(buy);
        game.Click(buy);
        var day = Day;
        game = game.Restart(kill: true);
        Assert.That(Day, Is.EqualTo(day));
        Assert.That((day[1].Bought, Amount(CurrencyID.Emblems), InOrbs(day[1].Item)), Is.EqualTo((1, 29, 1)));
        Assert.That(
            Component_TimedShopMenu.smartTimedShopIds.Select(static row => row!.TemplateName),
            Is.EqualTo(day.Select(static good => good.Item))
        );

        game = game.Restart(TimeSpan.FromDays(1));
        Assert.That((Day.Sum(static good => good.Bought), Amount(CurrencyID.Emblems)), Is.EqualTo((0, 29)));
    }

    [Test]
    public void MidnightRefillsTheOpenTabAlsoAfterTheClockWasSetBack()
    {
        RestartAfter(days: -30);
        LetShipCome();
        Open(Component_UberShop.TimedTab);
        Press(Cards[0]);
        Assert.That(Cards[0].IsOnSale, Is.False);
        PassTime("+1d");
        Assert.That(
            Cards.Select(static card => (card.Row.TemplateName, card.IsOnSale)),
            Is.EqualTo(Day[..4].Select(static good => (good.Item, true)))
        );
    }

    [Test]
    public void ARowWhoseItemIsUndiscoveredIsNeverDrawn()
    {
        for (int day = 0; day < 20; day++)
        {
            Component_TimedShopMenu.GenerateItemsForSmartTimedShop();
            Assert.That(Entries[2].m_templateId, Is.AnyOf("Life_Orb_3_Root", "Dreamflower_3"));
        }
    }

    private void LetShipCome()
    {
        AutoPanelManager.Instance.IsSilenced = true;
        game.Run("finish 1");
        Seconds(1);
    }
}
