namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class GSGuildManager
{
    public List<GSGuild> GetOpenViewGuildList() => [.. userGuildDict.Values.Where(static guild => guild.m_openToView)];
}
