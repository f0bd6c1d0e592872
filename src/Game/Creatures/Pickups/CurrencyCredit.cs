namespace Zuvivi.Creatures;

/// <summary>Gives the player what an item is worth.</summary>
internal static class CurrencyCredit
{
    /// <param name="leftover">The item that holds what no longer fits, if that shall not be lost.</param>
    /// <param name="bar">Under its icon the leftover appears.</param>
    public static void Give(Component of, CurrencyID currency, string reason, string? leftover = null, Component_CurrencyBar? bar = null)
    {
        if (of.Get<DrawnObject>() is not { } item)
            return;
        int overflow = Currencies.UpdateCurrencyAmount(currency, (int)item.Strength, reason);
        if (overflow <= 0 || leftover is null)
            return;
        try
        {
            var place = bar.OrNone()?.m_iconSprite.OrNone() is { } icon ? GuiManager.GetWorldPositionOfGUI(icon.Object) : item.Position3D;
            Globals.HandleCurrencyRemainderCreation(place, leftover, overflow);
        }
        catch (Exception e)
        {
            // The player keeps what was given, whatever becomes of the rest.
            GuiManager.ErrorMessage(e, $"Leaving {overflow} {currency} in the world failed.");
        }
    }
}
