using System.Text.Json;

namespace Zuvivi.Social;

/// <summary>The older friends layer. Of it, the game uses the camp visit, the showcase friend and the message marker.</summary>
public sealed partial class FriendsSystem
{
    public const string FriendSystem_MyFriendListKey = "FriendSystem_MyFriendList";
    public const string FriendSystem_MessageListKey = "FriendSystem_MessageList";
    public const string FriendSystem_recommondListKey = "FriendSystem_recommondList";

    private const string MarkerKey = "MM_FriendSystem_Message";

    private readonly List<string> TryAddFriendList_UID = [];
    private bool hasLoadLocalFriendListData;
    private bool lastLevelIsEvent;

    public static FriendsSystem Instance => Session.Of<FriendsSystem>();

    /// <summary>The running visit began in an event.</summary>
    public static bool LastLevelIsEvent
    {
        get => Instance.lastLevelIsEvent;
        set => Instance.lastLevelIsEvent = value;
    }

    public FriendsData_People myselfData { get; set; } = new();

    public List<FriendsData_Friend> MyFriendList { get; set; } = [];

    public List<FriendsData_Message> messageList { get; set; } = [];

    public List<FriendsData_People> recommendFriendsList { get; set; } = [];

    public UIPanel_Friends? uiPanel_Friends { get; set; }

    private static UtilRecorder Recorder => UtilRecorder.Instance;

    public void VisitCamp(string? uid) => QVSocialFriendsService.SendVisitCampRequest(uid);

    public bool IsMyFriend(string? uid)
    {
        if (!hasLoadLocalFriendListData)
            LoadFriendList();
        return !string.IsNullOrWhiteSpace(uid) && MyFriendList.Exists(friend => friend.UID == uid);
    }

    public bool ContainsInTryAddFriendDict(string uid) => IsMyFriend(uid) || TryAddFriendList_UID.Contains(uid);

    public void AddToAddFriendDict(string uid)
    {
        if (uid.Length > 0 && !TryAddFriendList_UID.Contains(uid))
            TryAddFriendList_UID.Add(uid);
    }

    public void LoadFriendList()
    {
        hasLoadLocalFriendListData = true;
        try
        {
            MyFriendList = Stored(FriendSystem_MyFriendListKey, MyFriendList);
            messageList = Stored(FriendSystem_MessageListKey, messageList);
            recommendFriendsList = Stored(FriendSystem_recommondListKey, recommendFriendsList);
        }
        catch (JsonException)
        {
            // The lists only mirror what the services know.
            (MyFriendList, messageList, recommendFriendsList) = ([], [], []);
        }

        static List<T> Stored<T>(string key, List<T> otherwise) =>
            MMUtils.GetString(key) is { Length: > 0 } text ? Json.Read<List<T>>(text) ?? [] : otherwise;
    }

    public void SaveFriendList()
    {
        MMUtils.SetString(FriendSystem_MyFriendListKey, Json.Write(MyFriendList));
        MMUtils.SetString(FriendSystem_MessageListKey, Json.Write(messageList));
        MMUtils.SetString(FriendSystem_recommondListKey, Json.Write(recommendFriendsList));
    }

    public void RefreshMyselfData()
    {
        var me = QVNakamaFriendService.Instance.GetMyUserModel();
        myselfData = new(
            "",
            me?.CampName ?? LocalizedText.Get("UI/Main/GardenName"),
            me?.ProfilePicUrl ?? Consts.playerDefaultAvator,
            DrawnObject.GetCampZuviviPower(),
            LevelDataManager.TotalStarsEarned
        );
    }

    public bool isFreshFriendMessage(DateTime time) => MMUtils.GetLong(MarkerKey) is var seen && (seen == 0 || seen < time.Ticks);

    public void SetShowFriendMessageTip(DateTime time) => MMUtils.SetLong(MarkerKey, time.Ticks);

    public void ProgressSnapMessage(DateTime time)
    {
        if (isFreshFriendMessage(time))
            SetShowFriendMessageTip(time);
    }

    public string GetCoraluneUser_UID() => GetCoraluneUser_FriendsData_People().UID!;

    public FriendsData_People GetCoraluneUser_FriendsData_People()
    {
        var info = QVSocialFriendsService.ReadOwner(new(Json.ReadDict(new SocialReply(ReadCoraluneUser()).Text("play_baseinfo"))));
        return new(info.uid, info.camp_name, info.profile, info.camp_power, info.total_stars);
    }

    public FriendsData_Friend GetCoraluneUser_FriendsData_Friend() => AsFriend(GetCoraluneUser_FriendsData_People());

    public FriendsData_Message GetCoraluneUser_FriendsData_Message()
    {
        var person = GetCoraluneUser_FriendsData_People();
        return new(person.UID, person.Name, person.IconSpriteName, FriendsMessageType.Gift);
    }

    public void TryAddOrRemoveCoraluneUser_Friend() =>
        KeepListed(MyFriendList, GetCoraluneUser_FriendsData_Friend(), Recorder.GetFriend_HasAddCoralune());

    public void TryAddOrRemoveCoraluneUser_GiftMessage() =>
        KeepListed(messageList, GetCoraluneUser_FriendsData_Message(), Recorder.GetFriend_SendCoraluneGiftToday());

    public void TryAddOrRemoveCoraluneUser_RecommendFriend() =>
        KeepListed(recommendFriendsList, GetCoraluneUser_FriendsData_People(), !Recorder.GetFriend_HasAddCoralune());

    /// <summary>The showcase friend's summary and camp.</summary>
    internal static Dictionary<string, object?> ReadCoraluneUser() => Json.ReadDict(ContentFiles.Find("configs/CoraluneUser")!.Text);

    private static FriendsData_Friend AsFriend(FriendsData_People person) =>
        new(person.UID, person.Name, person.IconSpriteName, person.PowerCount, person.StarCount);

    private static void KeepListed<T>(List<T> list, T entry, bool belongs)
        where T : FriendsDataCore
    {
        int index = list.FindIndex(other => other.UID == entry.UID);
        if (belongs && index < 0)
            list.Insert(0, entry);
        else if (!belongs && index >= 0)
            list.RemoveAt(index);
    }
}
