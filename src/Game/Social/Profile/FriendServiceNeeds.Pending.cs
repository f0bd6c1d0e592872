namespace Zuvivi.Social;

// What the friend service and the visits ask of the profile. Delete each member when the real one is built.
public partial class QVUserModel
{
    [Pending] public string Tag = "", LintrovaId = "", BestLevelId = "", wonderItems = "";
    [Pending] public int ZuvivisDiscovered, playGameTime;
    [Pending] public long Score;
    [Pending] public bool Disabled;

    [Pending]
    public sealed partial class Player : QVUserModel
    {
        public long InviteResetTimestamp, GiftResetTimestamp;
        public List<string> GiftRecipients = [];
    }

    [Pending]
    public sealed partial class Friend() : QVUserModel
    {
        public bool IsBlocked;
        public int ProfileType;

        public Friend(QVUserModel source) : this() => (Id, Tag) = (source.Id, source.Tag);
    }
}

public sealed partial class SaveData_UserModalPlayer
{
    [Pending] public string ProfilePicUrl = "", Name = "", CampName = "", Tag = "", BestLevelId = "", LintrovaId = "", GuildId = "", wonderItems = "";
    [Pending] public int ZuviviPower, ZuvivisDiscovered, StarCount, GuildRole, Sex, playGameTime;
    [Pending] public long Score;
    [Pending] public bool Disabled;
    [Pending] public bool[]? m_googleAchieveMonsterNumber;
}

public sealed partial class SaveData_RankUserExtraInfo()
{
    [Pending]
    public SaveData_RankUserExtraInfo(Player_BaseInfo baseInfo, int likes, int friends, string tag) : this() =>
        (campName, avatarUrl, elfPower, likeCount, friendCount, friendTag) = (baseInfo.camp_name ?? "", baseInfo.profile ?? "", baseInfo.camp_power, likes, friends, tag);
}
