using System.Text;
using System.Text.Json;

namespace Zuvivi.Social;

/// <summary>The registered friend service. Nothing signs in, so it answers from this device's data.</summary>
public sealed partial class QVNakamaFriendService : AbstractService, ISocialModuleFriendService, IService
{
    public const string FRIEND_TAG_USERPREF = "FRIEND_TAG";

    private const string PlayerKey = "__player_cache";
    private const string TraderId = "10000000000000000000000000000001";
    private const int AccountIdSetting = 11;

    private readonly NotificationsBook _notifications = new();
    private readonly FriendsBook _friendsBook = new();
    private QVUserModel.Player? _myUser;
    private bool _isAuthenticated;
    private bool isCacheMissing;

    public QVNakamaFriendService()
    {
        if (QVSyncManager.Instance is not null)
        {
            _myUser = GetUserModalPlayerSaveData();
            return;
        }
        var cached = ReadCachedUser();
        // A new model isn't cached yet: if the game ended while loading, the next start would keep it instead of the saved profile.
        (_myUser, isCacheMissing) = (cached ?? NewUser(NewId()), cached is null);
    }

    public static ISocialModuleFriendService Instance =>
        ServiceLocator.Find<ISocialModuleFriendService>(static () => new QVNakamaFriendService());

    public bool IsSocialModuleEnabled =>
        !TolmiraAppConfig.CHILD_MODE_ON && PersistencyService.Instance.GetBool("friendsEnabledField", true);

    public static void SaveUserModalPlayer(QVUserModel.Player? model) => QVSaveLoad.SaveUserModalPlayer(GetSaveDataUserModalPlayer(model));

    public static SaveData_UserModalPlayer? GetSaveDataUserModalPlayer(QVUserModel.Player? model) =>
        model is null
            ? null
            : new()
            {
                ProfilePicUrl = model.ProfilePicUrl,
                Name = model.Name,
                CampName = model.CampName,
                Tag = model.Tag,
                ZuviviPower = model.ZuviviPower,
                ZuvivisDiscovered = model.ZuvivisDiscovered,
                Score = model.Score,
                StarCount = model.StarCount,
                BestLevelId = model.BestLevelId,
                LintrovaId = model.LintrovaId,
                Disabled = model.Disabled,
                GuildId = model.GuildId ?? "",
                GuildRole = model.GuildRole,
                Sex = model.Sex,
                m_googleAchieveMonsterNumber = model.GoogleAchieveMonsterNumber,
                playGameTime = LocalDB.GetUserPlayTime(),
                wonderItems = LocalDB.GetDudoroVtringJson(),
            };

    /// <summary>Gives the player's model the id, profile and figures of a restored copy, and returns its record.</summary>
    public static SaveData_UserModalPlayer? TakeRestoredProfile(Player_BaseInfo cloud)
    {
        if (QVNakamaFriendService.Instance.GetMyUserModel() is not { } me)
            return null;
        (me.Id, me.ProfilePicUrl, me.CampName, me.Sex) = (cloud.uid, cloud.profile ?? "", cloud.camp_name ?? "", cloud.Sex);
        (me.ZuviviPower, me.Score, me.StarCount) = (cloud.camp_power, cloud.score, cloud.total_stars);
        LocalDB.UpdateUserPlayTime(cloud.playGameTime);
        QVNakamaFriendService.Instance.OnSync(me);
        return GetSaveDataUserModalPlayer(me);
    }

    /// <summary>Once the saves are open, a profile whose cache was lost or damaged comes back from its copy in the save. A new player's is cached.</summary>
    public void RestoreLostProfile()
    {
        if (!isCacheMissing)
            return;
        isCacheMissing = false;
        if (QVSaveLoad.LoadUserModalPlayer() is not null)
            _myUser = GetUserModalPlayerSaveData();
        CacheMyUser();
    }

    public QVUserModel.Player GetUserModalPlayerSaveData()
    {
        string id = _myUser is { Id.Length: > 0 } ? _myUser.Id : NewId();
        return QVSaveLoad.LoadUserModalPlayer() is not { } record
            ? NewUser(id)
            : new()
            {
                Id = id,
                ProfilePicUrl = record.ProfilePicUrl,
                Name = record.Name,
                CampName = record.CampName,
                Tag = record.Tag,
                ZuviviPower = record.ZuviviPower,
                ZuvivisDiscovered = record.ZuvivisDiscovered,
                Score = record.Score,
                StarCount = record.StarCount,
                BestLevelId = record.BestLevelId,
                LintrovaId = record.LintrovaId,
                Disabled = record.Disabled,
                GuildId = record.GuildId,
                GuildRole = record.GuildRole,
                Sex = record.Sex,
                playGameTime = record.playGameTime,
                wonderItems = record.wonderItems,
                GoogleAchieveMonsterNumber =
                    record.m_googleAchieveMonsterNumber?.ToArray() is { } flags && flags.Length == Monster.GoogleAchieveMonsters.Count
                        ? flags
                        : new bool[Monster.GoogleAchieveMonsters.Count],
            };
    }

