namespace Zuvivi.Scenes;

/// <summary>The mystery box and its ticket packs.</summary>
internal static class MysteryBoxScenes
{
    private static MysteryBoxMgr Box => MysteryBoxMgr.Instance;

    [Scene("mystery-box")]
    public static void Tickets() => WhileOffered(Box.OpenPanel);

    [Scene("mystery-box-pool")]
    public static void Pool() => WhileOffered(Box.OpenRewardPoolPanel);

    [Scene("mystery-box-cards", NoCloseButton = true, IgnoresEscape = true)]
    public static void Cards() =>
        WhileOffered(static () =>
        {
            Box.TempSaveReward([.. Box.GetPoolsList().Select(static row => row.reward), Box.PlayDice()]);
            Box.OpenDrawAnimPanel();
        });

    [Scene("mystery-box-packs")]
    public static void Packs() => WhileOffered(static () => PackManager.OpenGiftCenter(PackManager.PackKind.MysteryBox));

    /// <summary>Shows the pass, after moving the server's date into one of the box's windows if need be.</summary>
    private static void WhileOffered(Action open)
    {
        if (!IsInWindow(Session.Clock.UtcNow + NorvikSdk.Own!.ClockShift))
            NorvikSdk.Own.ClockShift += TimeSpan.FromDays(7);
        // An answer that was under way still tells the old time.
        if (!IsInWindow(TimeUtils.UtcNow))
        {
            NetworkHelper.TryExecuteWithServerTime(_ => WhileOffered(open));
            return;
        }
        BattlePassSystem.Instance!.ShowOrHideSystem();
        CommonUISystem.Instance!.mainPanel!.battlePassContainer!.SetActive(true);
        Box.SetTicketAmount(7);
        MyEasySave.TryDeleteKey("ES_MB_TS");
        Box.ShowOrHideBtn();
        open();
    }

    private static bool IsInWindow(DateTime time) => time.Day is >= 8 and <= 14 or >= 22;
}
