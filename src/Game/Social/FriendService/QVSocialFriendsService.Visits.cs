namespace Zuvivi.Social;

// Asks for a friend's camp, and turns the reply into one. Replies hold other players' data, so none is logged.
public sealed partial class QVSocialFriendsService
{
    public const string VISIT_CAMP_FUNCTIONNAME = "social-visit_camp";

    /// <summary>In characters; a full camp has a tenth of it.</summary>
    public const int LongestCampDocument = 2 << 20;

    /// <summary>The services know no person behind the showcase camp: a visit there has this id, and a like names it.</summary>
    internal const string ShowcaseVisit = "";

    /// <summary>The likes of the showcase friend since the player's own one.</summary>
    internal const string ShowcaseLikes = "Social_ShowcaseLikes";

    private const string InvalidCamp = "Failed to load friend camp: data is invalid";
    private const string MonstersKey = "mk_monsters";
    private const float LongestWait = 5;

    public static void SendVisitCampRequest(string? userID)
    {
        if (userID.IsNullOrEmpty())
            return;
        if (userID == FriendsSystem.Instance.GetCoraluneUser_UID())
        {
            var showcase = FriendsSystem.ReadCoraluneUser();
            int likes = Math.Max(MyEasySave.Load(ShowcaseLikes, 0), ServerUtils.GetInt(showcase, "likes"));
            var data = new Dictionary<string, object?>
            {
                ["level_home"] = showcase["level_home"],
                ["baseinfo"] = showcase["play_baseinfo"],
                ["likes"] = $"{likes}",
            };
            NorvikSdkListener.Instance.onCloudFunctionResult(
                $"{VISIT_CAMP_FUNCTIONNAME}|{Json.Write(new Dictionary<string, object?> { ["result"] = "ok", ["data"] = data })}"
            );
            return;
        }
        NorvikSdk.CloudFunction(VISIT_CAMP_FUNCTIONNAME, Json.Write(new Dictionary<string, object?> { ["friend_uid"] = userID }));
        NorvikSdk.ShowProgressBar();
        StopWaiting();
        Session.Of<Waiting>().TimeOut = DelayInvoke.DelayDo(NorvikSdk.HideProgressBar, LongestWait, ignoreTimeScale: true);
    }

    public static void OnResponseVisitCamp(Dictionary<string, object?>? reply)
    {
        StopWaiting();
        // A second reply must not put its owner on the card of the camp that is loading.
        if (new SocialReply(reply).Text("result") != "ok" || !reply!.ContainsKey("data") || !Game.CanLoadLevel)
            return;
        try
        {
            Visit(new SocialReply(Json.ReadDict(new SocialReply(reply).Text("data"))));
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp($"OnResponseVisitCamp error!dict:{reply.Count} members, {e.GetType().Name}");
        }
    }

    private static void StopWaiting() => DelayInvoke.StopDelayRoutine(Session.Of<Waiting>().TimeOut);

    private static void Visit(SocialReply data)
    {
        string home = data.Text("level_home");
        if (home.Length == 0 || data.Text("baseinfo").Length == 0)
            return;
        var owner = ReadOwner(new SocialReply(Json.ReadDict(data.Text("baseinfo"))));
        if (owner.uid.Length == 0)
        {
            Session.Log.Info("[OnResponseVisitCamp]user.uid is null");
            return;
        }
        if (ReadCamp(home, owner) is not { } camp)
            return;
        var social = FirestoreSocialDataManager.Instance;
        social.VisitUserData = new(
            new SaveData_RankUserExtraInfo(owner, data.Int("likes"), data.Int("friendcount"), data.Text("friendTag"))
        );
        (social.VisitLikesClicked, social.VisitLikesCount) = (false, data.Int("likes"));
        (social.VisitFriendTag, social.VisitFirebaseId) = (data.Text("friendTag"), data.Text("friend_uid"));
        FriendsSystem.LastLevelIsEvent = Game.InAnEventArea;
        Game.LoadFriendCamp(
            new QVUserModel
            {
                Id = owner.uid,
                CampName = owner.camp_name!,
                ProfilePicUrl = owner.profile!,
                ZuviviPower = owner.camp_power,
                Score = owner.score,
                StarCount = owner.total_stars,
            },
            camp
        );
    }

    private static QVFriendCamp? ReadCamp(string text, Player_BaseInfo owner)
    {
        var home = text.Length <= LongestCampDocument ? Json.ReadDict(text) : null;
        if (home is not null && !home.ContainsKey(MonstersKey))
        {
            Session.Log.Info("[OnResponseVisitCamp]user_monsters is null");
            return null;
        }
        if (SaveData_Level.Parse(home) is not { m_boardData: not null } level)
        {
            GuiManager.ErrorMessage(InvalidCamp);
            return null;
        }
        var monsters = new SaveData_OwnedMonsters(Level.LevelHomeID);
        if (!QVSaveLoad.TryInitFromStream(monsters, new SocialReply(home).Text(MonstersKey)))
            monsters.OwnedMonsters.Clear();
        return new QVFriendCamp(level, monsters, owner);
    }

    internal static Player_BaseInfo ReadOwner(SocialReply info) =>
        new()
        {
            uid = info.Text("uid"),
            camp_name = CampNames.OfNeighbour(info.Name("camp_name")),
            profile = info.Text("profile"),
            camp_power = info.Int("camp_power"),
            score = info.Long("score"),
            total_stars = info.Int("total_stars"),
            camp_stars = info.Int("camp_stars"),
            max_unLock_level = info.Int("max_unLock_level"),
            first_session = info.Text("first_session"),
            playGameTime = info.Int("playGameTime"),
            wonderItems = info.Text("wonderItems"),
            Sex = info.Int("Sex"),
        };

    private sealed class Waiting
    {
        public Routine? TimeOut;
    }
}
