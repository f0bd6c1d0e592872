namespace Zuvivi.Social;

// Requests and their replies. The root object routes the replies to the newer layer, so only local answers reach the callbacks.
public sealed partial class FriendsSystem
{
    public void RefreshMyFriendsList(Action? success = null, Action? failure = null) =>
        Game.FriendsSystem_MyFriends(text => ParseMyFriendsData(text, success, failure), _ => ParseMyFriendsData("", success, failure));

    public void RefreshMessageList(Action? success = null, Action? failure = null) =>
        Game.FriendsSystem_FriendMessages(
            text => ParseFriendMessageData(text, success, failure),
            _ => ParseFriendMessageData("", success, failure)
        );

    public void RefreshReommendFriendsList(Action? success = null, Action? failure = null) =>
        Game.FriendsSystem_RecommendFriends(
            text => ParseRecommendFriendsData(text, success, failure),
            _ => ParseRecommendFriendsData("", success, failure)
        );

    public void SearchFriendByTag(string tag, Action<FriendsData_People>? success, Action? failure = null)
    {
        if (tag.Length > 0)
            Game.FriendsSystem_SearchFriendByTag(
                tag,
                text => ParseSearchFriendByTagData(text, success, failure),
                _ => ParseSearchFriendByTagData("", success, failure)
            );
    }

    public void AcceptFriendAndRefresh(string uid, Action? success, Action? failure = null)
    {
        if (uid.Length > 0)
            Game.FriendsSystem_AcceptFriend(uid, (() => RefreshMyFriendsList()) + RefreshMessagesThen(success), failure);
    }

    public void DeclineFriendAndRefresh(string uid, Action? success, Action? failure = null)
    {
        if (uid.Length > 0)
            Game.FriendsSystem_DeclineFriend(uid, RefreshMessagesThen(success), failure);
    }

    public void InviteFriend(string uid, Action? success, Action? failure = null)
    {
        Action invited = () => AddToAddFriendDict(uid);
        if (uid == GetCoraluneUser_UID() && !Recorder.GetFriend_HasAddCoralune())
        {
            Recorder.SetFriend_HasAddCoralune(true);
            (invited + success)();
        }
        else if (uid.Length > 0)
        {
            Game.FriendsSystem_InviteFriend(uid, invited + success, failure);
        }
    }

    public void DeleteFriend(string uid, Action? success, Action? failure = null)
    {
        if (uid.EndsWith(GetCoraluneUser_UID(), StringComparison.Ordinal))
        {
            Recorder.SetFriend_HasAddCoralune(false);
            success?.Invoke();
        }
        else if (uid.Length > 0)
        {
            Game.FriendsSystem_DeleteFriend(uid, () => RefreshMyFriendsList(success, success), failure);
        }
    }

    public void ParseMyFriendsData(string text, Action? success, Action? failure) =>
        Parse(text, MyFriendList, static entry => AsFriend(AsPerson(entry)), "[MyFriendsData]", success, failure);

    public void ParseRecommendFriendsData(string text, Action? success, Action? failure) =>
        Parse(text, recommendFriendsList, AsPerson, "[ReommendFriendsData]", success, failure);

    public void ParseFriendMessageData(string text, Action? success, Action? failure) =>
        Parse(text, messageList, AsMessage, "[FriendMessageData]", success, failure);

    public void ParseSearchFriendByTagData(string text, Action<FriendsData_People>? success, Action? failure)
    {
        Dictionary<string, object?>? found = null;
        if (
            text.Length > 0
            && TryParse("[SearchFriendData]", () => found = Json.Read<Dictionary<string, object?>>(text))
            && found is not null
        )
            success?.Invoke(AsPerson(new(found)));
        else
            failure?.Invoke();
    }

    private static FriendsData_People AsPerson(SocialReply entry) =>
        new(entry.Text("uid"), entry.Name(), entry.Text("image"), entry.Int("power"), entry.Int("star"));

    private static void Parse<T>(string text, List<T> list, Func<SocialReply, T> read, string subject, Action? success, Action? failure)
    {
        list.Clear();
        bool isRead =
            text.Length > 0
            && TryParse(subject, () =>
                list.AddRange(
                    (Json.Read<Dictionary<string, object?>>(text) ?? [])
                        .Values.Select(entry => read(new(Json.ReadDict(Json.TextOf(entry) ?? ""))))
                        .ToList()
                )
            );
        (isRead ? success : failure)?.Invoke();
    }

    // A parser's exception message quotes other players' data, so only its type is logged.
    private static bool TryParse(string subject, Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (Exception e)
        {
            Session.Log.Error($"{subject} Parse error!{e.GetType().Name}");
            return false;
        }
    }

    private Action RefreshMessagesThen(Action? done) => () => RefreshMessageList(done, done);

    private FriendsData_Message AsMessage(SocialReply entry)
    {
        var type = entry.Text("type") switch
        {
            "gift" => FriendsMessageType.Gift,
            "invite" => FriendsMessageType.FriendsRequest,
            _ => FriendsMessageType.None,
        };
        if (type == FriendsMessageType.None && entry.Has("type"))
            Session.Log.Error("cannot found this message_type：" + entry.Name("type"));
        if (entry.Long("timestamp") is not 0 and var ticks)
            ProgressSnapMessage(new DateTime(ticks, DateTimeKind.Utc));
        return new(entry.Text("uid"), entry.Name(), entry.Text("image"), type);
    }
}
