namespace Zuvivi.Scenes;

/// <summary>The level map and the screens around a level.</summary>
internal static class LevelScenes
{
    [Scene("level-map", Backdrop.Camp)]
    public static void Map()
    {
        WinLevels(6);
        LevelManager.Instance!.ShowLevelPanel(ShowUIType.AddFirst);
    }

    [Scene("level-map-end", Backdrop.Camp)]
    public static void MapEnd()
    {
        WinLevels(LevelDataManager.MaxLevelIndex);
        LevelManager.Instance!.ShowLevelPanel(ShowUIType.AddFirst);
    }

    [Scene("level-info-first", Backdrop.Camp)]
    public static void FirstInfo() => UIManager.Show(new LevelInfoModalDialogDefinition(Row("Level_1_2")));

    [Scene("level-info", Backdrop.Camp)]
    public static void Info()
    {
        WinLevels(8);
        UIManager.Show(new LevelInfoModalDialogDefinition(Row("Level_2_4")));
    }

    [Scene("level-target", Backdrop.Camp)]
    public static void Target() =>
        ((UIPanel_LevelWinTargetInfoPanel)UIManager.Instance!.OpenUIPanel("OtherPopup/UIPanel_LevelWinTargetInfoPanel")!).ShowTarget(
            Row("Level_1_1")
        );

    [Scene("level-options", Backdrop.Camp)]
    public static void Options() => Component_ModalLevelOptions.Show();

    [Scene("level-won", Backdrop.Camp)]
    public static void Won()
    {
        CommonUISystem.Instance!.HideMainPanel_ForNoLevelWinUI();
        var panel = CommonUISystem.Instance.LevelCompletePanel;
        panel.ShowBanner();
        panel.BeginStars(true);
        for (int star = 1; star <= 3; star++)
            panel.StarSlam(star, earned: star < 3, isLast: star == 3);
        panel.Win_ShowScoreUIChunk(140);
        panel.ShowScore(185);
        panel.AttachQualityStamp(WinStampTierID.Great);
        panel.ShowNewHighScore();
    }

    [Scene("level-take-home", Backdrop.Camp, NoCloseButton = true)]
    public static void TakeHome()
    {
        var menu = Component_BringHomeMenu.Open();
        menu.Fill([
            Entry("Victory_Chest_T1", false) with
            {
                IsCollected = true,
            },
            Entry("Zuvivi_Crimson_0", true),
            Entry("Magic_Coin_2_Root", true, 3),
            Entry("Dreamflower_3", true, 2),
            Entry("Zuvivi_Toadstool_Nest", false),
            Entry("Zuvivi_Grass_1_Root", false),
            Entry("Mushroom_4", false),
        ]);
        menu.UI_MenuItems[1].Event_Pressed();

        static BringHomeEntry Entry(string id, bool isFree, int count = 1) => new(MatchObjectDefinition.GetDefinition(id)!, isFree, count);
    }

    [Scene("level-loot-info", Backdrop.Garden)]
    public static void LootInfo()
    {
        Component_LevelLootWorldButton.CurrentLevelRewardCount = 4;
        Component_Modal_LevelLootInfo.Show();
    }

    internal static LevelData Row(string id) => LevelDataManager.GetLevelData(id)!;

    internal static void WinLevels(int count)
    {
        foreach (var level in LevelDataManager.LevelData.Values.Where(level => level.LevelIndex >= 1 && level.LevelIndex <= count))
        {
            level.TimesWon = 1;
            level.MaxStarsAchieved = level.IsChallenge ? 0 : 3 - level.LevelIndex / 3 % 2;
            (level.HighScore, level.BestTime) = (185, 212);
        }
        LevelDataManager.ReTallyNumStarsEarned();
    }
}
