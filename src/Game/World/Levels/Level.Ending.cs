namespace Zuvivi.Worlds;

// The ends of a level without a win: defeat and reset.
public sealed partial class Level
{
    private const float k_resetDelayAfterUnsummon = 2;
    private const float k_defeat_pauseBeforeDefeatBanner = 6;
    private const float k_defeat_pauseBeforeCameraFade = 5;
    private const float k_defeat_cameraFade = 5;

    private Timer m_stateDelay = new(1f);
    private LevelDefeatedStateID m_defeatedState;
    private ResettingStateID m_resettingState;

    // The last step repeats while the scene change is refused; the result must count only once.
    private bool isResultSaved;

    /// <summary>How many enemies the last wave of a lost level brings.</summary>
    public static int GetOnslaughtSize(int freeOuterCells) => Math.Clamp(freeOuterCells / 2, 2, 12);

    /// <summary>Leaves a ladder level that was won or timed out. Its result is counted once, and its board deleted.</summary>
    public void EndLadderLevel(Action countResult)
    {
        Update_Instant_UnSummonAll();
        SaveResultAndGoHome(countResult);
    }

    private void Update_Defeat()
    {
        m_stateDelay.Update(Session.Clock.FrameTime, false);
        switch (m_defeatedState)
        {
            case LevelDefeatedStateID.SummonOnslaught:
                m_stateDelay.Set(k_defeat_pauseBeforeDefeatBanner);
                m_defeatedState = LevelDefeatedStateID.ShowDefeatHeadline;
                MusicManager.AudioPlayer?.FadeOut(1, 0, false);
                SummonOnslaught();
                break;
            case LevelDefeatedStateID.ShowDefeatHeadline
            or LevelDefeatedStateID.CameraFade
            or LevelDefeatedStateID.ReturnToWorldMap when m_stateDelay.Going:
                break;
            case LevelDefeatedStateID.ShowDefeatHeadline:
                Hud.mainPanel!.Headline_Defeat!.Get<Component_UITransition>()!.Show();
                AudioManager.Play(AudioManager.SFX_Defeated_BannerAppears);
                m_stateDelay.Set(k_defeat_pauseBeforeCameraFade);
                m_defeatedState = LevelDefeatedStateID.CameraFade;
                Update_Instant_UnSummonAll();
                break;
            case LevelDefeatedStateID.CameraFade:
                Tween.FadeCameraOut(k_defeat_cameraFade);
                m_stateDelay.Set(k_defeat_cameraFade);
                m_defeatedState = LevelDefeatedStateID.ReturnToWorldMap;
                break;
            case LevelDefeatedStateID.ReturnToWorldMap:
                SaveResultAndGoHome(() =>
                {
                    Data!.TimesLost++;
                    LevelUtils.EndLevel(this, EnumLevelEndStatus.LOSE);
                });
                break;
            case LevelDefeatedStateID.NONE:
                GuiManager.ErrorMessage("Should not be in Level::Update_Defeat() when m_defeatedState is set to NONE.");
                break;
            default:
                GuiManager.ErrorMessage("Unhandled Level Defeat State: " + m_defeatedState);
                break;
        }
    }

    private void SummonOnslaught()
    {
        if (!Data!.HasEnemyScenario)
            return;
        for (int left = GetOnslaughtSize(Board.Instance!.OutterRingCells.Count - Enemy.Enemies.Count); left > 0; left--)
            EnemyDirector.Instance!.ForceAnEnemy();
        Tween.ShakeCamera_Defeated();
        AudioManager.Play(AudioManager.SFX_Defeated_CameraRumble);
    }

    private void Update_Resetting()
    {
        switch (m_resettingState)
        {
            case ResettingStateID.StartReset:
                m_resettingState = Update_Instant_UnSummonAll() ? ResettingStateID.PauseBeforeExit : ResettingStateID.ResetAndExit;
                m_stateDelay = new Timer(k_resetDelayAfterUnsummon);
                LevelUtils.EndLevel(this, EnumLevelEndStatus.RESTART);
                break;
            case ResettingStateID.PauseBeforeExit:
                m_stateDelay.Update(Session.Clock.FrameTime, false);
                if (!m_stateDelay.Going)
                    m_resettingState = ResettingStateID.ResetAndExit;
                break;
            case ResettingStateID.ResetAndExit:
                UIManager.returnHomeCallBack = static () => ShowMapAtLastLevel(afterWin: false);
                MarkForDeletion();
                Game.Request_LoadHomeLevelMap();
                break;
            default:
                GuiManager.ErrorMessage("Somehow in the Resetting state without the resetting substate set to anything but NONE.");
                m_resettingState = ResettingStateID.StartReset;
                break;
        }
    }

    /// <summary>Sends every summoned elf home at once. True when there was one.</summary>
    private static bool Update_Instant_UnSummonAll()
    {
        var visitors = GetSummonedMonsters();
        visitors.ForEach(OwnedMonsterManager.UnSummon);
        return visitors.Count > 0;
    }

    private static List<Monster> GetSummonedMonsters() =>
        Monster.Monsters.FindAll(static monster => monster.Exists() && monster.Verify() && monster.m_homeLevelID.Length > 0);

    private void SaveResultAndGoHome(Action countResult)
    {
        if (!isResultSaved)
        {
            isResultSaved = true;
            using var save = QVSaveLoad.Together();
            countResult();
            Data!.TimesExitedWithoutEnd = 0;
            MarkForDeletion();
            QVSaveLoad.SaveLevelStats(Data.GetSaveDataObject(), ID);
            QVSaveLoad.ClearLevelData(ID);
            AndroidBackPathItem.LevelJustWonOrLost(ID);
        }
        Game.Request_LoadHomeLevelMap();
    }

    private static void ShowMapAtLastLevel(bool afterWin)
    {
        var levels = LevelManager.Instance!;
        levels.ShowLevelPanel(
            new ModalChooseLevelDefinition(true, levels.lastEnterLevelInfo.lastEnterLevelID, afterWin, true, true),
            ShowUIType.AddFirst
        );
    }
}
