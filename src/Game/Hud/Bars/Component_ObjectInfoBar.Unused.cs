namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_ObjectInfoBar
{
    /// <summary>Shows a kind of item that isn't on the board.</summary>
    public void ShowForDefinition(MatchObjectDefinition definition)
    {
        ShowText(definition, definition.DescriptionShort_Base);
        HideButtons();
    }
}
