namespace Zuvivi.Social;

/// <summary>A guild with its members and join requests. It lives in memory only.</summary>
public sealed partial class GSGuild(string guildId, string titleName, string desc, string language, string flag)
{
    public const int CREATE_GUILD_GOLD = 500;
    public const int MaxMemberNumber = 50;
    public int m_joinMinZuviviPower { get; set; }
    public bool m_openToView { get; set; }

    /// <summary>Joining needs the leader's approval.</summary>
    public bool m_requireToRequst { get; set; }
    public string m_leaderId { get; set; } = "";
    public string m_leaderName { get; set; } = "";
    public int m_combineZuviviPower { get; private set; }
    public int m_level { get; set; }
    public Dictionary<string, GSJoinRequest> joinRequestDict { get; } = [];
    public Dictionary<string, GSGuildMember> memberDict { get; } = [];

    public void RequestJoin(GSJoinRequest request)
    {
        if (request.m_zuviviPower < m_joinMinZuviviPower)
            return;
        if (m_requireToRequst)
            joinRequestDict[request.m_userId] = request;
        else
            AddGuildMember(request);
    }

    public void AddGuildMember(GSJoinRequest request)
    {
        if (memberDict.Count < MaxMemberNumber)
            AddGuildMember(new GSGuildMember(request));
    }

    public void AddGuildMember(GSGuildMember member)
    {
        if (memberDict.TryAdd(member.m_userId, member))
            m_combineZuviviPower += member.m_zuviviPower;
    }

    public void RemoveGuildMember(string userId)
    {
        if (memberDict.Remove(userId, out var member))
            m_combineZuviviPower -= member.m_zuviviPower;
    }
}
