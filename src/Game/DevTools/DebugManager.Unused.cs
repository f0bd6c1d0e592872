namespace Zuvivi.DevTools;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class DebugManager
{
    public string outputPath { get; set; } = "";
}
