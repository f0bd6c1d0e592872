namespace Zuvivi.Content;

/// <summary>The panel of the player's settings. What is switched holds at once; all is saved when the panel goes.</summary>
public sealed partial class Modal_Settings : PopupUIBase
{
    private bool isNeedResetPos;

    [Authored] public ToggleButton? m_soundToggle { get; set; }

    [Authored] public ToggleButton? m_musicToggle { get; set; }

    [Authored] public ToggleButton? m_tapConfirmToggle { get; set; }

    [Authored] public ToggleButton? m_campAutonomyToggle { get; set; }

    [Authored] public ToggleButton? m_campMergeRequiresOverlapToggle { get; set; }

    [Authored] public ToggleButton? m_campAllowChainReactionsToggle { get; set; }

    [Authored] public ToggleButton? m_preferMerge5 { get; set; }

    [Authored] public ToggleButton? m_rewardContainerToggle { get; set; }

    [Authored] public Label? m_title { get; set; }

    [Authored] public Label? m_languageLabel { get; set; }

    [Authored] public Label? m_versionLabel { get; set; }

    [Authored] public ScrollView? m_scrollView { get; set; }

    private (ToggleButton? Toggle, string Term, bool IsOn)[] Rows =>
    [
        (m_soundToggle, "ScreenUI/Setting/Sound", AudioManager.IsSoundOn),
        (m_musicToggle, "ScreenUI/Setting/Music", MusicManager.IsMusicOn),
        (m_campAutonomyToggle, "ScreenUI/Setting/Autonomy", Game.CampAutonomyOn),
        (m_tapConfirmToggle, "ScreenUI/Setting/TapConfirm", Game.TapConfirmSettingOn),
        (m_campMergeRequiresOverlapToggle, "ScreenUI/Setting/Overlap", Game.CampMergeRequiresOverlapToInitiate),
        (m_campAllowChainReactionsToggle, "ScreenUI/Setting/Chains", Game.CampAllowChainReactions),
        (m_preferMerge5, "ScreenUI/Setting/ByFives", Game.PreferZuviviMerge5),
        (m_rewardContainerToggle, "Script/JellyfishLootBubbles_1", Game.UseRewardContainer),
    ];

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _uiPriority = UIPriority.Unique;
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        IsInit = true;
    }

    public override void OnShowBegin()
    {
        m_title.SetText(LocalizedText.Get("ScreenUI/Setting/Title"));
        LanguageManager.TryGetLanguageFullName_ByCode(LanguageManager.CurrentLanguageCode, out string language);
        m_languageLabel.SetText(language);
        m_versionLabel.SetText(GameVersionHelper.Instance.GetLocalVersion());
        foreach (var (toggle, term, isOn) in Rows)
        {
            if (!toggle.Exists())
                continue;
            toggle.Turn(isOn);
            toggle.Object.Parent?.Find("Name")?.Get<Label>().SetText(LocalizedText.Get(term));
        }
        if (!isNeedResetPos)
            return;
        isNeedResetPos = false;
        m_scrollView.OrNone()?.ResetPosition();
    }

    public override void OnHideBegin() => isNeedResetPos = true;

    public override void OnRemove()
    {
        QVSaveLoad.SaveSettings(SaveData_Settings.GetSaveDataObject());
        // Some switches lie in the player's record, which is only saved together with the level.
        Game.AutoSaveIfInLevel();
    }

    [Authored]
    public void Event_SoundToggled()
    {
        AudioManager.IsSoundOn = Take(m_soundToggle);
        Increament_Data.Instance.SetSoundOn(AudioManager.IsSoundOn);
    }

    [Authored]
    public void Event_MusicToggled()
    {
        MusicManager.MusicToggled(Take(m_musicToggle));
        Increament_Data.Instance.SetMusicOn(MusicManager.IsMusicOn);
    }

    [Authored]
    public void Event_TapConfirmToggled()
    {
        Game.TapConfirmSettingOn = Take(m_tapConfirmToggle);
        Increament_Data.Instance.SetConfirmOn(Game.TapConfirmSettingOn);
    }

    [Authored]
    public void Event_CampAutonomyToggled()
    {
        Game.CampAutonomyOn = Take(m_campAutonomyToggle);
        Increament_Data.Instance.SetAutonomyOn(Game.CampAutonomyOn);
    }

    [Authored] public void Event_CampMergeOverlapToggled() => Game.CampMergeRequiresOverlapToInitiate = Take(m_campMergeRequiresOverlapToggle);

    [Authored] public void Event_CampAllowChainReactionsToggled() => Game.CampAllowChainReactions = Take(m_campAllowChainReactionsToggle);

    [Authored]
    public void Event_PreferMerge5Toggled()
    {
        Game.PreferZuviviMerge5 = Take(m_preferMerge5);
        ZuviviBookPip.ForceUpdatePIPCount();
    }

    [Authored] public void Event_RewardContainerToggled() => Game.UseRewardContainer = Take(m_rewardContainerToggle);

    [Authored]
    public void ClickLanguageBtn() =>
        UIManager.Instance?.OpenUIPanel(new ModalGeneric1ButtonDefinition("UIPanel_ChooseLanguage").SetTexts(LocalizedText.Get("ScreenUI/Setting/Language"), ""));

    [Authored] public void ClickCloudSaveBtn() => UIManager.Instance?.OpenUIPanel(Modal_CloudSaveSettings.Template);

    /// <summary>The server has deleted the player's account.</summary>
    [Pending]
    public static void ResponseDeleteUserData(Dictionary<string, object?> resultDic)
    {
    }

    private static bool Take(ToggleButton? toggle)
    {
        bool isOn = toggle.OrNone()?.isOn != true;
        toggle.OrNone()?.Turn(isOn);
        AudioManager.PlayToggleSound(isOn);
        return isOn;
    }
}
