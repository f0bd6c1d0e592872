namespace Zuvivi.Tools.Contents;

/// <summary>The form of the goods that a shop gives for watching shows.</summary>
[RemoteValue(RemoteConfig.AD_SHOP), RemoteValue(RemoteConfig.EVENT_AD_SHOP)]
internal sealed class AdShopForm : Dictionary<string, AdShopForm.Offer>, IRemoteValue
{
    internal sealed record Offer(int time, int limit, string? bonus1, string? bonus2, string? bonus3);

    public void Check(RemoteCheck check)
    {
        foreach (var (name, offer) in this)
        {
            check.Require(offer is { time: > 0, limit: > 0, bonus1: not null }, $"{name} needs a time, a limit and bonus1");
            foreach (string reward in new[] { offer.bonus1, offer.bonus2, offer.bonus3 }.OfType<string>())
                check.Rewards(reward, most: 1);
        }
    }
}
