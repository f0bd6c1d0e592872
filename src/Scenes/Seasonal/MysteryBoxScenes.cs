namespace Zuvivi.Scenes;

/// <summary>The mystery box and its ticket packs.</summary>
internal static class MysteryBoxScenes
{
    private static MysteryBoxMgr Box => MysteryBoxMgr.Instance;

    [Scene("mystery-box")]
    public static void Tickets()
    {
        Offer();
        Box.OpenPanel();
    }

    [Scene("mystery-box-pool")]
    public static void Pool()
    {
        Offer();
        Box.OpenRewardPoolPanel();
    }

    [Scene("mystery-box-cards")]
    public static void Cards()
    {
        Offer();
        Box.TempSaveReward([.. Enumerable.Range(0, 10).Select(_ => Box.PlayDice())]);
        Box.OpenDrawAnimPanel();
    }

    [Scene("mystery-box-packs")]
    public static void Packs()
    {
        Offer();
        PackManager.OpenGiftCenter(PackManager.PackKind.MysteryBox);
    }

    /// <summary>Moves the date into one of the box's windows, and shows the pass.</summary>
    private static void Offer()
    {
        while (TimeUtils.UtcNow.Day is < 8 or > 14 and < 22)
            NetworkHelper.testTime++;
        BattlePassSystem.Instance!.ShowOrHideSystem();
        CommonUISystem.Instance!.mainPanel!.battlePassContainer!.SetActive(true);
        Box.SetTicketAmount(7);
        Box.ShowOrHideBtn(false);
    }
}
