using Zuvivi.Desktop;
using Zuvivi.Desktop.Scenes;

Options options;
try
{
    options = Options.Read(args);
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message + "\n" + Options.Help);
    return 2;
}

using var session = new Session(Environment.TickCount);
using var scope = session.Enter();
Session.Log.Written += (weight, text) =>
{
    if (weight != Weight.Info)
        Console.Error.WriteLine(text);
};
try
{
    var host = new HostOptions { Width = options.Width, Height = options.Height };
    if (options.Picture is { } file)
    {
        if (options.Data is null)
            DataFolder.UseTemporary();
        else
            DataFolder.Use(options.Data);
        using var offscreen = new OffscreenHost(host);
        Open();
        offscreen.Run(options.Frames);
        PictureFile.Save(file, Screen.Width, Screen.Height, Stage.Picture());
    }
    else
    {
        using var claim = DataClaim.Take(options.Data);
        using var window = new WindowHost(host);
        window.Run(Open);
    }
    return 0;
}
catch (HostFailure failure)
{
    Session.Log.Info(failure.Details);
    Console.Error.WriteLine(failure.Message);
    // Who starts the game by its icon sees no console.
    if (args.Length == 0)
        WindowHost.ShowMessage(failure.Message);
    return 1;
}

void Open()
{
    string scene = options.Scene ?? "board";
    if (!DemoScenes.Open(scene))
        throw new HostFailure($"There is no scene \"{scene}\", only {string.Join(", ", DemoScenes.Names)}.");
}
