namespace Zuvivi.Social;

/// <summary>The profile of one user.</summary>
public partial class QVUserModel
{
    public string Id = "";

    /// <summary>The short public code by which friends find each other.</summary>
    public string Tag = "";

    public string Name = "";
    public string LintrovaId = "";

    /// <summary>The name of a portrait.</summary>
    public string ProfilePicUrl = "";

    public int ZuviviPower;
    public int ZuvivisDiscovered;
    public long Score;
    public int StarCount;
    public string BestLevelId = "";
    public bool Disabled;
    public string? GuildId = "";
    public int GuildRole;

    /// <summary>0 not told, 1 male, 2 female.</summary>
    public int Sex;

    /// <summary>The JSON of <see cref="WonderList"/>.</summary>
    public string wonderItems = "";

    /// <summary>In seconds.</summary>
    public int playGameTime;

    private string? campName;

    /// <summary>Reading an empty name gives the camp the default name.</summary>
    public string CampName
    {
        get => string.IsNullOrEmpty(campName) ? campName = LocalizedText.Get(LanguageConsts.CampDefaultNameKey) : campName;
        set => campName = value;
    }

    /// <summary>Whether lists show the user.</summary>
    public virtual bool ShouldAppear(bool editMode) => true;

    public override string ToString() => $"Id: {Id}, Tag: {Tag}, Name: {Name}";

    /// <summary>Another user.</summary>
    public sealed class Friend : QVUserModel
    {
        public const int NonPlayerCamp = 1;

        public bool IsHidden;
        public bool IsBlocked;
        public int ProfileType;
        public string Source = "";
        public int Status;

        public Friend() { }

        public Friend(QVUserModel user)
        {
            (Id, ProfilePicUrl, Name, CampName, Tag, LintrovaId) = (
                user.Id,
                user.ProfilePicUrl,
                user.Name,
                user.CampName,
                user.Tag,
                user.LintrovaId
            );
            (ZuviviPower, ZuvivisDiscovered, Score, StarCount) = (user.ZuviviPower, user.ZuvivisDiscovered, user.Score, user.StarCount);
            (BestLevelId, Disabled) = (user.BestLevelId, user.Disabled);
        }

        public override bool ShouldAppear(bool editMode) =>
            !Disabled
            && (
                editMode
                    ? ProfileType != NonPlayerCamp && (IsBlocked || !TolmiraAppConfig.FRIEND_REPORTING_ENABLED)
                    : !IsHidden && !IsBlocked
            );
    }

    /// <summary>The player's own model.</summary>
    public sealed class Player : QVUserModel
    {
        public int RewardsClaimed;
        public int InvitesSent;

        /// <summary>In seconds since 1970.</summary>
        public long InviteResetTimestamp;
        public long GiftResetTimestamp;

        public List<string> GiftRecipients = [];

        /// <summary>Which elf-count achievements were reported already.</summary>
        public bool[]? GoogleAchieveMonsterNumber;

        public int GiftsSent => GiftRecipients.Count;

        public bool IsCreated() => !Tag.IsNullOrEmpty();

        public override bool ShouldAppear(bool editMode) => !editMode;
    }
}