    public void SaveLocal()
    {
        CacheMyUser();
        SaveUserModalPlayer(_myUser);
    }

    public QVUserModel.Player? GetMyUserModel() => _myUser;

    /// <summary>A garden that the player never named is called in the language that is on.</summary>
    public void FollowLanguage()
    {
        if (_myUser is null || CampNames.InThisLanguage(_myUser.CampName) is not { } name)
            return;
        _myUser.CampName = name;
        SaveLocal();
    }

    public bool HasCampProfileBeenSet() => _myUser is { CampName.Length: > 0 };

    public void SetProfileInfo(string campName, string profilePicUrl, int sex, Action? onSuccess, Action? onError)
    {
        if (_myUser is null)
        {
            onError?.Invoke();
            return;
        }
        CommonUISystem.Instance?.SetProFilePicUrl(profilePicUrl);
        (_myUser.CampName, _myUser.ProfilePicUrl, _myUser.Sex) = (campName, profilePicUrl, sex);
        SaveLocal();
        onSuccess?.Invoke();
    }

    public void OnSync(QVUserModel.Player resetUser)
    {
        _myUser = resetUser;
        SaveLocal();
    }

    public void GetNPCs(Action<List<QVUserModel.Friend>> onSuccess, Action? onError) =>
        onSuccess([
            new()
            {
                ProfileType = QVFriendUtils.BuiltInProfile,
                Id = TraderId,
                LintrovaId = TraderId,
                Tag = "AAAAAAAAAA",
                ProfilePicUrl = "Profile_picture_4",
                Name = "Trader Camp",
                CampName = "Trader Camp",
                ZuviviPower = 500,
                ZuvivisDiscovered = 1000,
                Score = 500,
                StarCount = 500,
            },
        ]);

    public int GetRequestCount() => _notifications.GetCount();

    public bool HasInviteBeenSent(QVUserModel? user) => user is { Id.Length: > 0 } && _friendsBook.IsPending(user.Id);

    // The following operations would need a server.
    public bool IsAuthenticated() => _isAuthenticated;

    public bool IsUserHidden(QVUserModel user) => false;

    public static Task<bool>? Authenticate() => null;

    public void Authenticate(Action<bool> callback) { }

    public void GetRequestsList(Action<List<QVBaseRequestModel>> onSuccess, Action? onError) { }

    public void SocialInviteSent(Action<bool>? callback) { }

    public void SetUserShowHideStatus(QVUserModel user, bool isHidden, Action? onSuccess, Action? onError) { }

    public void TryClaimSocialZuvivi(Action<bool> callback) { }

    public void SetAsSecondaryDevice(string tag, Action<bool>? callback) { }

    // A cache that can't be read is kept aside.
    private static QVUserModel.Player? ReadCachedUser()
    {
        string cached = Preferences.GetText(PlayerKey);
        try
        {
            if (cached.Length > 0 && Json.Read<QVUserModel.Player>(cached) is { Id.Length: > 0 } known)
                return known;
        }
        catch (JsonException)
        {
            Preferences.SetText(PlayerKey + ".unreadable", cached);
            // An analytics event would ask this service for the player's id, and so construct it again without end.
            MyDebug.LogErrorSp("The cached profile can't be read and was set aside.", withLogEvent: false);
        }
        return null;
    }

    private static string NewId()
    {
        // Without the services the answer is a placeholder, which must not become the id for good.
        if (NorvikSdk.GetConfig(AccountIdSetting) is { Length: > 0 } account)
            return account == "_" ? "" : account;
        string id = Guid.NewGuid().ToString();
        MyDebug.LogErrorSp("[LocalTestUser]Uid create Error! replace id：" + id, withLogEvent: false);
        return id;
    }

    private static QVUserModel.Player NewUser(string id) =>
        new()
        {
            Id = id,
            ProfilePicUrl = Consts.playerDefaultAvator,
            Name = "---",
            // The id is random already, and a draw here would shift the random numbers of seeded games.
            CampName = CampNames.GivenOut(Checksum.Of(Encoding.UTF8.GetBytes(id)) % 100000),
            Score = 100,
            ZuviviPower = 100,
            ZuvivisDiscovered = 100,
            StarCount = 10,
            Tag = "perfect",
            BestLevelId = "Level_1_1",
            LintrovaId = "null",
            GoogleAchieveMonsterNumber = new bool[Monster.GoogleAchieveMonsters.Count],
        };

    private void CacheMyUser()
    {
        Preferences.SetText(PlayerKey, Json.Write(_myUser));
        Preferences.Save();
    }
}
