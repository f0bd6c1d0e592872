namespace Zuvivi.Scenes;

/// <summary>The daily panel's tabs, and the offer of an alarm clock.</summary>
internal static class CalendarScenes
{
    [Scene("sign-in")]
    public static void SignIn() => OpenDaily(UIPanel_DailyActivity.LoginTab, signedInDays: 2);

    [Scene("sign-in-energy")]
    public static void Energy() => OpenDaily(UIPanel_DailyActivity.EnergyTab, signedInDays: 0);

    [Scene("calendar")]
    public static void Month()
    {
        var now = TimeUtils.UtcNow;
        int[] days = [.. Enumerable.Range(1, now.Day - 1).Where(static day => day % 9 != 3)];
        LoginRewardSystem_New.Instance.ParseSaveData(
            Json.Write(
                new Dictionary<string, object?>
                {
                    ["totalSignDay"] = days.Length,
                    ["lastResetDate"] = TimeUtils.ToUtcTimeStr(now),
                    ["rewardCollectedList"] = Json.Write(days),
                    ["cumulativeSignCollectedList"] = days.Length > 5 ? "[5]" : "[]",
                }
            )
        );
        OpenDaily(UIPanel_DailyActivity.LoginTab, signedInDays: 7);
    }

    [Scene("calendar-thirty-days")]
    public static void ThirtyDays()
    {
        var calendar = LoginRewardSystem.Instance;
        calendar.ParseSnapMessageToReset(
            $$"""{"refreshDate":{{TimeUtils.ToEpochSeconds(TimeUtils.UtcNow.AddDays(-11))}},"collected":"12101121011"}"""
        );
        calendar.isInitData = false;
        calendar.LoadData();
        OpenDaily(UIPanel_DailyActivity.LoginTab, signedInDays: 7);
    }

    [Scene("sign-in-alone")]
    public static void SignInAlone() => UIManager.Instance?.OpenUIPanel("UIPanel_Freshman");

    [Scene("sign-in-energy-alone")]
    public static void EnergyAlone() => UIManager.Instance?.OpenUIPanel("UIPanel_FreshmanEnergy");

    [Scene("alarm-offer")]
    public static void AlarmOffer() =>
        (
            World.Current.FindAll<Modal_TimedBonus>().FirstOrDefault()
            ?? UIPoolManager.Instance!.Spawn("Modal_TimedBonus", UIManager.GetUIParent(UILayer.Popup))!.Get<Modal_TimedBonus>()!
        ).Show(QVAlarmClockManager.GetAlarmClockWithId("alarm_bonus_1"), 1300);

    private static void OpenDaily(int tab, int signedInDays)
    {
        LoginRewardSystem.Instance.hasShown7Day = LoginRewardSystem.Instance.hasShown30Day = true;
        foreach (var level in GameUtil.GetLevelByIndex(1))
            level!.TimesWon = 1;
        Board.Instance!.m_fogMap!.FogAreas.Remove(FogGroupID.E);
        FreshmanRewardSystem.Instance.SetADShopPushedState(true);
        FreshmanRewardSystem.SetSignedInDays(signedInDays);
        UIManager.Show(new UIPanelData_DailyActivity(tab));
    }
}
