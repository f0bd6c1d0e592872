namespace Zuvivi.Scenes;

/// <summary>The merge challenge and the Friday activity, each on a fitting day of the week.</summary>
internal static class WeeklyActivityScenes
{
    private static MergeChallengeManager Challenge => MergeChallengeManager.Instance;

    [Scene("merge-challenge-begin")]
    public static void Begin() => WithChallenge(DayOfWeek.Friday, Challenge.OnClickOpenBtn);

    [Scene("merge-challenge-soon")]
    public static void Soon() => WithChallenge(DayOfWeek.Sunday, Challenge.OnClickOpenBtn);

    [Scene("merge-challenge")]
    public static void Phases() => WithChallenge(DayOfWeek.Friday, static () =>
        {
            Pass(4);
            Challenge.GetScore(Challenge.GetNextPhaseScore() / 2);
            Challenge.SetReceivedState(0, false);
            Challenge.SetReceivedState(1, false);
            Challenge.OnClickOpenBtn();
        });

    /// <summary>With the pass, and two rewards on each gold card but the last.</summary>
    [Scene("merge-challenge-gold")]
    public static void GoldPairs() => WithChallenge(DayOfWeek.Friday, static () =>
        {
            RewardsDefination.Defination["Challenge_egg"] = new(
                [new("Zuvivi_Grass_0", 1), new("Premium_2_Root", 2)],
                false,
                null,
                null,
                null,
                null
            );
            Pass(2);
            Challenge.SetReceivedState(0, true);
            Challenge.OnPaySuccess(Challenge.TrySetPackDef()!);
        });

    [Scene("merge-challenge-complete")]
    public static void Complete() => WithChallenge(DayOfWeek.Friday, static () =>
        {
            Pass(Challenge.GetCurrentRewardList().Count);
            Challenge.OpenCompletePanel();
        });

    [Scene("friday")]
    public static void Friday() => WithFriday(DayOfWeek.Friday, UIPanel_FridayActive.Panel);

    [Scene("friday-notice")]
    public static void FridayNotice() => WithFriday(DayOfWeek.Thursday, UIPanel_FridayActiveNotice.Panel);

    [Scene("friday-rules", Backdrop.Garden)]
    public static void FridayRules() => FridayPanel.OnClickHelpBtn();

    private static void Pass(int phases)
    {
        Challenge.isStartActivity = true;
        Challenge.GetScore(Challenge.GetCurrentRewardList().Take(phases).Sum(static phase => phase.Score));
    }

    private static void WithChallenge(DayOfWeek day, Action open) => On(day, () =>
        {
            DrawnObject.CheatZuviviPowerTo(day == DayOfWeek.Sunday ? 768 : 840);
            Challenge.TryGetConfig();
            Challenge.DebugClearSaveData();
            Challenge.UpdateCheckEventState();
            open();
        });

    private static void WithFriday(DayOfWeek day, string panel) => On(day, () =>
        {
            if (FridayActiveManager.Instance.IsRunning())
            {
                Show();
                return;
            }
            FridayActiveManager.Instance.RequestConfig();
            NetworkHelper.TryExecuteWithServerTime(_ => Show());

            void Show()
            {
                FridayActiveRecorder.Instance.SetStartNum(10);
                FridayActiveRecorder.Instance.SetRewardAcquireMaxLevel(2);
                UIManager.Instance!.OpenUIPanel(panel);
            }
        });

    /// <summary>Moves the server's date to the morning of such a day, unless it is there.</summary>
    private static void On(DayOfWeek day, Action then)
    {
        var now = Session.Clock.UtcNow + NorvikSdk.Own!.ClockShift;
        if (now.DayOfWeek != day || now.Hour != 10)
            NorvikSdk.Own.ClockShift += TimeUtils.GetNextTargetWeekDay(now.AddDays(1), day).AddHours(10.25) - now;
        // An answer that was under way still tells the old time.
        if (NetworkHelper.OnceConnectSuccess && TimeUtils.UtcNow.DayOfWeek == day && TimeUtils.UtcNow.Hour == 10)
            then();
        else
            NetworkHelper.TryExecuteWithServerTime(_ => On(day, then));
    }
}
