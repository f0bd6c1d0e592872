/*
 * Holds at most one callback for each save id in the session's state, from its registration until
 * a delivery takes it out.
 */
namespace Zuvivi.Shop;

/// <summary>One-shot callbacks for the next delivery of a save id.</summary>
public static class MyGameAction
{
    private static Dictionary<string, Action<PremiumCurrencyPackDefinition>?> OnBilling_PaySuccessDict => Session.Of<State>().Callbacks;

    /// <summary>
    /// A later registration replaces the earlier one, and a null action thereby cancels it.
    /// </summary>
    public static void RegisterAction_OnPaySuccess(string saveId, Action<PremiumCurrencyPackDefinition>? action) =>
        OnBilling_PaySuccessDict[saveId] = action;

    public static void ExecAction_OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        // Removed before it runs, so a callback that throws isn't run again, and one that
        // registers anew for the same id keeps its new entry.
        if (!OnBilling_PaySuccessDict.Remove(pack.SaveID, out var action))
            return;
        try
        {
            action?.Invoke(pack);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, $"[OnPaySuccess]{pack.SaveID}:{pack.BillingID} exec error!");
        }
    }

    private sealed class State
    {
        public readonly Dictionary<string, Action<PremiumCurrencyPackDefinition>?> Callbacks = [];
    }
}
