namespace Zuvivi.Social;

/// <summary>A member of a guild.</summary>
public sealed partial class GSGuildMember(GSJoinRequest request)
{
    public string m_userId { get; } = request.m_userId;
    public string m_userName { get; } = request.m_userName;
    public GSGuildRoleID m_guildRole { get; set; } = GSGuildRoleID.NEW_MEMBER;
    public int m_zuviviPower { get; } = request.m_zuviviPower;

    public static GSGuildMember NewLeader(string id, string name, int star, int power) =>
        new(new(id, name, star, power, 0)) { m_guildRole = GSGuildRoleID.LEADER };
}
