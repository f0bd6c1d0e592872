namespace Zuvivi.DevTools;

/// <summary>A line for tester's commands that slides down from the top of the screen. Only listed testers can open it.</summary>
public sealed class DeveloperConsole : Component
{
    private const Key toggleKeyCode = Key.Backquote, autocompleteKeyCode = Key.Tab;
    private const float transitionTime = 0.25f;
    private const int LinesShown = 13, SuggestionsShown = 6, MostLines = 500;
    private const string PrintPrefix = "print ";

    private readonly List<Command> suggestions = [];
    private bool showing;
    private float displayAmount;
    private int previousEntriesIndex, autocompleteIndex, scrollPosition;

    [Authored] private Widget box { get; set; } = null!;
    [Authored] private Label output { get; set; } = null!;
    [Authored] private InputField line { get; set; } = null!;
    [Authored] private Label suggestionList { get; set; } = null!;

    /// <summary>Asks the console to open or close, as its key does.</summary>
    public static bool ShowConsoleButtonPressed { get => My.IsRequested; set => My.IsRequested = value; }

    public static bool IsShowing => My.Console.OrNone() is { showing: true };

    public static IReadOnlyList<string> consoleOutput => My.Output;

    private static State My => Session.Of<State>();

    /// <summary>Called every frame. The console is made only when a tester first asks for it.</summary>
    public static void WatchForRequest()
    {
        if (!Input.WasKeyReleased(toggleKeyCode) && !ShowConsoleButtonPressed)
            return;
        ShowConsoleButtonPressed = false;
        if (!GameUtil.IsTestUser())
            return;
        My.Console = My.Console.OrNone() ?? Globals.CreateFromTemplate("DeveloperConsole", UIManager.GetUIParent(UILayer.MostTop))?.Get<DeveloperConsole>();
        My.Console?.Toggle();
    }

    public static void PrintToConsole(string text)
    {
        var lines = My.Output;
        lines.AddRange(text.Split('\n'));
        lines.RemoveRange(0, Math.Max(lines.Count - MostLines, 0));
        My.Console.OrNone()?.ShowOutput();
    }

    protected override void OnCreated()
    {
        line.Accepts = static letter => letter != '`';
        line.Changed += Suggest;
        previousEntriesIndex = My.History.Count;
        ShowOutput();
        Slide();
    }

    protected override void OnFrame()
    {
        displayAmount = Math.Clamp(displayAmount + (showing ? 1 : -1) * Session.Clock.UnscaledFrameTime / transitionTime, 0, 1);
        Slide();
        if (!showing)
            return;
        if (Input.WasKeyReleased(Key.Enter))
            RunLine();
        if (Input.WasKeyReleased(autocompleteKeyCode) && suggestions.Count > 0)
            Write(suggestions[autocompleteIndex].Name + " ");
        if (Input.WasKeyTyped(Key.Up) || Input.WasKeyTyped(Key.Down))
            Step(Input.WasKeyTyped(Key.Up) ? -1 : 1);
        if (Input.WasKeyPressed(Key.Escape))
        {
            Input.TakeKey(Key.Escape);
            Suggest("");
        }
        if (Input.WasKeyTyped(Key.PageUp) || Input.WasKeyTyped(Key.PageDown))
        {
            scrollPosition += Input.WasKeyTyped(Key.PageUp) ? LinesShown : -LinesShown;
            ShowOutput();
        }
        if (!line.HasFocus)
            line.TakeFocus();
    }

    private void Toggle()
    {
        showing = !showing;
        if (!showing && line.HasFocus)
            Touches.Focused = null;
    }

    private void Slide()
    {
        box.Object.SetActive(showing || displayAmount > 0);
        float top = (Object.GetAbove<UiRoot>()?.Height ?? 0) / 2;
        box.Object.LocalPosition = new Vector3(0, top + box.Height * (0.5f - displayAmount), 0);
    }

    private void RunLine()
    {
        string text = line.Value.Trim();
        Write("");
        if (text.Length == 0)
            return;
        My.History.Add(text);
        previousEntriesIndex = My.History.Count;
        scrollPosition = 0;
        PrintToConsole("> " + text);
        try
        {
            new CommandScript(text.StartsWith(PrintPrefix, StringComparison.OrdinalIgnoreCase) ? text[PrintPrefix.Length..] : text, PrintToConsole, PrintToConsole).Start();
        }
        catch (CommandException slip)
        {
            PrintToConsole(slip.Message);
        }
    }

    /// <summary>The arrows go through the suggestions while there are any, else through the lines typed before.</summary>
    private void Step(int by)
    {
        if (suggestions.Count > 0)
        {
            autocompleteIndex = Math.Clamp(autocompleteIndex + by, 0, suggestions.Count - 1);
            ShowSuggestions();
            return;
        }
        int index = Math.Clamp(previousEntriesIndex + by, 0, My.History.Count);
        Write(My.History.ElementAtOrDefault(index) ?? "");
        previousEntriesIndex = index;
    }

    private void Write(string text)
    {
        line.Value = text;
        line.Select(text.Length, text.Length);
        Suggest("");
    }

    private void Suggest(string typed)
    {
        suggestions.Clear();
        if (typed.Length > 0)
            suggestions.AddRange(Command.All.Where(command => command.Name.StartsWith(typed, StringComparison.OrdinalIgnoreCase)));
        (autocompleteIndex, previousEntriesIndex) = (0, My.History.Count);
        ShowSuggestions();
    }

    private void ShowSuggestions()
    {
        suggestionList.Object.Parent!.SetActive(suggestions.Count > 0);
        suggestionList.Text = string.Join('\n', suggestions
            .Select((command, index) => index == autocompleteIndex ? $"[A8F080]{TextMarkup.Escape(command.Help)}[-]" : TextMarkup.Escape(command.Help))
            .Skip(autocompleteIndex - SuggestionsShown + 1).Take(SuggestionsShown));
    }

    private void ShowOutput()
    {
        const int LettersPerLine = 95;
        string[] lines = [.. My.Output.SelectMany(text => text.Chunk(LettersPerLine)).Select(letters => TextMarkup.Escape(new string(letters)))];
        scrollPosition = Math.Clamp(scrollPosition, 0, Math.Max(lines.Length - LinesShown, 0));
        output.Text = string.Join('\n', lines.SkipLast(scrollPosition).TakeLast(LinesShown));
    }

    // Output and history outlive the scene, and with it the console.
    private sealed class State
    {
        public readonly List<string> Output = [];
        public readonly List<string> History = [];
        public DeveloperConsole? Console;
        public bool IsRequested;
    }
}
