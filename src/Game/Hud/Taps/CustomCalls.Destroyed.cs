namespace Zuvivi.Hud;

// Hooks that run when an item is destroyed, and when land beside it is healed.
public static partial class CustomCalls
{
    public static void NeighborHealerActivate(DrawnObject item)
    {
        if (!item.IsDying)
            HealerOf(item)?.NeighborWasHealed();
    }

    public static void NeighborHealerActivate_Tapped(DrawnObject item)
    {
        if (!item.IsDying)
            HealerOf(item)?.Tapped();
    }

    public static void Destroyed_MonsterHome(DrawnObject item, DeathReasonID reason)
    {
        if ((item.m_homeComponent.OrNone() ?? item.Get<Component_MonsterHome>()) is { } home)
            home.EjectAllMonstersWithoutRest();
        else
            GuiManager.ErrorMessage(
                $"Could not find Component_MonsterHome on what is supposed to be a Monster Home in the custom Destroyed_MonsterHome method. {item}"
            );
    }

    /// <summary>Lowers the storage limit and discards the excess, unless the storage lives on in another form.</summary>
    public static void Destroyed_CurrencyStorage(DrawnObject item, DeathReasonID reason)
    {
        if (item.IsIcon)
            return;
        var currency = item.Definition?.CurrencyTypeStored ?? CurrencyID.NONE;
        int room = (int)item.Strength;
        Currencies.UpdateCurrencyCap(currency, -room, decreaseCurrencyIfCapSinksBelowIt: !LivesOn(reason));
        if (reason is not (DeathReasonID.SoldOrTrashed or DeathReasonID.Sold or DeathReasonID.NoHPLeft))
            return;
        string name = currency == CurrencyID.Emblems ? LocalizedText.CoinStorage : LocalizedText.StoneStorage;
        FloatingText.CreateCurrencyFloatingText($"- {room} {name}", currency, item.Position3D, item.Definition?.ItemLevel ?? 1);
    }

    // Merged into a larger one, replaced, or put into a loot orb: its room soon comes back.
    private static bool LivesOn(DeathReasonID reason) =>
        reason
            is DeathReasonID.MasterMatched
                or DeathReasonID.SlaveMatched
                or DeathReasonID.Replaced
                or DeathReasonID.LootOrbExchange
                or DeathReasonID.PurposeFulfilled
                or DeathReasonID.None;

    private static Component_NeighborHealer? HealerOf(DrawnObject item)
    {
        if (item.Get<Component_NeighborHealer>() is { } healer)
            return healer;
        GuiManager.ErrorMessage($"Neighbor Healer had a meta didn't have a Component_NeighborHealer. {item}");
        return null;
    }
}
