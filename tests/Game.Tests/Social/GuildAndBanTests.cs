namespace Zuvivi.Tests.Social;

public sealed class GuildAndBanTests : GameTest
{
    [Test]
    public void AGuildTakesFiftyMembersWhoAreStrongEnough()
    {
        var guilds = GSGuildManager.Instance;
        var guild = guilds.CreateGuild(GSGuildMember.NewLeader("leader", "Fern", 1, 100), "g", "Ferns", "", "en", "", 10, true, false)!;
        guilds.RequestJoin("g", new("weak", "", 0, 9, 0));
        for (int i = 0; i < 50; i++)
            guilds.RequestJoin("g", new($"{i}", "", 0, 10, 0));
        Assert.That((guild.memberDict.Count, guild.m_combineZuviviPower), Is.EqualTo((50, 590)));
        guilds.RemoveGuildMember("g", "leader");
        Assert.That(guild.m_combineZuviviPower, Is.EqualTo(490));
    }

    [TestCase(93784, "1d 2h 3m")]
    [TestCase(3600, "1h 0m")]
    [TestCase(3599, "59m 59s")]
    public void ABanShowsItsLargestUnits(int seconds, string text) =>
        Assert.That(Component_ModalBanReceived.Format(TimeSpan.FromSeconds(seconds)), Is.EqualTo(text));
}
