namespace Zuvivi.Hud;

/// <summary>One language in the selector.</summary>
public sealed class LanguageSelectorItem : Component
{
    private Modal_LanguageSelector? m_languageSelectorDialog;

    [Authored]
    public Label? label_languageName { get; set; }

    [Authored]
    public SceneObject? m_selectionHighlight { get; set; }

    public string LanguageCode { get; private set; } = "";

    public string DisplayName { get; private set; } = "";

    public void SetInfo(string displayName)
    {
        DisplayName = displayName;
        LanguageCode = LanguageManager.LocalizedLanguageNameToCode.FirstOrDefault(entry => entry.Key == displayName).Value ?? "";
        label_languageName.SetText(displayName);
    }

    [Authored]
    public void Event_Tapped()
    {
        m_languageSelectorDialog = m_languageSelectorDialog.OrNone() ?? Object.GetAbove<Modal_LanguageSelector>();
        m_languageSelectorDialog?.Event_LanguageSelected(this);
    }

    public void ShowSelectionHighlight() => m_selectionHighlight?.SetActive(true);

    public void HideSelectionHighlight() => m_selectionHighlight?.SetActive(false);
}
