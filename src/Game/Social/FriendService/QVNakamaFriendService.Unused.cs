using System.Globalization;

namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class QVNakamaFriendService
{
    public static void ResetSuggestionsCampTimestamp() =>
        Preferences.SetText(SuggestionsEndKey, Now.AddHours(SuggestionHours).Ticks.ToString(CultureInfo.InvariantCulture));

    public static List<QVUserModel> ReadCachedSuggestions() =>
        Preferences.GetText(SuggestionsKey) is { Length: > 0 } text ? Json.Read<List<QVUserModel>>(text) ?? [] : [];

    public static void CacheSuggestions(QVUserModel[] users)
    {
        Preferences.SetText(SuggestionsKey, Json.Write(users));
        Preferences.Save();
    }

    public static void ClearSuggestionCache()
    {
        Preferences.Delete(SuggestionsKey);
        Preferences.Delete(SuggestionsEndKey);
        Preferences.Save();
    }

    public static void RemoveCachedSuggestion(string userId)
    {
        var users = ReadCachedSuggestions();
        if (users.Find(user => user.Id == userId) is { } found && users.Remove(found))
            CacheSuggestions([.. users]);
    }

    /// <summary>The cached model, or a new player's.</summary>
    public static QVUserModel.Player LocalTestUser() => ReadCachedUser() ?? NewUser(NewId());

    public void Logout()
    {
        _isAuthenticated = false;
        _friendsBook.Clear();
        _notifications.Clear();
        ClearSuggestionCache();
        _myUser = null;
    }

    /// <summary>A camp from its two stored files as Base64 texts; null when they can't be read.</summary>
    public static QVFriendCamp? ProcessFriendCamp(string camp, string zuvivis)
    {
        const string Elves = "_ownedMonsters";
        try
        {
            var (syncs, streams, _) = QVCloudSaveManager.SplitMigratedData(
                new Dictionary<string, string> { [Level.LevelHomeID] = camp, [Elves] = zuvivis }
            );
            var level = new SaveData_Level();
            if (syncs.TryGetValue(Level.LevelHomeID, out var home) && syncs.TryGetValue(Elves, out var elves))
            {
                level.Import(home);
                return new(level, new(elves));
            }
            if (streams.TryGetValue(Level.LevelHomeID, out byte[]? homeBytes) && streams.TryGetValue(Elves, out byte[]? elfBytes))
            {
                using QVBinaryReader homeReader = new(homeBytes!);
                using QVBinaryReader elfReader = new(elfBytes!);
                level.Read(homeReader);
                return new(level, new(elfReader));
            }
            GuiManager.ErrorMessage("Failed to load friend camp: data is invalid");
        }
        catch (Exception e)
        {
            GuiManager.ErrorMessage(e, "Failed to load friend camp: " + e.Message);
        }
        return null;
    }

    public sealed partial class FriendsBook
    {
        public void Populate(List<QVUserModel.Friend> friends, List<QVUserModel> invited) =>
            (friendMap, pending, isPopulated, lastUpdate) = (
                new(friends.ToDictionary(static friend => friend.Id)),
                invited.ToDictionary(static user => user.Id),
                true,
                QVDate.UtcNow
            );

        public bool IsPopulated() => isPopulated && !IsStale();

        public List<QVUserModel.Friend> GetList() => [.. friendMap.Values];

        public QVUserModel.Friend? GetFriendById(string userId) => friendMap.GetValueOrDefault(userId);

        public QVUserModel.Friend? GetFriendByTag(string tag, bool includeBlocked) =>
            friendMap.Values.FirstOrDefault(friend => friend.Tag == tag && (includeBlocked || !friend.IsBlocked));

        public QVUserModel? GetPending(string userId) => pending.GetValueOrDefault(userId);

        public void AddPending(QVUserModel model) => pending.Add(model.Id, model);

        public void RemovePending(string userId) => pending.Remove(userId);

        public void AcceptPending(string userId)
        {
            if (pending.Remove(userId, out var user))
                friendMap.Add(userId, new(user));
        }
    }

    public sealed partial class NotificationsBook
    {
        public List<QVBaseRequestModel> GetList(int limit) => [.. _notifications.Values.Take(limit)];

        public void SetLastUpdated(DateTime date) => lastUpdated = date;
    }
}
