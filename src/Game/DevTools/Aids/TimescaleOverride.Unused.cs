namespace Zuvivi.DevTools;

/// <summary>Holds an editor setting. It has no effect at run time.</summary>
public sealed class TimescaleOverride : Component
{
    [Authored]
    public bool ShouldLogTime { get; set; }
}
