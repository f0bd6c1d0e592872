namespace Zuvivi.Items;

/// <summary>Raises the caps of coins and bricks to what the storages at home hold, should they have fallen behind.</summary>
public sealed class CurrencyStorage_FixUp : Component
{
    private const string HasRunKey = "sttg/homecapvaluefixexecuted";

    private readonly Timer m_secondsBetweenChecks = new(300);
    private bool forceFix;

    public static void CheckStorage()
    {
        CheckCoinStorageForType(CategoryID.CoinStorage, CurrencyID.Emblems);
        CheckCoinStorageForType(CategoryID.StoneStorage, CurrencyID.Stone);
    }

    public static void CheckCoinStorageForType(CategoryID storageBuildingCategory, CurrencyID currencyID)
    {
        if (DrawnObject.Owned(storageBuildingCategory) is not { Count: > 0 } storages)
            return;
        int expected = Globals.CurrencyBaseStorageAmounts[currencyID] + storages.Sum(static item => (int)(item.Definition?.Strength ?? 0));
        int cap = Currencies.GetCurrencyCaps(currencyID);
        if (cap != expected)
            Session.Log.Info($"{currencyID} storage check. Have: {cap} [should have: {expected}]");
        Currencies.MakeSureCapIsAtLeast(currencyID, expected);
    }

    protected override void OnStarted() => forceFix = !PersistencyService.Instance.GetBool(HasRunKey);

    protected override void OnFrame()
    {
        // A board that is still loading, or a friend's, doesn't tell what the player has.
        if (Game.GameState != GameStateID.InLevel || !Game.InAHomeArea || Game.IsSimulationPaused)
            return;
        m_secondsBetweenChecks.Update(Session.Clock.FrameTime);
        if (forceFix)
        {
            forceFix = false;
            CheckStorage();
            PersistencyService.Instance.SetBool(HasRunKey, true);
        }
        else if (m_secondsBetweenChecks.Done)
        {
            CheckStorage();
            m_secondsBetweenChecks.Reset();
        }
    }
}
