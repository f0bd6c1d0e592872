namespace Zuvivi.Tools.Contents;

/// <summary>The accepted findings of the link check: the permanent exceptions, and those in the pending lists of later features.</summary>
internal sealed class LinkExceptions(GameContent content, FaultList faults)
{
    private readonly List<ListEntry> permanent = [.. ListEntry.Read(content.Files("settings", "link_exceptions.txt"))];
    private readonly List<ListEntry> pending = [.. ListEntry.Read(content.Files(NamesInCode.PendingFolder, "*.txt")).Where(entry => entry.IsWiring)];
    private readonly HashSet<ListEntry> used = [];

    /// <summary>Whether a line accepts the finding. Only the first such line counts as used, so a duplicate is reported.</summary>
    public bool Excuses(string finding)
    {
        if (pending.Concat(permanent).FirstOrDefault(entry => entry.Name == finding) is not { } line)
            return false;
        used.Add(line);
        if (pending.Contains(line))
            faults.Unwired.Add($"{NamesInCode.PendingFolder}/{Path.GetFileName(line.File)}: {finding}");
        return true;
    }

    public void ReportUnused()
    {
        foreach (var entry in pending.Concat(permanent).Except(used))
            faults.Add(entry.File, entry.Line, 1, $"\"{entry.Name}\" is no longer needed: it is wired, gone or listed twice. Delete this line");
    }
}
