namespace Zuvivi.Tools.Contents;

/// <summary>The lines of link_exceptions.txt: "link Type.member" and "component Type" for the link check, "name Name" for the names in code, "column Sheet.Column", "call Call" and "template Template" for unused content.</summary>
internal sealed class LinkExceptions(
    GameContent content,
    FaultList faults,
    Func<string, bool> concernsCheck,
    string fileName = LinkExceptions.FileName
)
{
    public const string FileName = "link_exceptions.txt";
    public const string NamePrefix = "name ";

    private readonly List<Entry> entries =
    [
        .. content.Files("settings", fileName).SelectMany(Read).Where(entry => entry.Finding.Length > 0 && concernsCheck(entry.Finding)),
    ];
    private readonly HashSet<Entry> used = [];

    private sealed record Entry(string Finding, string File, int Line);

    public static bool IsName(string finding) => finding.StartsWith(NamePrefix, StringComparison.Ordinal);

    /// <summary>Whether a line accepts the finding. Only the first such line counts as used, so a duplicate is reported.</summary>
    public bool Excuses(string finding)
    {
        if (entries.Find(entry => entry.Finding == finding) is not { } line)
            return false;
        used.Add(line);
        return true;
    }

    public void ReportUnused()
    {
        foreach (var entry in entries.Except(used))
            faults.Add(
                entry.File,
                entry.Line,
                1,
                $"\"{entry.Finding}\" is no longer needed: it is wired, gone or listed twice. Delete this line"
            );
    }

    private static IEnumerable<Entry> Read(string file) =>
        File.ReadLines(file).Select((text, index) => new Entry(text.Split("//")[0].Trim(), file, index + 1));
}
