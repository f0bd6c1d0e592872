namespace Zuvivi.DevTools;

// Settings that a developer window may edit. No rule of the game reads them, and they aren't saved.
public sealed partial class DebugManager
{
    public bool DebugActive;
    public bool DebugActiveNotice;
    public bool isDebug30dayGifts;
    public bool isSkipTutor;
    public bool NOSaveEvent;
    public bool closeAutoShow;
    public string DebugActiveName = "";
    public string debugCopyObjectName = "";
    public int debugActiveLevelIndex;
    public int debugMaxLevelIndex;
    public int debugAddNum;
    public int debugTaskNum;
    public int debugCostNum;
    public int debugElfPower;
    public TestFlag PlayerTestFlag;

    public bool testRemoteAB;
    public string downloadABVersion = "9.3.0";
    public string debugLocalVersion = "9.3.0";

    public bool cumulative_open;
    public bool cumulative_fresh_open;
    public bool cumulative_fresh_close;
    public bool cumulative_UseJsonFile;
    public bool diamond_open;
    public bool diamond_fresh_open;
    public bool diamond_fresh_close;
    public bool diamond_UseJsonFile;
    public string labelScoreOfCumulativeAndDiamond = "";
    public string poolConfig = "config1";
    public string rewardConfig = "config1";

    public bool testAddRanker;
    public bool tenTimesScore;
    public bool ServerState = true;
    public string cloudFuncJson = "";
    public float ServerOffsetTime_d;
    public float ServerOffsetTime_h;

    public bool DebugBattlePass;
    public bool useCommonBattleConfig;
    public bool useBattlePassResource;
    public bool DebugLocalEvent;
    public int DebugBattlePassMonthly;
    public int DebugBattlePassLevel;
    public string DebugLocalEventName = "";

    public enum TestFlag
    {
        None,
        A,
        C,
    }

    /// <summary>The index of the window's open tab.</summary>
    public int option { get; set; }
}
