using System.Text.Json;

namespace Zuvivi.Social;

// The player's identity and segment.
public static partial class GameUtil
{
    private static QVUserModel? MyUserModel => QVNakamaFriendService.Instance.GetMyUserModel();

    private static Testers Listed => Session.Of<Testers>();

    /// <summary>The player's id. False when it is a temporary id instead of the account's.</summary>
    public static bool GetUserUid(out string uid)
    {
        uid = Player_BaseInfo.Instance.uid;
        if (uid.IsNullOrEmpty() && MMUtils.HasKey("last_server_uid"))
            uid = MMUtils.GetString("last_server_uid", "", false);
        if (!uid.IsNullOrEmpty())
            return true;
        uid = MyUserModel?.Id ?? "";
        if (uid.IsNullOrEmpty())
            uid = "unknown";
        return false;
    }

    public static bool IsSelf(string uid) => GetUserUid(out string own) && own == uid;

    public static string GetMyCampName() => MyUserModel?.CampName ?? "";

    public static string GetMyAvatar() => MyUserModel?.ProfilePicUrl ?? "";

    /// <summary>Counts the player as a tester until the program ends, and returns the id that a lasting listing needs.</summary>
    internal static string ListAsTester()
    {
        GetUserUid(out string uid);
        Listed.Ids = [uid];
        return uid;
    }

    /// <summary>The player is one of the testers that the remote configuration lists.</summary>
    public static bool IsTestUser()
    {
        try
        {
            var testers = Listed;
            if (testers.Ids.IsNullOrEmpty())
            {
                string setting = RemoteConfig.Instance.TryGetRemoteConfig("Test_UncheckVersion_1");
                if (setting.IsNullOrEmpty())
                    return false;
                testers.Ids = Json.Read<List<string>>(ServerUtils.GetString(Json.ReadDict(setting), "uid")) ?? [];
            }
            if (testers.Ids.Count == 0)
                return false;
            GetUserUid(out string uid);
            return testers.Ids.Exists(id => uid == id || uid == id + "-F");
        }
        catch (JsonException e)
        {
            RemoteValue.ReportIgnored("Test_UncheckVersion_1", e.Message);
            return false;
        }
    }

    public static DateTime GetFirstLoginTime() => InnerMetrics.FirstSession.ConvertUtcTime();

    /// <summary>Sends a player's feedback, or an automatic report, to the developers.</summary>
    public static void SendFeedback2DingDing(string? errorContent, bool isPlayerFeedback)
    {
        string info = (GetUserUid(out string uid) ? "uid:" : "new_uid:") + uid;
        if (!RestoreUtils.firestoreID.IsNullOrEmpty())
            info += "|guid:" + RestoreUtils.firestoreID;
        info += "|version:" + GameVersionHelper.Instance.GetLocalVersion();
        NorvikSdk.CloudFunction(
            "admin-app_feedback",
            Json.Write(
                new Dictionary<string, object?>
                {
                    ["body"] = "ANDROID" + (isPlayerFeedback ? "玩家反馈:" : "自动反馈:") + errorContent,
                    ["info"] = info,
                }
            )
        );
    }

    /// <summary>
    /// Whether the player belongs to a group. Lower bounds are exclusive, upper ones inclusive, −1 is open, and a group
    /// without any bound has nobody.
    /// </summary>
    public static bool TryGetConfigType(ConfigTypeData? compareData)
    {
        bool isBound = false;
        return compareData is { } group && group.AllRanges(Fits) && isBound;

        bool Fits(RangeF? range, Func<float> value)
        {
            if (range is null || range is { Min: -1, Max: -1 })
                return true;
            isBound = true;
            float now = value();
            return (range.Max == -1 || now <= range.Max) && (range.Min == -1 || now > range.Min);
        }
    }

    private sealed class Testers
    {
        public List<string> Ids = [];
    }
}
