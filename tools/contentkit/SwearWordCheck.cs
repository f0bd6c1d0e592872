namespace Zuvivi.Tools.Contents;

/// <summary>Compares the names of elves, breeds and neighbours with each language's list of swear words.</summary>
internal sealed class SwearWordCheck : IContentCheck
{
    private const char Anywhere = '~';

    private static readonly string[] names = ["ZuviviName/", "Obj/Breed/", "Obj/Chain/", "Neighbours/"];
    private static readonly char[] between = [' ', '-', '\'', '’', ','];

    public void Run(GameContent content, FaultList faults)
    {
        string file = Path.Combine(content.Folder, "texts", "swear-words.txt");
        if (!File.Exists(file))
            return;
        foreach (
            string[] line in File.ReadLines(file)
                .Where(line => !line.StartsWith("//", StringComparison.Ordinal))
                .Select(line => line.Split(": "))
        )
        {
            if (line is not [var code, var list] || !content.Texts.TryGetValue(code, out var texts))
                continue;
            string[] words = list.Split(' ');
            foreach (
                var (term, (name, at, row)) in texts.Terms.Where(entry =>
                    names.Any(group => entry.Key.StartsWith(group, StringComparison.Ordinal))
                )
            )
            {
                string[] parts = name.ToLowerInvariant().Split(between);
                if (words.FirstOrDefault(word => parts.Any(part => Is(part, word))) is { } found)
                    faults.Add(
                        at,
                        row,
                        1,
                        $"{term} is \"{name}\", and \"{found.TrimStart(Anywhere)}\" is a word that no name may have (swear-words.txt)"
                    );
            }
        }
    }

    private static bool Is(string part, string word) =>
        word[0] == Anywhere ? part.Contains(word[1..], StringComparison.Ordinal) : part == word;
}
