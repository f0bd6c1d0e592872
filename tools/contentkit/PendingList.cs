using System.Reflection;

namespace Zuvivi.Tools.Contents;

/// <summary>Finds what is marked as pending in the engine and the game.</summary>
internal static class PendingList
{
    private const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    public static int Print(string folder)
    {
        var faults = new FaultList();
        var content = new GameContent(folder, faults);
        new ContentCheck(content, faults).Run();
        var untranslated = faults.Untranslated.GroupBy(entry => (entry.Language, entry.File))
            .Select(file => $"texts/{file.Key.Language}/{file.Key.File} lacks {string.Join(", ", file.Take(3).Select(entry => entry.Term))} ({file.Count()} in all)");
        var names = Names().Order(StringComparer.Ordinal).Concat(new NamesInCode(content, faults).Run()).Concat(faults.Unwired.Order(StringComparer.Ordinal)).Concat(untranslated).ToList();
        names.ForEach(Console.WriteLine);
        Console.WriteLine($"{names.Count} pending");
        return 0;
    }

    private static IEnumerable<string> Names()
    {
        foreach (var type in new[] { typeof(Session).Assembly, typeof(ExcelTextDatabase).Assembly }.SelectMany(assembly => assembly.GetTypes()))
        {
            if (type.IsDefined(typeof(PendingAttribute), inherit: false))
                yield return $"{type.FullName} (whole)";
            foreach (var member in type.GetMembers(All).Where(member => member is not Type && member.IsDefined(typeof(PendingAttribute), inherit: false)))
                yield return $"{type.FullName}.{member.Name}";
        }
    }
}
