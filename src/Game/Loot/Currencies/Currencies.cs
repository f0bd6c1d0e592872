/*
 * Keeps the amounts, base caps, starting amounts and displayed counts of the currencies in one
 * State object of the session. Init must run first, as it creates the entries; then SetNewGameData
 * fills them for a new player, or Restore does so from a save. Reads go through GetCurrencyAmount
 * and GetCurrencyCaps, which adds buffs to the stored base cap. The properties write through
 * SetCurrencyAmount, while Restore puts energy directly into the amounts.
 */
namespace Zuvivi.Loot;

/// <summary>The amount and storage limit of each currency.</summary>
public static partial class Currencies
{
    /// <summary>Energy set to more than there is room for becomes no more than this.</summary>
    private const int MostEnergySet = 15;

    private const int FirstCoins = 95;
    private const int FirstStone = 30;
    private const int FirstGems = 100;
    private const int FirstEnergyBeyondCap = 8;
    /// <summary>
    /// IsKept and the loops in Init and SetNewGameData end here, so they leave out a currency that
    /// comes later in the enum.
    /// </summary>
    private const CurrencyID LastKept = CurrencyID.Booster_Swapper;

    /// <summary>Costs show in it when the player can't pay them.</summary>
    public static readonly Color Color_CurrencyTextUnaffordable = new(1, 0.075f, 0.129f);

    /// <summary>The template that stands for a currency.</summary>
    public static readonly IReadOnlyDictionary<CurrencyID, string> CurrencyIconTemplates = new Dictionary<CurrencyID, string>
    {
        [CurrencyID.Emblems] = "Magic_Coin_Currency_Root",
        [CurrencyID.Stone] = "Stone_Currency_Root",
        [CurrencyID.Premium] = "Premium_Currency_Root",
        [CurrencyID.Energy] = "Energy_Currency_Root",
        [CurrencyID.Life] = "Icon_Currency_Life",
    };

    /// <summary>
    /// Looked up in the session on each use, so the amounts belong to the session and not to static
    /// fields.
    /// </summary>
    private static State My => Session.Of<State>();

    /// <summary>The amounts that the bars on the screen show. They count up to the real ones.</summary>
    public static UberDictionary<CurrencyID, int> currentShowCountDict => My.Shown;

    /// <summary>What a new game begins with.</summary>
    public static UberDictionary<CurrencyID, int> CurrencyNewGameAmounts => My.NewGame;

    /// <summary>Gems for one point of energy.</summary>
    public static int k_energyCostInPremium => Tuning.Current.k_energyCostInPremium;

    /// <summary>
    /// Seconds for one point before buffs. SecondsForOne shortens them: 300 with a recovery buff of
    /// 0.25 become 225.
    /// </summary>
    public static int k_energyEveryNSeconds => Tuning.Current.k_energyEveryNSeconds;

    public static int Emblems
    {
        get => GetCurrencyAmount(CurrencyID.Emblems);
        set => SetCurrencyAmount(CurrencyID.Emblems, value, true, "00_Set");
    }

    public static int Stone
    {
        get => GetCurrencyAmount(CurrencyID.Stone);
        set => SetCurrencyAmount(CurrencyID.Stone, value, true, "00_Set");
    }

    public static int Premium
    {
        get => GetCurrencyAmount(CurrencyID.Premium);
        set => SetCurrencyAmount(CurrencyID.Premium, value, true, "00_Set");
    }

    public static int Energy
    {
        get => GetCurrencyAmount(CurrencyID.Energy);
        set => SetCurrencyAmount(CurrencyID.Energy, value, true, "");
    }

    /// <summary>
    /// Decides whether SetNewGameData passes a reason with the amount or an empty text. The setters
    /// above follow the same split: energy is set with an empty reason.
    /// </summary>
    private static bool IsReported(CurrencyID currency) => currency is CurrencyID.Emblems or CurrencyID.Stone or CurrencyID.Premium;

    private static bool IsKept(CurrencyID currency) => currency is > CurrencyID.NONE and <= LastKept;

