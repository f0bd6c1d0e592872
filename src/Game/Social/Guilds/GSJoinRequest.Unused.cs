namespace Zuvivi.Social;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class GSJoinRequest
{
    public int m_starNumber { get; } = star;

    public int m_campScore { get; set; }

    public TimeStamp m_requestTime { get; } = new(secondsFromNow);
}
