namespace Zuvivi.DevTools;

// Settings that a developer window may edit. No rule of the game reads them, and they aren't saved.
public sealed partial class DebugManager
{
    public bool DebugActive, DebugActiveNotice, isDebug30dayGifts, isSkipTutor, NOSaveEvent, closeAutoShow;
    public string DebugActiveName = "", debugCopyObjectName = "";
    public int debugActiveLevelIndex, debugMaxLevelIndex, debugAddNum, debugTaskNum, debugCostNum, debugElfPower;
    public TestFlag PlayerTestFlag;

    public bool testRemoteAB;
    public string downloadABVersion = "9.3.0", debugLocalVersion = "9.3.0";

    public bool cumulative_open, cumulative_fresh_open, cumulative_fresh_close, cumulative_UseJsonFile;
    public bool diamond_open, diamond_fresh_open, diamond_fresh_close, diamond_UseJsonFile;
    public string labelScoreOfCumulativeAndDiamond = "", poolConfig = "config1", rewardConfig = "config1";

    public bool testAddRanker, tenTimesScore, ServerState = true;
    public string cloudFuncJson = "";
    public float ServerOffsetTime_d, ServerOffsetTime_h;

    public bool DebugBattlePass, useCommonBattleConfig, useBattlePassResource, DebugLocalEvent;
    public int DebugBattlePassMonthly, DebugBattlePassLevel;
    public string DebugLocalEventName = "";

    public enum TestFlag { None, A, C }

    /// <summary>The index of the window's open tab.</summary>
    public int option { get; set; }
}
