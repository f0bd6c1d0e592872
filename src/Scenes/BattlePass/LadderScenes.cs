namespace Zuvivi.Scenes;

/// <summary>The panels of the challenge ladder.</summary>
internal static class LadderScenes
{
    private static ChallengeActiveManager Ladder => ChallengeActiveManager.Instance;

    [Scene("ladder", Backdrop.Camp)]
    public static void Path() => Begin(-1, static () => Ladder.ShowLadderPanel());

    [Scene("ladder-notice", Backdrop.Camp)]
    public static void Notice() => Begin(0.6, static () => Ladder.OnClickBtn());

    [Scene("ladder-ticket", Backdrop.Camp)]
    public static void Ticket() => Begin(-1, static () =>
        {
            ChallengeActiveRecorder.Instance.SetBuyTicketADTimes(1);
            Ladder.OfferTicket();
        });

    [Scene("ladder-won", Backdrop.Camp, NoCloseButton = true)]
    public static void Won() => Begin(-1, static () => Ladder.ShowResultPanel(completed: true));

    [Scene("ladder-lost", Backdrop.Camp, NoCloseButton = true)]
    public static void Lost() => Begin(-1, static () => Ladder.ShowResultPanel(completed: false));

    private static void Begin(double daysToStart, Action open)
    {
        var window = new ActiveTime
        {
            notice = Day(-1),
            start = Day(0),
            end = Day(7),
        };
        Ladder.Choose([
            new ActiveInfo
            {
                activeName = "Level_Active_Moss_",
                open_version = "1.0.0",
                times = [window],
            },
        ]);
        Ladder.SetActiveLevelDataCompletedOneTime(0, 1, Ladder.GetCurrentActiveLevelDatas());
        open();

        string Day(int days) => TimeUtils.ToUtcTimeStr(TimeUtils.UtcNow.AddDays(daysToStart + days));
    }
}
