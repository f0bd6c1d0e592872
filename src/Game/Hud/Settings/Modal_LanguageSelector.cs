namespace Zuvivi.Hud;

/// <summary>The panel in which the player chooses a language. Those whose letters this computer can't show aren't offered.</summary>
public sealed class Modal_LanguageSelector : PopupUIBase, IModalDialog
{
    private const string RowTemplate = "UI_ChooseLanguage_Item";

    private LanguageSelectorItem? m_currentSelection;
    private bool m_needsReposition;

    [Authored]
    public Grid? m_grid { get; set; }

    /// <summary>The rows, in the order of the languages.</summary>
    public List<LanguageSelectorItem> GridChildren { get; } = [];

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        AddLanguageSelections();
        m_currentSelection = GridChildren.Find(row => row.LanguageCode == LanguageManager.CurrentLanguageCode);
        HighlightSelection();
    }

    public void Event_LanguageSelected(LanguageSelectorItem item)
    {
        m_currentSelection = item;
        HighlightSelection();
        AudioManager.Play(AudioManager.SFX_OptionToggleOn);
    }

    /// <summary>Applies what is selected; without a selection nothing changes.</summary>
    [Authored]
    public void Event_SaveAndExit()
    {
        if (m_currentSelection.Exists())
        {
            LanguageManager.PlayerSelectedNewLanguage(m_currentSelection.DisplayName);
            CommonUISystem.Refresh_ByChangeLanguage();
        }
        UIManager.Instance?.CloseUIPanel(this);
    }

    [Authored]
    public void Event_CancelCloseBox()
    {
        Component_ObjectInfoBar.ForceUpdataCurrent_ShowInfo();
        UIManager.Instance?.CloseUIPanel(this);
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetTweenTime(UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(Event_CancelCloseBox);
        base.InitPanel();
    }

    protected override void OnFrame()
    {
        if (!m_needsReposition)
            return;
        m_needsReposition = false;
        m_grid?.Reposition();
        m_grid?.Object.GetAbove<ScrollView>()?.ResetPosition();
    }

    private void AddLanguageSelections()
    {
        if (GridChildren.Count > 0 || !m_grid.Exists() || TemplateDB.GetTemplate(RowTemplate) is not { } template)
            return;
        var offered = Localization.Offered.Select(language => language.Code).ToList();
        foreach (var (name, _) in LanguageManager.LocalizedLanguageNameToCode.Where(entry => offered.Contains(entry.Value)))
        {
            if (template.Copy(m_grid.Object).Get<LanguageSelectorItem>() is not { } row)
                continue;
            row.Object.SetLayerOfTree(m_grid.Object.Layer);
            row.SetInfo(name);
            GridChildren.Add(row);
        }
        m_needsReposition = true;
    }

    private void HighlightSelection()
    {
        foreach (var row in GridChildren)
        {
            if (row == m_currentSelection)
                row.ShowSelectionHighlight();
            else
                row.HideSelectionHighlight();
        }
    }
}
