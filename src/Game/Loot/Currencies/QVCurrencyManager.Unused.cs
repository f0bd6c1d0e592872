namespace Zuvivi.Loot;

// The game itself doesn't call these.
public static partial class QVCurrencyManager
{
    /// <summary>Changes the amount unless it would leave its bounds.</summary>
    public static bool TryAdjustCurrency(QVCurrencyId currencyId, int valueDelta)
    {
        var currency = Find(currencyId);
        int value = currency.Value + valueDelta;
        if (value < 0 || currency.MaxValue > 0 && value > currency.MaxValue)
            return false;
        currency.Value = value;
        return true;
    }
}
