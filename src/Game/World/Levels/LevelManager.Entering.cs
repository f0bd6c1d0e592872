namespace Zuvivi.Worlds;

// Entering a level: the save's version check and the energy cost.
public sealed partial class LevelManager
{
    /// <summary>True when the level is on its way.</summary>
    public bool EnterLevelAndChargeEnergy([Names(ContentKind.Level)] string levelID)
    {
        if (string.IsNullOrEmpty(levelID))
        {
            Session.Log.Error("[EnterLevelAndChargeEnergy] levelID is null or empty!");
            return false;
        }
        if (LevelDataManager.LevelData[levelID] is not { } row)
        {
            Session.Log.Error("[EnterLevelAndChargeEnergy] 没有找到levelData!" + levelID);
            return false;
        }
        if (Game.IsStoreDisconnected)
        {
            GuiManager.ErrorMessage("Refusing to load level: QVSyncManager is disconnected!");
            return false;
        }
        bool hasSave = Level.LevelSaveFileExists(levelID);
        // Energy is needed only when the level can be entered.
        if (hasSave && !FitsItsMap(row) || !Game.CanLoadLevel || !TryOweEnergy(row, hasSave))
            return false;
        Game.EndLevel();
        Game.LoadLevelScene(levelID);
        return true;
    }

    /// <summary>
    /// Charges the price of a level that begins now, so that the save that holds the level is the first without that energy. A crash
    /// on the way in costs nothing, nor does a level that can't be built.
    /// </summary>
    internal static void ChargeOwedEnergy(string levelID)
    {
        var owed = Session.Of<OwedEnergy>();
        Session.Forget<OwedEnergy>();
        if (owed.LevelID == levelID)
            Currencies.Charge(CurrencyID.Energy, owed.Cost, "");
    }

    /// <summary>Tests the price without charging it; a player who is short is told so.</summary>
    public static bool HasEnergyOrTip(string levelID) =>
        LevelDataManager.LevelData[levelID] is { } row && CanPayOrTip(EnergyCostOf(row, Level.LevelSaveFileExists(levelID)));

    /// <summary>Says that a level begins anew because its map has changed.</summary>
    internal static void TellOfNewMap() =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_LevelUpdated_Title,
                LocalizedText.Dialog_LevelUpdated_Body
            ),
            ShowUIType.AddFirst
        );

    private static bool FitsItsMap(LevelData row)
    {
        int saved = Level.GetSaveFileMapVersion_IfSaveExists(row.LevelID);
        int current = row.MapVersion;
        if (saved == current)
            return true;
        if (!row.IsAHomeArea)
        {
            Level.DeleteSaveFileAndBackup(row.LevelID);
            TellOfNewMap();
            return false;
        }
        GuiManager.ErrorMessage($"Camp had an unexpected version number: {saved}. Expected {current}");
        if (saved >= 0)
            return true;
        // An unreadable save is set aside instead of deleted.
        QVSaveLoad.ForceDeleteCorruptedFile(row.LevelID);
        return false;
    }

    private static bool TryOweEnergy(LevelData row, bool hasSave)
    {
        int cost = EnergyCostOf(row, hasSave);
        if (cost <= 0)
            return true;
        if (!CanPayOrTip(cost))
            return false;
        InLevel_UIEventHandler.fromLevelFlagEnd = false;
        var owed = Session.Of<OwedEnergy>();
        (owed.LevelID, owed.Cost) = (row.LevelID, cost);
        QVAnalyticsHelper.Level_Start(row.LevelIndex, row.LevelID, cost);
        return true;
    }

    // Each time the level was left unfinished raises the cost of continuing.
    internal static int EnergyCostOf(LevelData row, bool hasSave, int moreExits = 0) =>
        InfiniteEnergySystem.IsInInfiniteTime || row.EnergyCost <= 0 ? 0
        : hasSave ? Math.Min(row.EnergyCost + row.TimesExitedWithoutEnd + moreExits, Currencies.GetCurrencyCaps(CurrencyID.Energy))
        : row.EnergyCost;

    private static bool CanPayOrTip(int cost)
    {
        if (cost <= 0 || Currencies.CanAfford(CurrencyID.Energy, cost))
            return true;
        Currencies.ShowNotEnoughEnergyDialog();
        QVAnalyticsHelper.ia_analysis_action("ia_energy_empty");
        return false;
    }

    private sealed class OwedEnergy
    {
        public string LevelID = "";
        public int Cost;
    }
}
