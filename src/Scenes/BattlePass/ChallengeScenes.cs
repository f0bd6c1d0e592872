namespace Zuvivi.Scenes;

/// <summary>The dialogs of a level against the clock.</summary>
internal static class ChallengeScenes
{
    private static LevelData Twin => LevelScenes.Row("Level_2_2_Challenge");

    [Scene("challenge-info", Backdrop.Camp)]
    public static void Info()
    {
        LevelScenes.WinLevels(6);
        UIManager.Show(new LevelInfoModalDialogDefinition(Twin));
    }

    [Scene("challenge-intro", Backdrop.Camp)]
    public static void Intro() => UIManager.Show(new ModalDialogDefinition_ChallengeIntro(Twin, null));

    [Scene("challenge-countdown", Backdrop.Garden, NoCloseButton = true)]
    public static void Countdown() => UIManager.Show(new ModalDialogDefinition_ChallengeCountDown(2));

    [Scene("challenge-buy-time", Backdrop.Camp)]
    public static void BuyTime()
    {
        var timer = CommonUISystem.Instance!.mainPanel!.LevelTimer;
        timer.SetActive(true);
        timer.SetTimerValue(72, 375, false);
        UIManager.Show(ModalDialogDefinition.Create("UIPanel_BuyMoreTime"));
    }

    [Scene("challenge-victory", Backdrop.Camp, NoCloseButton = true)]
    public static void Victory() =>
        ((Component_ChallengeVictory)UIManager.Instance!.OpenUIPanel(ModalDialogDefinition.Create("UIPanel_ChallengeVictory"))!).ShowPrize(
            Twin.ChallengeData![0],
            212
        );

    [Scene("challenge-shop-tip", Backdrop.Camp, NoCloseButton = true)]
    public static void ShopTip() => UIManager.Show(ModalDialogDefinition.Create("UIPanel_UberShopTutorial"));

    [Scene("challenge-exit", Backdrop.Garden)]
    public static void Exit() => UIManager.Show(new ChallengeExitDefinition(null, null, null));

    [Scene("challenge-ladder-exit", Backdrop.Garden)]
    public static void LadderExit() => UIManager.Show(new ActiveExitDefinition(null));
}
