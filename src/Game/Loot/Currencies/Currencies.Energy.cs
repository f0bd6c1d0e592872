namespace Zuvivi.Loot;

// Energy comes back with time, also while the game is closed.
public static partial class Currencies
{
    /// <summary>When the next point of energy comes.</summary>
    public static TimeStamp? s_nextEnergyTime
    {
        get => My.NextEnergyTime;
        set => My.NextEnergyTime = value;
    }

    /// <summary>Gems that fill up the energy.</summary>
    public static int CostToRefillEnergy => MissingEnergy * k_energyCostInPremium;

    private static int MissingEnergy => Math.Max(0, GetCurrencyCaps(CurrencyID.Energy) - Energy);

    private static int SecondsForOne =>
        (int)((1 - BuffImproveManager.Instance.GetBuffValue(BuffImproveID.Zuvivi_Energe_Recovery)) * k_energyEveryNSeconds);

    /// <summary>Adds the energy that has come since it was last asked for.</summary>
    public static void UpdateEnergyFromAppointment()
    {
        int seconds = SecondsForOne;
        if (s_nextEnergyTime is not { } next)
        {
            s_nextEnergyTime = TimeStamp.AfterWait(seconds);
            return;
        }
        if (next.Going)
        {
            next.Corrected(Math.Max(seconds, k_energyEveryNSeconds));
            return;
        }
        int points = next.Appointment_GetElapsedCycles(seconds, true);
        if (points > 0)
            UpdateCurrencyAmount(CurrencyID.Energy, points, "");
        else if (points < 0)
            MyDebug.LogErrorSp("Energy Appointment wants to credit the player with negative energy. Something is wrong!");
    }

    /// <summary>Seconds until there is no room for more.</summary>
    public static int GetEnergyToFullTime()
    {
        int missing = MissingEnergy;
        int seconds = SecondsForOne;
        if (missing == 0)
            return 0;
        return s_nextEnergyTime is { Going: true } next ? next.SecondsLeft + (missing - 1) * seconds : missing * seconds;
    }

    public static void FillEnergy(bool useEffect)
    {
        if (MissingEnergy is not (> 0 and var missing))
            return;
        UpdateCurrencyAmount(CurrencyID.Energy, missing, "");
        if (useEffect)
            EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Energy);
    }
}
