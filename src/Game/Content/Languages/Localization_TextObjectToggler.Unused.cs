namespace Zuvivi.Content;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Localization_TextObjectToggler
{
    public bool IsSdfTextActive => m_sdfText.Exists() && m_sdfText.Active;
}
