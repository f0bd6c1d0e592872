namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class GSJoinRequest
{
    public int m_starNumber { get; } = star;

    public int m_campScore { get; set; }

    public TimeStamp m_requestTime { get; } = new(secondsFromNow);
}
