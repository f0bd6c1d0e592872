namespace Zuvivi.Social;

/// <summary>Tester's commands for the neighbours' camps.</summary>
internal static class VisitCommands
{
    private const string Letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
    private const char FirstSpareLetter = 'à';

    [Command("visit", "visit n3: visits a neighbour's camp, or the showcase with \"visit keeper\"", WorksInVisit = true)]
    public static void Visit(string uid) => FriendsSystem.Instance.VisitCamp(uid);

    [Command("export-neighbour", "export-neighbour n3: writes the camp as n3.camp into the data folder, for content/services/camps")]
    public static string Export(string uid)
    {
        if (!uid.All(char.IsAsciiLetterOrDigit))
            throw new CommandException("A neighbour's id has only letters and digits.");
        if (!Game.InHomeCampArea || Board.Instance is not { } board)
            throw new CommandException("Only the camp can be exported.");
        var names = new List<string>();
        var lines = new List<string> { "land from 0" };
        var drawn = new HashSet<DrawnObject>();
        for (int y = 0; y < board.m_heightInCells; y++)
            if (string.Concat(board.m_cells.Select(column => Sign(column[y]))) is var row && row.Any(static sign => sign != '.'))
                lines.Insert(1, $"{y, 2}  {row}");
        lines.AddRange(["", "names", .. names.Select((name, index) => $"{Letter(index)} {name}"), "", "elves"]);
        OwnedMonsterManager.UpdateAllOwnedMonsterDataFromCurrentLevel();
        lines.AddRange(
            OwnedMonsterManager
                .GetMonstersWithHomeLevel(Level.LevelHomeID)
                .CountBy(static elf => elf.m_templateName)
                .Select(static kind => $"{kind.Key} {kind.Value}")
        );
        string path = Path.Combine(DataFolder.Path, uid + ".camp");
        File.WriteAllLines(path, lines);
        return path;

        // Rows are read from the front, so a large item is met first at its lower left cell.
        char Sign(Cell? cell)
        {
            if (cell is null || cell.Fogged)
                return cell is null ? '.' : '~';
            if (cell.Dead || cell.m_occupant.OrNone() is not { } item)
                return cell.Dead ? ',' : '-';
            if (!drawn.Add(item))
                return '+';
            if (!names.Contains(item.GetTemplateName))
                names.Add(item.GetTemplateName);
            return Letter(names.IndexOf(item.GetTemplateName));
        }
    }

    private static char Letter(int index) => index < Letters.Length ? Letters[index] : (char)(FirstSpareLetter + index - Letters.Length);
}
