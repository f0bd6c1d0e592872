namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Component_ObjectInfoBar
{
    /// <summary>Shows a kind of item that isn't on the board.</summary>
    public void ShowForDefinition(MatchObjectDefinition definition)
    {
        ShowText(definition, definition.DescriptionShort_Base);
        HideButtons();
    }
}
