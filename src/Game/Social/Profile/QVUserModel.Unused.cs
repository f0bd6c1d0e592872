namespace Zuvivi.Social;

// The game itself doesn't call these.
public partial class QVUserModel
{
    public static T FromNakamaUser<T>(QVNakamaFriendApi.Payload.User user)
        where T : QVUserModel, new() =>
        new()
        {
            Id = user.id,
            Tag = user.metadata.tag,
            Name = user.display_name,
            CampName = user.display_name,
            LintrovaId = user.metadata.lintrova_id,
            ProfilePicUrl = user.avatar_url,
            ZuviviPower = user.metadata.zuvivi_power,
            ZuvivisDiscovered = user.metadata.zuvivis_discovered,
            Score = user.metadata.score,
            StarCount = user.metadata.stars,
            BestLevelId = user.metadata.best_level,
            Disabled = user.metadata.disabled,
        };

    public int GetGuildRole() => GuildRole;

    public QVNakamaFriendApi.Payload.Stats GetStats() => new(BestLevelId, ZuviviPower, ZuvivisDiscovered, Score, StarCount);
}
