namespace Zuvivi.Tools.Contents;

/// <summary>Prints the text files that lack terms of their English original.</summary>
internal static class UntranslatedList
{
    public static int Print(string folder)
    {
        var faults = new FaultList();
        new ContentCheck(new GameContent(folder, faults), faults, withLinks: false).Run();
        foreach (var file in faults.Untranslated.GroupBy(entry => (entry.Language, entry.File)))
            Console.WriteLine(
                $"texts/{file.Key.Language}/{file.Key.File} lacks {string.Join(", ", file.Take(3).Select(entry => entry.Term))} ({file.Count()} in all)"
            );
        Console.WriteLine($"{faults.Untranslated.Count} untranslated");
        return 0;
    }
}
