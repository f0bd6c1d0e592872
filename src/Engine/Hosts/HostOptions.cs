namespace Zuvivi.Engine;

/// <summary>Start-up options of a host.</summary>
public sealed record HostOptions
{
    public string Title { get; init; } = "Zuvivi Camp";

    /// <summary>In points of the desktop; a display of high density has more pixels.</summary>
    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>The window's icon, a PNG file. Without one the system takes the program's own.</summary>
    public string? Icon { get; init; }
}
