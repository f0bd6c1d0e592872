namespace Zuvivi.Events;

// The values of the ship, Halloween, twin and corn types.
public sealed partial class EventRecorder
{
    private const string SingleCornPoint = "singleCornPoint";

    public static int GetPoint(string eventName) => GetInt(eventName, "point");

    public static void SetPoint(string eventName, int value) => SetData(eventName, "point", value);

    public static int GetShipEventPoint(string eventName) => GetPoint(eventName);

    public static void SetShipEventPoint(string eventName, int value) => SetPoint(eventName, value);

    public static int GetKXEventWitchHousePoint(string eventName) => GetPoint(eventName);

    public static void SetKXEventWitchHousePoint(string eventName, int value) => SetPoint(eventName, value);

    public static int GetTotalCornPoint(string eventName) => GetPoint(eventName);

    public static void SetTotalCornPoint(string eventName, int value) => SetPoint(eventName, value);

    public static bool GetHalloweenPassPackBuyRecord(string eventName, int index) =>
        GetBool(eventName, Numbered("halloweenPassPack_buyRecord_Pack", index));

    public static void SetHalloweenPassPackBuyRecord(string eventName, int index, bool value) =>
        SetData(eventName, Numbered("halloweenPassPack_buyRecord_Pack", index), value);

    public static bool GetWitchHouseRewardState(string eventName, int level) =>
        GetBool(eventName, Numbered("halloweenEventHouseRewardState_", level));

    public static void SetWitchHouseRewardState(string eventName, int level, bool value) =>
        SetData(eventName, Numbered("halloweenEventHouseRewardState_", level), value);

    public static bool GetKXEventGroundUnlockState(string eventName, string groundName) =>
        GetBool(eventName, "groundUnlockState_" + groundName);

    public static void SetKXEventGroundUnlockState(string eventName, string groundName, bool value) =>
        SetData(eventName, "groundUnlockState_" + groundName, value);

    public static int GetTwinEventLivingCellCount(string eventName, bool isMainLevel) => GetInt(eventName, LivingCellKey(isMainLevel));

    public static void SetTwinEventLivingCellCount(string eventName, int count, bool isMainLevel) =>
        SetData(eventName, LivingCellKey(isMainLevel), count);

    public static bool GetTwinEventHealAllLandState(string eventName, bool isMainLevel) => GetBool(eventName, HealAllKey(isMainLevel));

    public static void SetTwinEventHealAllLandState(string eventName, bool hasHealAll, bool isMainLevel) =>
        SetData(eventName, HealAllKey(isMainLevel), hasHealAll);

    public static List<string> GetTwinEventPortalObjectNames(string eventName) =>
        GetJson<List<string>>(eventName, "twinEventPortalObjectNames");

    public static void SetTwinEventPortalObjectNames(string eventName, List<string> names) =>
        SetData(eventName, "twinEventPortalObjectNames", Json.Write(names));

    public static int GetSingleCornPoint(string eventName, string cornId) =>
        GetJson<Dictionary<string, int>>(eventName, SingleCornPoint).GetValueOrDefault(cornId);

    public static void SetSingleCornPoint(string eventName, string cornId, int value)
    {
        var points = GetJson<Dictionary<string, int>>(eventName, SingleCornPoint);
        points[cornId] = value;
        SetData(eventName, SingleCornPoint, Json.Write(points));
    }

    public static void ClearSingleCornPoint(string eventName) => GetDict(eventName).Remove(SingleCornPoint);

    public static int GetCornRewardAcquireMaxLevel(string eventName) => GetInt(eventName, "cornRewardAcquireMaxLevel");

    public static void SetCornRewardAcquireMaxLevel(string eventName, int value) => SetData(eventName, "cornRewardAcquireMaxLevel", value);

    public static int GetCornGarinNumToCreate(string eventName) => GetInt(eventName, "cornGarinNumToCreate");

    public static void SetCornGarinNumToCreate(string eventName, int value) => SetData(eventName, "cornGarinNumToCreate", value);

    private static string LivingCellKey(bool isMainLevel) =>
        isMainLevel ? "twinEventMainLevelLivingCellCount" : "twinEventSubLevelLivingCellCount";

    private static string HealAllKey(bool isMainLevel) =>
        isMainLevel ? "twinEventMainLevelHealAllLandState" : "twinEventSubLevelHealAllLandState";

    // Older saves have a name of its own for each type's points.
    private static void RenameOldPoints(Dictionary<string, object?> values)
    {
        foreach (string oldKey in (ReadOnlySpan<string>)["eventShipPoints", "witchHouseEventPoint", "totalCornPoint"])
            if (values.Remove(oldKey, out object? points))
                values["point"] = points;
    }
}
