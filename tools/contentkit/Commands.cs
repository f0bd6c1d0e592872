using System.Diagnostics;

namespace Zuvivi.Tools.Contents;

/// <summary>The content kit's commands: what authors write under content/ becomes what the game reads.</summary>
internal static class Commands
{
    public static int Run(string[] args)
    {
        if (args is not ["build", var source, var output])
        {
            Console.Error.WriteLine("contentkit build CONTENT OUTPUT");
            return 2;
        }
        Directory.CreateDirectory(output);
        Take(Path.Combine(source, "particles"), Path.Combine(output, "particles"));
        Take(Path.Combine(source, "services"), Path.Combine(output, "services"));
        return Kit("shapekit", "bake", Path.Combine(source, "pictures"), Path.Combine(output, "pictures"), "2.56")
            + Kit("soundkit", Path.Combine(source, "sounds"), Path.Combine(output, "sounds")) == 0 ? 0 : 1;
    }

    private static void Take(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from))
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
    }

    private static int Kit(string name, params string[] args)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!);
        start.ArgumentList.Add(Path.Combine(AppContext.BaseDirectory, name + ".dll"));
        foreach (var arg in args)
            start.ArgumentList.Add(arg);
        using var process = Process.Start(start)!;
        process.WaitForExit();
        return process.ExitCode;
    }
}
