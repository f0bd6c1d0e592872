namespace Zuvivi.Social;

/// <summary>Keeps the guilds by id. No screen founds one.</summary>
public sealed partial class GSGuildManager : SingletonClass<GSGuildManager>
{
    private readonly UberDictionary<string, GSGuild> userGuildDict = [];

    /// <summary>Founds a guild that the player leads; null without a user model.</summary>
    public GSGuild? CreateGuild(
        string titleName,
        string desc,
        string language,
        string flag,
        int joinMinZuviviPower,
        bool openToView,
        bool requireToRequst
    )
    {
        if (QVNakamaFriendService.Instance.GetMyUserModel() is not { } me)
            return null;
        (me.GuildId, me.GuildRole) = (Guid.NewGuid().ToString(), (int)GSGuildRoleID.LEADER);
        return CreateGuild(
            GSGuildMember.NewLeader(me.Id, me.Name, me.StarCount, me.ZuviviPower),
            me.GuildId,
            titleName,
            desc,
            language,
            flag,
            joinMinZuviviPower,
            openToView,
            requireToRequst
        );
    }

    /// <summary>Null when the id is taken.</summary>
    public GSGuild? CreateGuild(
        GSGuildMember leader,
        string guildId,
        string titleName,
        string desc,
        string language,
        string flag,
        int joinMinZuviviPower,
        bool openToView,
        bool requireToRequst
    )
    {
        if (userGuildDict.ContainsKey(guildId))
            return null;
        var guild = new GSGuild(guildId, titleName, desc, language, flag)
        {
            m_joinMinZuviviPower = joinMinZuviviPower,
            m_openToView = openToView,
            m_requireToRequst = requireToRequst,
            m_level = 1,
            m_leaderId = leader.m_userId,
            m_leaderName = leader.m_userName,
        };
        guild.AddGuildMember(leader);
        userGuildDict.Add(guildId, guild);
        return guild;
    }

    public GSGuild? GetGuildByID(string guildId) => userGuildDict.TryGetValue(guildId, out var guild) ? guild : null;

    public void RequestJoin(string guildId, GSJoinRequest request) => GetGuildByID(guildId)?.RequestJoin(request);

    /// <returns>Always false.</returns>
    public bool RemoveGuildMember(string guildId, string userId)
    {
        GetGuildByID(guildId)?.RemoveGuildMember(userId);
        return false;
    }
}
