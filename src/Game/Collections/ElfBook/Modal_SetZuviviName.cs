/*
 * Lets the player type a name for one elf and stores it on the elf itself. InitFromDefinition
 * takes over the elf and the callback and fills the labels and the input. Event_OkayPressed then
 * checks the characters, adds quotation marks and checks for profanity, and only a name that
 * passes is stored, saved, handed to the callback and followed by closing. A refused name leaves
 * the panel open.
 */
namespace Zuvivi.Collections;

/// <summary>The panel in which the player names an elf.</summary>
public sealed class Modal_SetZuviviName : PopupUIBase, IModalDialog
{
    // So that it fits over the elf's head.
    private const int LongestName = 24;
    private const char Quote = '"';

    [Authored]
    public Label? Header;

    [Authored]
    public Label? FirstZuviviLabel;

    [Authored]
    public Label? NameInputText;

    [Authored]
    public Label? OkayText;

    [Authored]
    public InputField? Input;

    [Authored]
    public Component_DrawnObjectIcon? ZuviviIconObj;

    private Monster? _currentZuvivi;
    private Action<string>? _callback;

    /// <summary>What stands for the name of an elf without one.</summary>
    public static string k_NO_NAME_FLAG => LocalizedText.TapToSetName;

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        if (definition is not SetZuviviNamePopupDefinition naming)
            return;
        // Returns before the elf and the callback are taken over, so a missing elf is never stored
        // in the fields.
        if (!naming.Zuvivi.Exists() || !naming.Zuvivi.Verify())
        {
            GuiManager.ErrorMessage("Trying to rename a zuvivi, but the zuvivi is either null or destroyed.");
            return;
        }
        SetText(Header, naming.IsFirstZuvivi ? LocalizedText.FirstZuvivi_Header : LocalizedText.Modal_RenameZuvivi_Header);
        SetText(FirstZuviviLabel, LocalizedText.Modal_RenameZuvivi_Header);
        FirstZuviviLabel.TrySetActive(naming.IsFirstZuvivi);
        SetText(OkayText, LocalizedText.Button_Okay);
        (_currentZuvivi, _callback) = (naming.Zuvivi, naming.Callback);
        if (
            ZuviviIconObj.Exists()
            && DrawnObject.CreateIcon_ForUI(_currentZuvivi.GetTemplateName, ZuviviIconObj, anchorToBottomOfBounds: true) is { } icon
        )
            Tween.DisableBaseAnims(icon);
        ResetInputDefaults();
    }

    public void ResetInputDefaults()
    {
        // A missing elf or one without a name gives an empty text: the label then shows the flag,
        // while the input stays empty with the flag as its placeholder.
        string name = ElfNames.InThisLanguage(_currentZuvivi.OrNone()?.FirstName ?? "");
        SetText(NameInputText, name.Length > 0 ? name : k_NO_NAME_FLAG);
        if (Input.Exists())
            (Input.Limit, Input.Placeholder, Input.Value) = (LongestName, k_NO_NAME_FLAG, name);
    }

    [Authored]
    public void Event_OkayPressed()
    {
        if (!_currentZuvivi.Exists())
            return;
        string name = (Input.OrNone()?.Value ?? "").Trim();
        // Runes are tested rather than chars, so a surrogate pair is judged as one character. An
        // empty input passes, since All is true for no runes, and InQuotes leaves it empty.
        if (!name.EnumerateRunes().All(CampNames.MayStandInNames))
        {
            UIManager.Instance?.OpenUIPanel(
                ModalGeneric1ButtonDefinition.Presets.Simple1Button(LocalizedText.Modal_RenameZuvivi_Header, LocalizedText.String_Not_Valid)
            );
            return;
        }
        // From here on the name has its quotation marks, so the profanity check, the elf and the
        // callback get the same text.
        name = InQuotes(name);
        if (ProfanityCheck.IsProfane(name))
        {
            // Puts the elf's stored name back in place of the refused one.
            ResetInputDefaults();
            ProfanityCheck.ShowNameNotAllowedModal(name);
            return;
        }
        _currentZuvivi.FirstName = name;
        Game.CurrentLevel?.SaveSoon();
        if (_currentZuvivi.Selected)
            _currentZuvivi.ShowNameLabel();
        _callback?.Invoke(name);
        ClickCloseBtnEvent();
    }

    [Authored]
    public void Event_ClosePressed() => ClickCloseBtnEvent();

    /// <summary>Names stand in quotation marks, of whatever kind the player typed.</summary>
    internal static string InQuotes(string name)
    {
        if (name.Length == 0)
            return name;
        // The limit applies before marks are added, so a name of 24 letters ends up with 26
        // characters. Trimming again removes a space that the cut left before the closing mark.
        if (name.Length > LongestName)
            name = name[..LongestName].TrimEnd();
        if (name[0] is not (Quote or '\u201E' or '\u201C' or '\u201D'))
            name = Quote + name;
        // A lone quotation mark counts as the opening one and still gets a closing one. Mia
        // becomes "Mia", and "Mia gets only the mark at its end.
        if (name.Length == 1 || name[^1] is not (Quote or '\u201C' or '\u201D'))
            name += Quote;
        return name;
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        if (_bgMaskBtn.Exists())
            UiEvents.Of(_bgMaskBtn).SetClick(ClickCloseBtnEvent);
        base.InitPanel();
    }

    // Names are the player's input: brackets in them aren't markup.
    private static void SetText(Label? label, string text)
    {
        if (!label.Exists())
            return;
        label.Markup = false;
        label.Text = text;
    }
}
