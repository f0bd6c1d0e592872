namespace Zuvivi.DevTools;

// The game itself doesn't call these.
public sealed partial class DebugManager
{
    public string outputPath { get; set; } = "";
}
