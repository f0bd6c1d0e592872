namespace Zuvivi.Tools.Contents;

/// <summary>The findings of the link check that are accepted, each on a line "Type: reason" or "Type.member: reason".</summary>
internal sealed class LinkExceptions
{
    private readonly string path;
    private readonly FaultList faults;
    private readonly Dictionary<string, int> lines = new(StringComparer.Ordinal);
    private readonly HashSet<string> used = new(StringComparer.Ordinal);

    public LinkExceptions(string path, FaultList faults)
    {
        (this.path, this.faults) = (path, faults);
        foreach (var (index, line) in (File.Exists(path) ? File.ReadAllLines(path) : []).Index())
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is not [var name, { Length: > 0 }])
                faults.Add(path, index + 1, 1, "an exception is written \"Type.member: reason\" or \"Type: reason\"");
            else if (!lines.TryAdd(name, index + 1))
                faults.Add(path, index + 1, 1, $"{name} is listed twice");
        }
    }

    public bool Excuses(string name)
    {
        used.Add(name);
        return lines.ContainsKey(name);
    }

    public void ReportUnused()
    {
        foreach (var (name, line) in lines.Where(entry => !used.Contains(entry.Key)))
            faults.Add(path, line, 1, $"the exception for {name} is no longer needed: delete this line");
    }
}
