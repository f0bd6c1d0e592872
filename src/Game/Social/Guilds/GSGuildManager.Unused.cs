namespace Zuvivi.Social;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class GSGuildManager
{
    public List<GSGuild> GetOpenViewGuildList() => [.. userGuildDict.Values.Where(static guild => guild.m_openToView)];
}
