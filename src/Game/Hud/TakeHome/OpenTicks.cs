namespace Zuvivi.Hud;

/// <summary>
/// The gems paid for ticks in the open take-home menu. The sum is saved with the player's gems, so that it can be paid back
/// when the game ends before the choice is made.
/// </summary>
internal static class OpenTicks
{
    private const string Key = "BringHome_OpenTicks";

    private static int Gems { get => MyEasySave.Load(Key, 0); set => MyEasySave.Save(Key, value); }

    /// <param name="gems">Negative when a tick is taken back.</param>
    public static void Pay(int gems, string reason)
    {
        Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Premium, -gems, reason);
        Gems += gems;
    }

    /// <summary>The choice is final: only now the gems count as spent.</summary>
    public static void Settle()
    {
        if (Gems is not (> 0 and var gems))
            return;
        Gems = 0;
        Currencies.CountGemsSpent(gems);
    }

    public static void Refund()
    {
        if (Gems > 0)
            Pay(-Gems, "deselectThisItem_all");
    }
}
