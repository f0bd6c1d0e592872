namespace Zuvivi.Tools.Contents;

/// <summary>A card without a reward can't be claimed, and its deck pays only when all its cards are.</summary>
internal sealed class AlbumRewardCheck : IContentCheck
{
    public void Run(GameContent content, FaultList faults)
    {
        foreach (var (sheetName, column) in new[] { ("CardDefinition", "cardReward"), ("DeckDefinition", "deckReward") })
        foreach (var (sheet, row) in content.Rows(sheetName).Where(entry => entry.Sheet.Text(entry.Row, column).Length == 0))
            faults.Add(sheet.At(row, column), "cards and decks of the album need a reward");
    }
}
