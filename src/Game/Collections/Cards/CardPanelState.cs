namespace Zuvivi.Collections;

/// <summary>The views of the album.</summary>
public enum CardPanelState
{
    Deck,
    Card,
    Focus,
}
