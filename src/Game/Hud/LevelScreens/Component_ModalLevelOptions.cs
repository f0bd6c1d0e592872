namespace Zuvivi.Hud;

/// <summary>Lets the player leave the running level or start it again.</summary>
public sealed partial class Component_ModalLevelOptions : PopupUIBase
{
    // Set when the level is left: its music must not come back.
    private bool m_suppressMusicFadeIn;

    [Authored]
    private KitButton m_buttonLoadHome { get; set; } = null!;

    [Authored]
    private KitButton m_buttonReset { get; set; } = null!;

    [Authored]
    private Label m_labelBody { get; set; } = null!;

    public static void Show()
    {
        MusicManager.AudioPlayer?.FadeToSoft(1);
        UIManager.Instance!.OpenUIPanel("UIPanel_LevelOption", UILayer.Popup);
    }

    public static void Event_CampButtonPressed()
    {
        UIManager.Instance!.CloseAllUI(false, false);
        Game.LoadLevelScene();
    }

    public override void InitPanel()
    {
        base.InitPanel();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnRefresh()
    {
        m_suppressMusicFadeIn = false;
        bool isPuzzle = Game.InAnEventArea_Type2_ScorePuzzle;
        m_labelBody.Alpha = isPuzzle ? 0 : 1;
        m_labelBody.Text =
            LocalizedText.Get("UI/Level/LeaveBody")
            + (
                Game.CurrentLevel?.Data is { } level && LevelManager.EnergyCostOf(level, hasSave: true, moreExits: 1) is > 0 and var cost
                    ? "\n" + string.Format(null, LocalizedText.Get("UI/Level/LeaveCost"), cost.ToThousandthString())
                    : ""
            );
        m_buttonReset.SetActive(!isPuzzle);
        m_buttonReset.SetInteractable(!Game.InAnEventArea);
        m_buttonLoadHome.SetInteractable(Game.IsCampUnlocked());
    }

    public override void OnRemove()
    {
        if (!m_suppressMusicFadeIn)
            MusicManager.AudioPlayer?.FadeIn(1, false);
    }

    [Authored]
    public void Event_WorldButtonPressed()
    {
        CloseForGood();
        Game.Request_LoadHomeLevelMap();
    }

    private static string WarningOfReset =>
        LocalizedText.Dialog_ResetLevel_Body
        + (
            Game.CurrentLevel?.Data is { EnergyCost: > 0 and var cost } && !InfiniteEnergySystem.IsInInfiniteTime
                ? "\n" + string.Format(null, LocalizedText.Get("Script/Dialog_ResetLevel_Energy"), cost.ToThousandthString())
                : ""
        );

    [Authored]
    public void Event_ResetLevelButtonPressed() =>
        UIManager.Show(
            new UIPanelData_CommonPopupSmall(
                LocalizedText.Dialog_ResetLevel_Title,
                WarningOfReset,
                UIBtnType.Red,
                LocalizedText.Button_Reset,
                Event_ResetLevelConfirmed,
                static () => UIManager.Instance!.CloseAllUI(true),
                manualClosePanel: true
            ),
            UILayer.Normal
        );

    public void Event_ResetLevelConfirmed()
    {
        CloseForGood();
        if (Game.CurrentLevel is { State: LevelStateID.Playing } level)
            level.SetState(LevelStateID.Resetting);
    }

    private void CloseForGood()
    {
        m_suppressMusicFadeIn = true;
        UIManager.Instance!.CloseAllUI(false, false);
    }
}
