namespace Zuvivi.Content;

// The game itself doesn't call these.
public sealed partial class Localization_TextObjectToggler
{
    public bool IsSdfTextActive => m_sdfText.Exists() && m_sdfText.Active;
}
