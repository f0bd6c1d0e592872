namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class GSGuildMember
{
    public TimeStamp m_joinTime { get; } = new();

    public int m_starNumber { get; } = request.m_starNumber;

    public int m_campScore { get; } = request.m_campScore;

    public bool m_online { get; set; }
}
