/*
 * Gives the vault typed access to its stored values and turns them into a cloud section and back.
 * Trades and counts are stored as JSON text, which the section carries unchanged. GetSaveData and
 * ParseSaveData must agree on the section's names.
 */
namespace Zuvivi.BattlePass;

// The stored values, and their section in the cloud copy. They are read from the player record each time, since a restore replaces that.
public sealed partial class BattlePassWeeklyVaultManager
{
    /// <summary>
    /// Values are found by these keys alone, so renaming one loses what players have stored under
    /// it.
    /// </summary>
    private const string CurrentListKey = "ES_BPWV_CL";
    private const string LeftTimesKey = "ES_BPWV_TLT";
    private const string LastRefreshKey = "ES_BPWV_LRT";
    private const string RefreshTimesKey = "ES_BPWV_WT";
    private const string LastAdKey = "ES_BPWV_LWADT";
    /// <summary>
    /// Time of the last deal. It isn't in the cloud section.
    /// </summary>
    private const string DealtKey = "ES_BPWV_DEALT";

    /// <summary>The trades on offer, the fixed one first.</summary>
    public static List<VaultConfigData> currentList
    {
        get => MyEasySave.LoadJson<List<VaultConfigData>>(CurrentListKey, "The weekly vault");
        private set => MyEasySave.Save(CurrentListKey, Json.Write(value));
    }

    /// <summary>
    /// Trades left by SaveID. A change to the dictionary lasts only once it is assigned back.
    /// </summary>
    private static Dictionary<string, int> tradeLeftTimesDic
    {
        get => MyEasySave.LoadJson<Dictionary<string, int>>(LeftTimesKey, "The weekly vault");
        set => MyEasySave.Save(LeftTimesKey, Json.Write(value));
    }

    /// <summary>
    /// The count isn't cleared at midnight but ignored once its stamp is old: 3 refreshes stamped
    /// yesterday count as 0.
    /// </summary>
    private static int PaidRefreshesToday =>
        RefreshPrice.IsToday(MyEasySave.Load(LastRefreshKey)) ? MyEasySave.Load(RefreshTimesKey, 0) : 0;

    public Dictionary<string, object?> GetSaveData() =>
        new()
        {
            ["tradeLeftTimesDict"] = MyEasySave.Load(LeftTimesKey),
            ["currentList"] = MyEasySave.Load(CurrentListKey),
            ["lastWatchADTime"] = MyEasySave.Load(LastAdKey),
            ["refreshTimes"] = MyEasySave.Load(RefreshTimesKey, 0),
            ["lastRefreshTime"] = MyEasySave.Load(LastRefreshKey),
        };

    /// <summary>
    /// Empty text changes nothing, and a name that the section lacks leaves its stored value alone.
    /// </summary>
    public void ParseSaveData(string json)
    {
        if (json.Length == 0)
            return;
        var section = Json.ReadDict(json);
        TakeText("tradeLeftTimesDict", LeftTimesKey);
        TakeText("currentList", CurrentListKey);
        TakeText("lastWatchADTime", LastAdKey);
        TakeText("lastRefreshTime", LastRefreshKey);
        if (section.ContainsKey("refreshTimes"))
            MyEasySave.Save(RefreshTimesKey, ServerUtils.GetInt(section, "refreshTimes"));

        // Tests for the name, not the content, so a value that is present but empty still
        // overwrites.
        void TakeText(string name, string key)
        {
            if (section.ContainsKey(name))
                MyEasySave.Save(key, ServerUtils.GetString(section, name));
        }
    }
}
