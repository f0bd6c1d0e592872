using System.Text.RegularExpressions;

namespace Zuvivi.Tests.Playing;

// Spending coins, bricks, gems and vouchers.
internal sealed partial class SensiblePlayer
{
    private const int GemLandPrice = 399;
    private const int GemsKept = 40;
    private const int ChoiceChestPrice = 20;

    /// <summary>Gems beyond a reserve, which grows while the player saves for the land that costs gems.</summary>
    private int SpareGems => Currencies.Premium - (GemLand is null ? GemsKept : Math.Min(GemLandPrice, GemsKept + 22 * Life.Day));

    /// <summary>Vouchers beyond the three that are kept for the welcome chest.</summary>
    private int SpareVouchers => Life.Vouchers - (HasBought("starter pack") ? 0 : 3);

    private static Component_FogArea? GemLand => Fog.Values.FirstOrDefault(static area => area.IsPremium(PremiumLandManager.GemLand));

    private bool HasBought(string what) => Life.Doors.ContainsKey("bought " + what);

    private bool UseShop(PopupUIBase panel)
    {
        if (panel is not Component_UberShop shop)
            return false;
        foreach (
            int tab in (int[])
                [Component_UberShop.BuildTab, Component_UberShop.TimedTab, Component_UberShop.ChestTab, Component_UberShop.EggTab]
        )
        {
            if (Top != shop || !Component_UberShop.GetCanActiveAtIndex(tab) || !Press(shop.TabButtons[tab].Object))
                continue;
            var refused = new HashSet<CommonShopCardItem>();
            for (
                int i = 0;
                i < 10
                    && Top == shop
                    && shop.TabButtons[tab]
                        .Shelf.Cards.Where(card => IsWorthBuying(card, tab) && !refused.Contains(card))
                        .MinBy(static card => (card.CurrentCost, Lack(card)))
                        is { } card;
                i++
            )
            {
                var purse = (Currencies.Emblems, Currencies.Stone, Currencies.Premium);
                if (tab == Component_UberShop.TimedTab && card.CurrentCost == 0 && Life.IsFirstToday("free good"))
                    Life.Count("days with a free good");
                Agreeing(() => Press(card.Object));
                if (purse == (Currencies.Emblems, Currencies.Stone, Currencies.Premium) || tab == Component_UberShop.BuildTab)
                    refused.Add(card);
            }
            if (Top == shop && tab == Component_UberShop.TimedTab)
                Press("Free");
        }
        return true;

        // Among equal prices, eggs of which a few lie in the camp already.
        static int Lack(CommonShopCardItem card) => -DrawnObject.GetObjectCountOfType(card.Row.ObjectDef!) % 5;
    }

    private bool IsWorthBuying(CommonShopCardItem card, int tab)
    {
        if (!card.Object.ActiveInHierarchy || card.Row.ReadyToUnlock || !card.IsOnSale)
            return card.Object.ActiveInHierarchy && card.Row.ReadyToUnlock;
        if (card.CurrentCost == 0)
            return true;
        if (
            card.Row.TemplateName.StartsWith("Elf_Energy_", StringComparison.Ordinal)
            && DrawnObject.GetObjectCountOfType(card.Row.ObjectDef!) >= 2
        )
            return false;
        if (card.Row.CurrencyType == CurrencyID.Premium)
            return tab == Component_UberShop.EggTab && card.CurrentCost <= SpareGems;
        return Currencies.CanAfford(card.Row.CurrencyType, card.CurrentCost)
            && (tab == Component_UberShop.EggTab || Orbs.Count < 5 && Room > RoomToWork)
            && (tab != Component_UberShop.BuildTab || DrawnObject.GetObjectCountOfType(card.Row.ObjectDef!) < 3);
    }