    /// <summary>Prepares all currencies, empty. The tuning must be loaded.</summary>
    public static void Init()
    {
        for (var currency = CurrencyID.Emblems; currency <= LastKept; currency++)
        {
            // SetBaseCurrencyCaps changes existing entries but adds none, so without this step
            // Restore couldn't put the saved caps in place.
            My.Caps[currency] = Globals.CurrencyBaseStorageAmounts[currency];
            My.Amounts[currency] = 0;
        }
        var start = My.NewGame;
        start[CurrencyID.Emblems] = FirstCoins;
        start[CurrencyID.Stone] = FirstStone;
        // A gem amount in the settings wins over the constant. Convert.ToInt32 turns null into 0
        // and throws on text that isn't a whole number.
        start[CurrencyID.Premium] =
            Context.GetInstance() is { } settings
            && settings.ContainsData(TQConsts.SETTINGS__CONTEXT_KEY, TQConsts.SETTINGS__KEY__INITIAL_GEM_AMOUNT)
                ? Convert.ToInt32(settings.GetData(TQConsts.SETTINGS__CONTEXT_KEY, TQConsts.SETTINGS__KEY__INITIAL_GEM_AMOUNT), null)
                : FirstGems;
        // Lies above the cap on purpose: a cap of 5 gives 13. While an amount is that high, IsFull
        // holds and a refill costs nothing, until more than 8 points are spent.
        start[CurrencyID.Energy] = My.Caps[CurrencyID.Energy] + FirstEnergyBeyondCap;
        start[CurrencyID.Life] = My.Caps[CurrencyID.Life];
        start[CurrencyID.Booster_Shovel] = Tuning.Current.k_Booster_Initial_Value_Shovel;
        start[CurrencyID.Booster_Bomb] = Tuning.Current.k_Booster_Initial_Value_Bomb;
        start[CurrencyID.Booster_Swapper] = Tuning.Current.k_Booster_Initial_Value_Swapper;
        ShowAll(My.Amounts);
    }

    /// <summary>Gives a new player what a game begins with, and saves it.</summary>
    public static void SetNewGameData()
    {
        // Creates the event currency with 0; reading it before it is set would throw.
        QVCurrencyManager.SetNewGameData();
        for (var currency = CurrencyID.Emblems; currency <= LastKept; currency++)
            SetCurrencyAmount(currency, My.NewGame[currency], true, IsReported(currency) ? "00_NewGameData" : "");
        ShowAll(My.NewGame);
        // The first wait uses the full interval, without the recovery buff.
        s_nextEnergyTime = TimeStamp.AfterWait(k_energyEveryNSeconds);
        // Comes last, so that the saved record holds the amounts and the energy time set above.
        QVSaveLoad.SavePlayerData(SaveData_PlayerData.GetSaveDataObject());
    }

    /// <summary>Restores the saved amounts exactly.</summary>
    internal static void Restore(SaveData_PlayerData record)
    {
        // The caps go in before the amounts, so the setters below run with the saved limits in
        // place and not with those from Init.
        SetBaseCurrencyCaps(CurrencyID.Emblems, record.m_cap_emblems);
        SetBaseCurrencyCaps(CurrencyID.Stone, record.m_cap_stone);
        SetBaseCurrencyCaps(CurrencyID.Premium, record.m_cap_premium);
        SetBaseCurrencyCaps(CurrencyID.Energy, record.m_cap_energy);
        Emblems = record.m_emblems;
        Stone = record.m_stone;
        Premium = record.m_premium;
        // Energy beyond the cap was bought or won: a new start must not cost any.
        My.Amounts[CurrencyID.Energy] = Math.Max(0, record.m_energy);
        ShowAll(My.Amounts);
        // Without a saved time the current one stays as it is; if that is null,
        // UpdateEnergyFromAppointment starts a new wait.
        if (record.m_saveDataNextEnergyTimestamp is { m_timestamp: > 0 and var appointment })
            s_nextEnergyTime = new TimeStamp(appointment) { IsWait = true };
    }

    public static int GetCurrencyAmount(CurrencyID currencyType) => My.Amounts[currencyType];

    /// <summary>
    /// An amount equal to the cap or beyond it counts as full.
    /// </summary>
    public static bool IsFull(CurrencyID currencyType) => GetCurrencyAmount(currencyType) >= GetCurrencyCaps(currencyType);

