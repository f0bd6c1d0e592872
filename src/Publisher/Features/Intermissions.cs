namespace Zuvivi.Publisher;

/// <summary>A short built-in show replaces rewarded videos, and pays like them.</summary>
internal sealed class Intermissions(Outbox outbox, Presence presence) : IServiceFeature
{
    private bool isShowing;

    public void AddTo(ServiceTable table)
    {
        table.Operations["hasRewardAd"] = _ => !isShowing;
        table.Operations["hasRewardedInterstitial"] = _ => !isShowing;
        // There are no full-screen ads, but answering "no" would count as a fault at each return home.
        table.Operations["hasFull"] = _ => true;
        table.Do("showFullAd", _ => { });
        table.Do("showRewardAd", arguments => Show(arguments.Text(0), arguments.Int(1)));
    }

    private void Show(string tag, int rewardId)
    {
        if (isShowing)
            return;
        if (presence.Host is not { } host)
        {
            // The game waits for the end of every show that it asks for.
            outbox.Send("onReceiveReward", $"1|{rewardId}|{tag}");
            return;
        }
        string subject = outbox.Subject;
        isShowing = true;
        outbox.Send("onAdShow", $"2|{tag}");
        host.ShowIntermission(tag, seenToTheEnd =>
        {
            // One show pays once, however often its end is reported.
            if (!isShowing)
                return;
            isShowing = false;
            outbox.Send(subject, "onReceiveReward", $"{(seenToTheEnd ? 0 : 1)}|{rewardId}|{tag}");
            outbox.Send(subject, "onVideoAdClosed", tag);
        });
    }
}
