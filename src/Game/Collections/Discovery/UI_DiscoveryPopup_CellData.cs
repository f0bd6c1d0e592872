namespace Zuvivi.Collections;

/// <summary>What one section of the source popup shows.</summary>
/// <param name="specialTip">A term, shown when there are no items.</param>
/// <param name="extraAction">Runs after a card has turned the book to its item.</param>
public sealed record UI_DiscoveryPopup_CellData(string title, string[]? itemNames, string specialTip, Action extraAction);