    /// <summary>Room for a currency, with what buffs add; -1 for one that isn't kept.</summary>
    public static int GetCurrencyCaps(CurrencyID currencyType)
    {
        int cap = GetBaseCurrencyCaps(currencyType);
        // Only coins and stone gain from the storage buff: a base cap of 1000 with a buff of 0.15
        // gives 1150. The result is rounded, not cut off.
        return currencyType is CurrencyID.Emblems or CurrencyID.Stone
            ? (int)MathF.Round((1 + BuffImproveManager.Instance.GetBuffValue(BuffImproveID.Zuvivi_Storage_Capacity)) * cap)
            : cap;
    }

    public static int GetBaseCurrencyCaps(CurrencyID currencyType) => My.Caps.TryGetValue(currencyType, out int cap) ? cap : -1;

    public static void SetBaseCurrencyCaps(CurrencyID currencyType, int value)
    {
        // A currency without an entry is ignored silently, which keeps GetBaseCurrencyCaps at -1
        // for it.
        if (My.Caps.ContainsKey(currencyType))
            My.Caps[currencyType] = value;
    }

    /// <summary>Changes the storage limit, but never below its starting value.</summary>
    public static void UpdateCurrencyCap(CurrencyID currency, int delta, bool decreaseCurrencyIfCapSinksBelowIt)
    {
        int cap = GetBaseCurrencyCaps(currency) + delta;
        int least = Globals.CurrencyBaseStorageAmounts[currency];
        if (cap < least)
        {
            MyDebug.LogErrorSp($"Trying to reduce currency cap below the base starting value: {currency}. Request cap: {cap}");
            cap = least;
        }
        // Must be read before the new base cap is set, as the difference between the two limits
        // decides how much is taken away.
        int before = GetCurrencyCaps(currency);
        SetBaseCurrencyCaps(currency, cap);
        // What the buffs still make room for stays, and so does what rewards had added beyond the old limit.
        int room = GetCurrencyCaps(currency);
        // If the limit sinks from 1000 to 800, an amount of 1100 becomes 900: it loses the 200 of
        // lost room and keeps its 100 extra. An amount of 700 gives 800 here, which isn't less
        // than it, so it stays 700.
        int kept = Math.Max(room, GetCurrencyAmount(currency) - Math.Max(before - room, 0));
        // Gems are never cut, and other currencies only when the cap was asked to shrink and the
        // caller allows it.
        if (currency != CurrencyID.Premium && delta < 0 && decreaseCurrencyIfCapSinksBelowIt && kept < GetCurrencyAmount(currency))
            SetCurrencyAmount(currency, kept, true, "UpdateCurrencyCap");
    }

    /// <summary>
    /// Only raises the base cap; a higher one stays. Buffs don't count in the comparison.
    /// </summary>
    public static void MakeSureCapIsAtLeast(CurrencyID currency, int cap) =>
        SetBaseCurrencyCaps(currency, Math.Max(cap, GetBaseCurrencyCaps(currency)));

    /// <summary>
    /// Sets the displayed counts at once, so the bars don't have to count up from old values. The
    /// range follows the enum order from Emblems to Energy.
    /// </summary>
    private static void ShowAll(UberDictionary<CurrencyID, int> amounts)
    {
        for (var currency = CurrencyID.Emblems; currency <= CurrencyID.Energy; currency++)
            My.Shown[currency] = amounts[currency];
    }

    private sealed class State
    {
        public readonly UberDictionary<CurrencyID, int> Caps = new("CurrencyCaps");
        public readonly UberDictionary<CurrencyID, int> Amounts = new("CurrencyAmounts");
        public readonly UberDictionary<CurrencyID, int> NewGame = new("CurrencyNewGameAmounts");
        public readonly UberDictionary<CurrencyID, int> Shown = new("currentShowCountDict");
        /// <summary>
        /// Null until a first wait is set.
        /// </summary>
        public TimeStamp? NextEnergyTime;
        /// <summary>
        /// Negative infinity lies before every real time, so the time elapsed since it is endless
        /// at first.
        /// </summary>
        public double PaidAt = double.NegativeInfinity;
    }
}
