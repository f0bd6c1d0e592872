namespace Zuvivi.DevTools;

/// <summary>A sample that explains the console in a blue label along the bottom of the screen.</summary>
public sealed class ExampleScene : Component
{
    private const int HelpHeight = 100;
    private const string Help =
        "Press ` to open the console. Type the start of a command, choose a suggestion with the arrow keys and take it with Tab. "
        + "Arguments follow the name, as in \"wait 5\"; \"help\" lists all commands.";

    [Authored]
    public bool showingText { get; set; } = true;

    [Authored]
    private Label label { get; set; } = null!;

    protected override void OnStarted()
    {
        (label.Text, label.Color, label.Height) = (Help, new Color(0, 0, 1), HelpHeight);
        label.Object.LocalPosition = new Vector3(0, (HelpHeight - (Object.GetAbove<UiRoot>()?.Height ?? 0)) / 2f, 0);
    }

    protected override void OnFrame() => label.Enabled = showingText;
}