    private bool UseOffer(PopupUIBase panel)
    {
        switch (panel)
        {
            case UIPanel_CommonPack { Pack.SaveID: var id } when Life.Day >= 3:
                // Only pushed packs and the hourglass chest come before the month's card or pass.
                if (!HasBought("pack " + id) && (id[0] is '1' or '4' or 'U' || HasBought("gem card") || HasBought("gold pass")))
                    Buy("pack " + id, "Window/Buy", mostVouchers: Math.Min(3, SpareVouchers));
                Mute();
                break;
            case Modal_TimedBundle when !HasBought("starter pack"):
                Buy("starter pack", "Window/Buy", mostVouchers: 3);
                break;
            case UIPanel_PaymentCardList:
                PressEach("Collect");
                if (!Life.PrefersGoldPass && !HasBought("gem card") && Life.Vouchers >= 10)
                    Buy("gem card", "GemMonthly/Buy", mostVouchers: 10);
                break;
            case UIPanel_GoldPassCard when Life is { PrefersGoldPass: true, Vouchers: >= 10 }:
                Buy("gold pass", "Buy", mostVouchers: 10);
                break;
            case Component_PremiumLand:
                Buy("land", "Buy", mostVouchers: 5);
                break;
            case UIPanel_StarFund:
                PressReadyCells("Free");
                break;
            case UIPanel_InfinityPack when Life.IsFirstToday("endless pack"):
                // Its first two cards are free.
                PressEach("Card[12]/Buy");
                break;
            case UIPanel_ThreeChooseOnePack when Life.Day > 20 && !HasBought("one of three"):
                Buy("one of three", "Small/Buy", mostVouchers: 1);
                break;
            case UIPanel_GiftChestOrb:
                Buy("gift bubble", "Buy", mostVouchers: 1);
                break;
            case UIPanel_CumulativePayment:
                PressEach(Life.IsFirstToday("points box") ? "Get|Box" : "Get");
                break;
            case UIPanel_DiamondDeplete:
                if (Press("Board/Once"))
                    Settle(6);
                break;
            case UIPanel_GiftCenter when Life.IsFirstToday("gift center"):
                foreach (var tab in Buttons(panel.Object, "UI_GiftCenter_ItemBtn[^/]*").Where(Press))
                {
                    PressEach("Take|Receive");
                    UseFreeChoiceStore();
                    if (SpareGems >= 24 && Life.IsFirstToday("gem store"))
                        Agreeing(() => Press("UI_GiftCenter_ActivityDiamondStore/.*/Buy"));
                }
                break;
            case UIPanel_GiftCenter:
                UseFreeChoiceStore();
                break;
            case UIPanel_GiftCenter_FreeChoice:
                Pick("List/Grid/[^/]*", 2);
                break;
            case UIPanel_MassifAutoChoose:
                Press("Window/Pick");
                if (Life.Vouchers >= ChoiceChestPrice)
                    Buy("choice chest", "Window/Buy", mostVouchers: ChoiceChestPrice);
                break;
            case UIPanel_MassifChoosePanel:
                Pick("Rewards/[^/]*/Contents/Cell", 3);
                break;
            case OfferPackPanel and not UIPanel_LimitCumulativePack when Life.Day >= 3 && !HasBought("dated pack"):
                Buy("dated pack", "Pack/Buy", mostVouchers: Math.Min(3, SpareVouchers));
                Mute();
                break;
            case UIPanel_HalloweenPackMain:
                Mute();
                break;
            case Modal_ProgressionDupeOffer when SpareGems > 60:
                Agreeing(() => Press("Buy"));
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>Asks an offer not to come again today, where it has a box for that.</summary>
    private void Mute()
    {
        if (
            inUse[^1].Object.Find("Container/Window/Mute/Tick") is not { ActiveInHierarchy: true }
            && inUse[^1].Object.Find("Container/Window/Mute/On") is not { ActiveInHierarchy: true }
        )
            Press("Window/Mute");
    }

    /// <summary>Fills and buys the cheapest slot of the free-choice store, once, if its page is showing.</summary>
    private void UseFreeChoiceStore()
    {
        const string Card = "UI_GiftCenter_FreeChoiceStore[^/]*/Cards/Card1/";
        if (Life.IsThrifty || SpareVouchers < 1 || HasBought("free choice"))
            return;
        Press(Card + "Choose");
        if (Buttons(inUse[^1].Object, Card + "Buy").Count > 0)
            Buy("free choice", Card + "Buy", mostVouchers: 1);
    }

    /// <summary>Clicks the first cells of a list of goods, and confirms the choice.</summary>
    private void Pick(string cells, int count)
    {
        Press("Clear");
        Life.Count("goods picked", Buttons(inUse[^1].Object, cells).Take(count).Count(Press));
        Press("Confirm");
    }

    private (string What, int Most)? wanted;

    /// <summary>Clicks a price in vouchers, once a day, and agrees if it is low enough.</summary>
    private void Buy(string what, string button, int mostVouchers)
    {
        if ((Life.IsThrifty || mostVouchers < 1) && what != "land" || !Life.IsFirstToday("buy " + what))
            return;
        wanted = (what, Life.IsThrifty ? 0 : mostVouchers);
        Agreeing(() => Press(button));
        wanted = null;
    }

    /// <summary>Reads price and purse in the question before a purchase.</summary>
    /// <returns>False when the player says no.</returns>
    private bool AcceptsPrice(PopupUIBase question)
    {
        string? text = question
            .Object.GetAllBelow<Label>()
            .Select(static label => label.Text)
            .FirstOrDefault(static text => text.Contains("oucher", StringComparison.Ordinal));
        if (
            text is null
            || Regex.Matches(text, @"\d+(,\d{3})*").Select(static number => (int)NumberText.Read(number.Value)!).ToArray()
                is not [int price, int held]
        )
            return true;
        if (Life.IsResumed)
            Life.VouchersPaid += Life.Vouchers - held;
        else if (held != Life.Vouchers)
            Life.Fault($"{held} vouchers are held instead of {Life.Vouchers}");
        if (wanted is not var (what, most) || price > most)
            return false;
        Life.VouchersPaid += price;
        Life.Meet("bought " + what);
        Life.Write($"buys {what} for {price} vouchers");
        return true;
    }

    private void BuyLand()
    {
        if (
            Fog
                .Values.Where(area =>
                    area.IsAnyPremiumType()
                    && area.m_fogGoal!.isFull
                    && (area == GemLand ? Currencies.Premium >= GemLandPrice : Life.Vouchers >= 5)
                )
                .MinBy(static area => area.m_fogGoal!.TimesToComplete)
            is not { } land
        )
            return;
        Tap(land);
        Settle(1);
        if (!land.Exists() || land.isInCompletionPhase)
            Life.Meet("area " + land.m_fogGroup);
    }
}
