/*
 * Keeps event currency amounts in the session, apart from the common currencies. SetCurrency
 * creates an entry, which OnLoad and SetNewGameData do through it; reading or adjusting before
 * that throws in Find.
 */
namespace Zuvivi.Loot;

/// <summary>An amount with an optional limit.</summary>
public sealed class QVCurrency(int value, int maxValue)
{
    public int Value = value;

    /// <summary>The most there can be; 0 and −1 are no limit.</summary>
    public int MaxValue = maxValue;
}

/// <summary>Currencies beside the common ones: that of events.</summary>
public static partial class QVCurrencyManager
{
    public enum QVCurrencyId
    {
        EventCurrency = 0,
    }

    private static Dictionary<QVCurrencyId, QVCurrency> Currencies => Session.Of<State>().Currencies;

    public static void SetCurrency(QVCurrencyId currencyId, int value)
    {
        // An existing entry is changed in place and so keeps its MaxValue; a new one starts
        // without a limit.
        if (Currencies.TryGetValue(currencyId, out var currency))
            currency.Value = value;
        else
            Currencies.Add(currencyId, new QVCurrency(value, -1));
    }

    /// <summary>The amount; a currency that was never set throws.</summary>
    public static int GetCurrencyValue(QVCurrencyId currencyId) => Find(currencyId).Value;

    /// <summary>
    /// Checks neither zero nor MaxValue, which TryAdjustCurrency does before it changes anything.
    /// </summary>
    public static void AdjustCurrency(QVCurrencyId currencyId, int valueDelta) => Find(currencyId).Value += valueDelta;

    public static void OnLoad(SaveData_PlayerData record) => SetCurrency(QVCurrencyId.EventCurrency, record.eventCurrencyValue);

    /// <summary>
    /// Saves 0 for a currency that was never set, instead of throwing as Find would.
    /// </summary>
    public static void OnSave(SaveData_PlayerData record) =>
        record.eventCurrencyValue = Currencies.GetValueOrDefault(QVCurrencyId.EventCurrency)?.Value ?? 0;

    public static void SetNewGameData() => SetCurrency(QVCurrencyId.EventCurrency, 0);

    private static QVCurrency Find(QVCurrencyId id) =>
        Currencies.GetValueOrDefault(id) ?? throw new InvalidOperationException($"Currency {id} not set");

    private sealed class State
    {
        public readonly Dictionary<QVCurrencyId, QVCurrency> Currencies = [];
    }
}
