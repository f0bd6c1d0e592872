/*
 * Keeps the running total of power and tells goals, tasks and statistics when it changes. An item
 * adds its share once through TryTrackNewZuviviPower and takes it back through ReduceZuviviPower;
 * m_zuviviPowerTalliedThisLoad pairs the two, so that nothing is added or subtracted twice. Away
 * from home, GetCampZuviviPower reads the saved total instead.
 */
using System.Collections;

namespace Zuvivi.Items;

// The power of the camp: what all its creatures are worth together.
public partial class DrawnObject
{
    /// <summary>
    /// Seconds before the text appears.
    /// </summary>
    private const float PowerTextDelay = 4;

    private bool m_zuviviPowerTalliedThisLoad;

    /// <summary>Its power counts as long as it lies on the board.</summary>
    public bool ShouldCountZuviviPower() =>
        _matchState is not (MatchStateID.Icon or MatchStateID.DrawOnly) && Definition is { HasZuviviPower: true };

    public void TryTrackNewZuviviPower()
    {
        if (m_zuviviPowerTalliedThisLoad)
            return;
        // Set before the test, so an item that doesn't count now isn't looked at again on later
        // calls.
        m_zuviviPowerTalliedThisLoad = true;
        if (!ShouldCountZuviviPower())
            return;
        AddZuviviPower(Definition!.ZuviviPower);
        GoalManager.ZuviviPowerChanged();
        // An item read from a save isn't new, so it shows no text.
        if (Game.InAHomeArea && !LoadedFromSave)
            ThrowZuviviPowerFloatingText();
    }

    public void ReduceZuviviPower()
    {
        // Power that was never counted isn't subtracted.
        if (!m_zuviviPowerTalliedThisLoad || !ShouldCountZuviviPower())
            return;
        AddZuviviPower(-Definition!.ZuviviPower);
        GoalManager.ZuviviPowerChanged();
        // Lets the item be counted again later.
        m_zuviviPowerTalliedThisLoad = false;
    }

    public static void AddZuviviPower(int amount)
    {
        int before = TotalZuviviPower;
        if (Game.InAHomeArea && LifeCycleMgr.isLoadDataOver)
        {
            // The total changes only after these calls, so they are handed the new sum: 100 with
            // an amount of -5 reports 95.
            QVAnalyticsHelper.DrawnPowerChange(before, before + amount, amount);
            GameActionHandler.RegisterAction_DailyTask(GameActionTypeID.AddZuviviPower, null, amount);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.ZuviviPower, before + amount, isTotal: true);
        }
        TotalZuviviPower += amount;
    }

    /// <summary>
    /// While a level loads, or before anything is counted, the running total isn't usable yet, so
    /// the saved one is given.
    /// </summary>
    public static int GetCampZuviviPower() =>
        Game.InAHomeArea && Game.GameState != GameStateID.LoadingLevel && TotalZuviviPower >= 1
            ? TotalZuviviPower
            : TryGetCampZuviviPower_FromSavedHomeStats();

    public static int TryGetCampZuviviPower_FromSavedHomeStats() =>
        LevelDataManager.LevelData[Level.LevelHomeID]?.HomeStats?.m_zuviviPower ?? 0;

    public static void CheatZuviviPowerTo(int power)
    {
        TotalZuviviPower = power;
        GoalManager.ZuviviPowerChanged();
    }

    public void ThrowZuviviPowerFloatingText()
    {
        if (ZuviviPowerHeadlineStyle == ZuviviPowerHeadlineStyleID.SpecificToEveryZuvivi)
            StartRoutine(Co_ThrowZuviviPowerFloatingText());
    }

    private IEnumerator Co_ThrowZuviviPowerFloatingText()
    {
        yield return Wait.Seconds(PowerTextDelay);
        // The item may have gone during the wait.
        if (Verify())
            FloatingText.CreateZuviviPowerUp(this);
    }
}
