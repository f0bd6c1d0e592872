namespace Zuvivi.Social;

// The in-memory lists that a server would fill.
public sealed partial class QVNakamaFriendService
{
    public readonly record struct FriendsCategory(List<QVUserModel.Friend> friends, List<QVUserModel> pending);

    public readonly record struct AcceptedInvite(string notificationId, string friendId);

    public readonly record struct NotificationCategory(List<QVGiftRequestModel> gifts, List<QVFriendRequestModel> pendingInvites, List<AcceptedInvite> acceptedInvites);

    /// <summary>Friends in the order of their arrival, and the users who were invited.</summary>
    public sealed class FriendsBook
    {
        private const int FreshMinutes = 10;

        private bool isPopulated;
        private DateTime lastUpdate;
        private Dictionary<string, QVUserModel> pending = [];
        private OrderedDictionary<string, QVUserModel.Friend> friendMap = [];

        public void Populate(List<QVUserModel.Friend> friends, List<QVUserModel> invited) =>
            (friendMap, pending, isPopulated, lastUpdate) = (new(friends.ToDictionary(static friend => friend.Id)), invited.ToDictionary(static user => user.Id), true, QVDate.UtcNow);

        public bool IsPopulated() => isPopulated && !IsStale();

        public bool IsStale() => (QVDate.UtcNow - lastUpdate).TotalMinutes > FreshMinutes;

        public List<QVUserModel.Friend> GetList() => [.. friendMap.Values];

        public QVUserModel.Friend? GetFriendById(string userId) => friendMap.GetValueOrDefault(userId);

        public QVUserModel.Friend? GetFriendByTag(string tag, bool includeBlocked) => friendMap.Values.FirstOrDefault(friend => friend.Tag == tag && (includeBlocked || !friend.IsBlocked));

        public QVUserModel? GetPending(string userId) => pending.GetValueOrDefault(userId);

        public bool IsPending(string userId) => pending.ContainsKey(userId);

        public bool IsFriend(string userId) => friendMap.ContainsKey(userId);

        public void AddPending(QVUserModel model) => pending.Add(model.Id, model);

        public void RemovePending(string userId) => pending.Remove(userId);

        public void RemoveFriend(string userId) => friendMap.Remove(userId);

        public void AcceptPending(string userId)
        {
            if (pending.Remove(userId, out var user))
                friendMap.Add(userId, new(user));
        }

        public void Clear() => (friendMap, pending, isPopulated) = ([], [], false);
    }

    /// <summary>Requests in the order of their arrival, each key once.</summary>
    public sealed class NotificationsBook
    {
        private readonly OrderedDictionary<string, QVBaseRequestModel> _notifications = [];
        private DateTime lastUpdated;

        public void Add(QVBaseRequestModel request) => _notifications.TryAdd(request.RequestKey, request);

        public void Remove(string key) => _notifications.Remove(key);

        public List<QVBaseRequestModel> GetList(int limit) => [.. _notifications.Values.Take(limit)];

        public int GetCount() => _notifications.Count;

        public bool IsStale() => (QVDate.UtcNow - lastUpdated).TotalSeconds > TolmiraAppConfig.FRIENDS_NOTIFICATIONS_POLLING_INTERVAL;

        public void SetLastUpdated(DateTime date) => lastUpdated = date;

        public void Clear() => _notifications.Clear();
    }
}
