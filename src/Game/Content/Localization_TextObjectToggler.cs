namespace Zuvivi.Content;

/// <summary>A text in the world that follows the language and can change its colours.</summary>
[Pending]
public sealed partial class Localization_TextObjectToggler : Component
{
    public void SetText(string text, string prepend = "", string append = "")
    {
    }

    public void SetText_ByLocKey(string locKey, string prepend = "", string append = "", string replace = "", bool isShowLockKey = true)
    {
    }

    public void SetColor(InfoTextColorID color)
    {
    }
}
