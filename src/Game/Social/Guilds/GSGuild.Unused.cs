namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class GSGuild
{
    public string m_uniqueId { get; } = guildId;

    public string m_titleName { get; } = titleName;

    public string m_adDesc { get; } = desc;

    public string m_language { get; } = language;

    public string m_userFlag { get; } = flag;

    public int m_campScore { get; set; }

    public void RemoveRequest(string userId)
    {
        if (m_requireToRequst)
            joinRequestDict.Remove(userId);
        else
            joinRequestDict.Clear();
    }
}
