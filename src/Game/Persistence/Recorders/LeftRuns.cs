namespace Zuvivi.Persistence;

/// <summary>Runs that a feature has left with their dates, such as the last pass. A wrong clock may have ended them, so they come back with their dates.</summary>
internal static class LeftRuns
{
    // The clock may show several wrong dates in a row, and some features keep the runs of several events here.
    private const int MostKept = 7;

    /// <summary>Another run begins.</summary>
    /// <returns>What was kept of it, if it has run before.</returns>
    public static string? Change(string key, string left, string state, string begins)
    {
        var kept = MyEasySave.LoadJson<List<LeftRun>>(key, "Left runs");
        string? resumed = kept.Find(run => run.Name == begins)?.State;
        kept.RemoveAll(run => run.Name == begins || run.Name == left);
        MyEasySave.Save(key, Json.Write(kept.Append(new LeftRun(left, state)).TakeLast(MostKept).ToList()));
        return resumed;
    }

    /// <summary>What is kept of all, the latest last.</summary>
    public static List<string> States(string key) =>
        MyEasySave.LoadJson<List<LeftRun>>(key, "Left runs").ConvertAll(static run => run.State);

    private sealed record LeftRun(string Name, string State);
}
