using System.Diagnostics;

namespace Zuvivi.Tools.Contents;

/// <summary>
/// What other programs check at the same time: the kits measure pictures and sounds, and the built game changes its language.
/// Content that wasn't built here, such as a copy with planted faults, has none of them.
/// </summary>
internal sealed class OtherChecks : IDisposable
{
    private readonly List<(Process Process, Task<string> Output, Task<string> Faults)> running = [];

    public OtherChecks(string folder)
    {
        string artifacts = Path.GetFullPath(Path.Combine(folder, "..", "artifacts"));
        if (!Directory.Exists(Path.Combine(artifacts, "content")))
            return;
        Start("shapekit", "check", Path.Combine(folder, "pictures"), Path.Combine(artifacts, "pictures-checked.txt"));
        Start("soundkit", "check", Path.Combine(folder, "sounds"), Path.Combine(artifacts, "sounds-checked.txt"));
        Start("contentkit", "labels", folder);
    }

    /// <summary>Waits for them, prints their faults and counts them.</summary>
    public int Print()
    {
        int count = 0;
        foreach (var (process, _, faults) in running)
        {
            string[] lines = faults.Result.Split('\n', StringSplitOptions.RemoveEmptyEntries);
            process.WaitForExit();
            Array.ForEach(lines, Console.Error.WriteLine);
            count += process.ExitCode == 0 ? 0 : Math.Max(lines.Length, 1);
        }
        return count;
    }

    public void Dispose() => running.ForEach(static check => check.Process.Dispose());

    private void Start(string kit, params string[] arguments)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true, RedirectStandardError = true };
        foreach (string argument in (string[])[Path.Combine(AppContext.BaseDirectory, kit + ".dll"), .. arguments])
            start.ArgumentList.Add(argument);
        var process = Process.Start(start)!;
        running.Add((process, process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync()));
    }
}
