namespace Zuvivi.Engine;

/// <summary>Services of the host program: quitting, focus, links and dialogs.</summary>
public static class Application
{
    private sealed class State
    {
        public int FrameRate = 60;
        public bool IsLoading;
        public bool Quits;
        public bool HasFocus = true;
        public bool HadFocus = true;
        public Func<bool>? MayQuit;
        public Action? LowMemory;
        public int ExitCode;
        public string Clipboard = "";
        public string Language = "en";
        public Action<string>? OpenLink;
        public Action<string>? SetClipboard;
        public Func<string>? GetClipboard;
        public Action? AskForAttention;
        public Func<FolderChoice>? PickFolder;
    }

    private static State My => Session.Of<State>();

    /// <summary>The content built into the program. A tool that lies elsewhere names the folder above it as "ContentRoot" in its <see cref="AppContext"/>.</summary>
    public static string ContentFolder { get; } =
        Path.Combine(AppContext.GetData("ContentRoot") as string ?? AppContext.BaseDirectory, "content");

    /// <summary>Frames of logic a second, whatever the display does.</summary>
    public static int FrameRate
    {
        get => My.FrameRate;
        set => My.FrameRate = Math.Clamp(value, 1, 240);
    }

    /// <summary>While the game works through its loading steps, one a frame, a window doesn't wait between frames and draws only some.</summary>
    public static bool IsLoading
    {
        get => My.IsLoading;
        set => My.IsLoading = value;
    }

    /// <summary>False while the player works in another window.</summary>
    public static bool HasFocus
    {
        get => My.HasFocus;
        internal set => My.HasFocus = value;
    }

    /// <summary>The same in the last frame. If only this is false, the window has just come to the front.</summary>
    public static bool HadFocus
    {
        get => My.HadFocus;
        internal set => My.HadFocus = value;
    }

    /// <summary>True once the game wants to end.</summary>
    public static bool IsQuitting => My.Quits;

    /// <summary>The system's language code, such as "de" or "pt-BR".</summary>
    public static string Language
    {
        get => My.Language;
        set => My.Language = value;
    }

    public static string Clipboard
    {
        get => My.GetClipboard is { } get ? get() : My.Clipboard;
        set
        {
            My.Clipboard = value;
            My.SetClipboard?.Invoke(value);
        }
    }

    /// <summary>Ends the program after this frame; components are notified first, so that progress is saved.</summary>
    public static void Quit() => My.Quits = true;

    /// <summary>Asked when the player closes the window; false keeps the game running.</summary>
    public static Func<bool>? MayQuit
    {
        get => My.MayQuit;
        set => My.MayQuit = value;
    }

    /// <summary>Called when the computer runs short of memory.</summary>
    public static Action? LowMemory
    {
        get => My.LowMemory;
        set => My.LowMemory = value;
    }

    /// <summary>What the program returns when it ends; 0 is success.</summary>
    public static int ExitCode
    {
        get => My.ExitCode;
        set => My.ExitCode = value;
    }

    /// <summary>The player closes the window: quits unless <see cref="MayQuit"/> objects.</summary>
    public static void RequestQuit() => My.Quits = My.Quits || My.MayQuit?.Invoke() != false;

    /// <summary>Shows a page in the player's browser. False when that can't be done here.</summary>
    public static bool OpenLink(string address)
    {
        if (
            My.OpenLink is not { } open
            || !Uri.TryCreate(address, UriKind.Absolute, out var link)
            || link.Scheme is not ("https" or "http" or "mailto")
        )
            return false;
        open(address);
        return true;
    }

    /// <summary>Marks the game in the task bar until the player looks at it.</summary>
    public static void AskForAttention() => My.AskForAttention?.Invoke();

    /// <summary>Lets the player choose a folder of the computer. Where that can't be done, none is chosen at once.</summary>
    public static FolderChoice PickFolder() => My.PickFolder?.Invoke() ?? FolderChoice.None;

    internal static void Connect(
        Action<string>? openLink,
        Func<string>? getClipboard,
        Action<string>? setClipboard,
        Action? askForAttention = null,
        Func<FolderChoice>? pickFolder = null
    ) =>
        (My.OpenLink, My.GetClipboard, My.SetClipboard, My.AskForAttention, My.PickFolder) = (
            openLink,
            getClipboard,
            setClipboard,
            askForAttention,
            pickFolder
        );
}
