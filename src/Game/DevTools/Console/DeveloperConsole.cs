namespace Zuvivi.DevTools;

/// <summary>A line for tester's commands that slides down from the top of the screen. Only listed testers can open it.</summary>
public sealed class DeveloperConsole : Component
{
    private const Key toggleKeyCode = Key.Backquote;
    private const Key autocompleteKeyCode = Key.Tab;
    private const float transitionTime = 0.25f;
    private const int LinesShown = 13;
    private const int LettersPerLine = 95;
    private const int LinesPerNotch = 3;
    private const int MostLines = 500;
    private const string PrintPrefix = "print ";

    private readonly List<Command> suggestions = [];
    private bool showing;
    private float displayAmount;
    private int previousEntriesIndex;
    private int autocompleteIndex;
    private int scrollPosition;

    [Authored]
    private Widget box { get; set; } = null!;

    [Authored]
    private Label output { get; set; } = null!;

    [Authored]
    private InputField line { get; set; } = null!;

    [Authored]
    private Label[] suggestionRows { get; set; } = [];

    /// <summary>Asks the console to open or close, as its key does.</summary>
    public static bool ShowConsoleButtonPressed
    {
        get => My.IsRequested;
        set => My.IsRequested = value;
    }

    public static bool IsShowing => My.Console.OrNone() is { showing: true };

    public static IReadOnlyList<string> consoleOutput => My.Output;

    private int FirstSuggestionShown => Math.Max(autocompleteIndex - suggestionRows.Length + 1, 0);

    private static State My => Session.Of<State>();

    /// <summary>Called every frame. The console is made only when a tester first asks for it.</summary>
    public static void WatchForRequest()
    {
        if (!Input.WasKeyReleased(toggleKeyCode) && !ShowConsoleButtonPressed)
            return;
        ShowConsoleButtonPressed = false;
        if (!GameUtil.IsTestUser())
            return;
        My.Console = My.Console.OrNone()
            ?? Globals.CreateFromTemplate("DeveloperConsole", UIManager.GetUIParent(UILayer.MostTop))?.Get<DeveloperConsole>();
        My.Console?.Toggle();
    }

    public static void PrintToConsole(string text)
    {
        var lines = My.Output;
        string[] added = text.Split('\n');
        lines.AddRange(added);
        lines.RemoveRange(0, Math.Max(lines.Count - MostLines, 0));
        // Output that was scrolled back stays where it is.
        if (My.Console.OrNone() is { } console)
            console.Scroll(console.scrollPosition > 0 ? Wrap(added).Count() : 0);
    }

    protected override void OnCreated()
    {
        line.Accepts = static letter => letter != '`';
        line.Changed += Suggest;
        foreach (var (row, label) in suggestionRows.Index())
            label.OnClick(() => Apply(FirstSuggestionShown + row));
        previousEntriesIndex = My.History.Count;
        Scroll(0);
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
        if (Input.WasKeyReleased(autocompleteKeyCode))
        {
            if (suggestions.Count > 0)
                Apply(autocompleteIndex);
            else
                Suggest(line.Value);
        }
        if (Input.WasKeyTyped(Key.Up) || Input.WasKeyTyped(Key.Down))
            Step(Input.WasKeyTyped(Key.Up) ? -1 : 1);
        if (Input.WasKeyPressed(Key.Escape))
        {
            Input.TakeKey(Key.Escape);
            Suggest("");
        }
        if (Input.WasKeyTyped(Key.PageUp) || Input.WasKeyTyped(Key.PageDown))
            Scroll(Input.WasKeyTyped(Key.PageUp) ? LinesShown : -LinesShown);
        if (Input.Wheel != 0)
            Scroll(Math.Sign(Input.Wheel) * LinesPerNotch);
        if (!line.HasFocus)
        {
            line.TakeFocus();
            line.Select(line.Value.Length, line.Value.Length);
        }
    }

    private static string WithoutPrint(string text) =>
        text.StartsWith(PrintPrefix, StringComparison.OrdinalIgnoreCase) ? text[PrintPrefix.Length..] : text;

    private static IEnumerable<string> Wrap(IEnumerable<string> lines) =>
        lines.SelectMany(text => text.Chunk(LettersPerLine)).Select(letters => new string(letters));

    private void Apply(int index)
    {
        if (index < suggestions.Count)
            Write(line.Value[..^WithoutPrint(line.Value).Length] + suggestions[index].Name + " ");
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
            new CommandScript(WithoutPrint(text), PrintToConsole, PrintToConsole).Start();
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
        typed = WithoutPrint(typed);
        if (typed.Length > 0)
            suggestions.AddRange(Command.All.Where(command => command.Name.StartsWith(typed, StringComparison.OrdinalIgnoreCase)));
        (autocompleteIndex, previousEntriesIndex) = (0, My.History.Count);
        ShowSuggestions();
    }

    private void ShowSuggestions()
    {
        suggestionRows[0].Object.Parent!.SetActive(suggestions.Count > 0);
        foreach (var (row, label) in suggestionRows.Index())
        {
            int index = FirstSuggestionShown + row;
            string help = TextMarkup.Escape(suggestions.ElementAtOrDefault(index)?.Help ?? "");
            label.Text = index == autocompleteIndex ? $"[A8F080]{help}[-]" : help;
        }
    }

    /// <param name="back">Lines towards the oldest output.</param>
    private void Scroll(int back)
    {
        string[] lines = [.. Wrap(My.Output).Select(TextMarkup.Escape)];
        scrollPosition = Math.Clamp(scrollPosition + back, 0, Math.Max(lines.Length - LinesShown, 0));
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
