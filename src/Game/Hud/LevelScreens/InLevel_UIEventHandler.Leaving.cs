using System.Collections;

namespace Zuvivi.Hud;

// Leaving a level: by its options, when time runs short, or after a win.
public sealed partial class InLevel_UIEventHandler
{
    private const float TakeHomeEndDelay = 0.3f;

    public void LevelOptionsButtonClicked(bool challengePurchaseRejected)
    {
        // In the first second of a win the button still shows.
        if (Game.CurrentLevel is not { State: LevelStateID.Playing })
            return;
        if (Game.IsActiveLevel())
        {
            UIManager.Show(new ActiveExitDefinition(ChallengeActiveManager.Instance.OnClickBtn_BackToCampWithMidway));
            ChallengeLevelController.SendFunnelStep("stuck");
        }
        else if (_isChallengeLevel && !challengePurchaseRejected)
        {
            UIManager.Show(
                new ChallengeExitDefinition(
                    static () => UberShopSystem.OpenUberShop(ShowUIType.AddFirst),
                    ShowBuyTimePopup,
                    () => LevelOptionsButtonClicked(true)
                )
            );
            ChallengeLevelController.SendFunnelStep("stuck");
        }
        else
        {
            BouncingArrow.Disable(HelpArrowTypeID.ExitLevel);
            Component_ModalLevelOptions.Show();
        }
    }

    public void ShowBuyTimePopup()
    {
        if (!_isChallengeLevel)
            return;
        var clock = ChallengeLevelController.Instance!;
        UIManager.Show(
            ModalDialogDefinition
                .Create("UIPanel_BuyMoreTime")
                .SetCallbacks(clock.OnExtraTimePurchased, clock.OnExtraTimeCancelled)
                .SetAD(true, ADRewardType.LevelTime)
        );
        ChallengeLevelController.SendFunnelStep("add_time");
    }

    /// <summary>The win screen is over: the player chooses what goes home.</summary>
    public void SetUpBringHomeMenuState()
    {
        var (hud, level) = (CommonUISystem.Instance!, Game.CurrentLevel!);
        hud.LevelCompletePanel.HideBanner();
        if (_isChallengeLevel)
        {
            ShowGems();
            OpenVictory();
            StartRoutine(ReopenUntilDecided(level, () => level.RewardsSavedToFile, OpenVictory));
            return;
        }
        hud.LevelCompletePanel.HideBackground();
        if (!BringHomeOffer.IsMadeBy(level.Data!))
        {
            level.BringHomeMenuDone();
            return;
        }
        if (Component_BringHomeMenu.TriggerBringHomeMenu(level.Data!) is not { } menu)
            return;
        Component_VictoryChestsEntryButton.ShowChestHUD(true);
        ShowGems();
        StartRoutine(ReopenUntilDecided(level, () => menu.IsDone, static () => Component_BringHomeMenu.Open()));

        // The win has hidden the bar, and both choices can cost gems.
        void ShowGems()
        {
            hud.mainPanel!.Obj_Bar_Premium!.Object.SetActive(true);
            hud.mainPanel.SetPremiumBtnDepth(true, true);
        }

        static void OpenVictory() =>
            UIManager.Show(ModalDialogDefinition.Create("UIPanel_ChallengeVictory").SetExternalTapClose(false), ShowUIType.ReplaceFirst);
    }

    public static void DoneWithBringHomeMenuClicked(Component_BringHomeMenu menu)
    {
        if (Game.CurrentLevel is not { CompletedState: LevelCompleteStateID.BringHomeMenu } level)
        {
            menu.HideMenu();
            return;
        }
        try
        {
            using var save = QVSaveLoad.Together();
            var record = menu.GetSaveDataObject();
            Component_LevelLootWorldButton.CurrentLevelRewardCount = record?.m_drawnObjectsData?.Count ?? -1;
            if (record is not null)
            {
                level.RewardsSavedToFile = true;
                QVSaveLoad.SaveBringHomeData(record);
            }
            OpenOffer.Settle();
            Game.AutoSaveIfInLevel();
            menu.AnnounceSelectedItems();
            menu.TrackSelectedPurchases();
        }
        catch (Exception e)
        {
            // The level must end all the same. Gems that bought nothing are paid back at home.
            MyDebug.LogErrorSp(e, "The take-home choice can't be saved.");
        }
        menu.HideMenu();
        DelayInvoke.DelayDo(level.BringHomeMenuDone, TakeHomeEndDelay, ignoreTimeScale: true);
    }

    // A shop that opens over the choice may empty the panel stack, and the level would wait for good.
    private static IEnumerator ReopenUntilDecided(Level level, Func<bool> isDecided, Action open)
    {
        while (level.CompletedState == LevelCompleteStateID.BringHomeMenu && !isDecided())
        {
            if (!UIManager.HasUI && !UIManager.IsBusy)
                open();
            yield return null;
        }
    }
}
