namespace Zuvivi.Creatures;

/// <summary>What elves are called: by a name of the game's, until the player chooses one, which stands in quotes.</summary>
public static class ElfNames
{
    private const int Last = 279;

    public static string Any() => Given(Globals.RandomInt(0, Last));

    /// <summary>A saved name as the screen shows it, in the player's language.</summary>
    public static string Shown(string name) => LocalizedText.WithOwnQuotes(InThisLanguage(name));

    /// <summary>A name of the game's was saved in the language of that day.</summary>
    public static string InThisLanguage(string name)
    {
        if (name is "" or ['"', ..])
            return name;
        var my = Session.Of<State>();
        if (my.Language != Localization.CurrentCode)
            (my.Language, my.Own, my.Foreign) = (Localization.CurrentCode, [.. Enumerable.Range(0, Last + 1).Select(Given)], null);
        if (my.Own.Contains(name))
            return name;
        my.Foreign ??= Localization
            .Elsewhere("ZuviviName/Name_")
            .DistinctBy(static line => line.Text)
            .ToDictionary(static line => line.Text, static line => line.Term);
        return my.Foreign.TryGetValue(name, out string? term) ? LocalizedText.Get(term) : name;
    }

    private static string Given(int number) => LocalizedText.Get(FormattableString.Invariant($"ZuviviName/Name_{number}"));

    private sealed class State
    {
        public string Language = "";
        public HashSet<string> Own = [];
        public Dictionary<string, string>? Foreign;
    }
}
