using System.Runtime.CompilerServices;

namespace Zuvivi.Scenes;

/// <summary>
/// Marks a public static method as a scene: "--scene NAME" shows it, and the tests open it without a window. The tests
/// call a panel's scene once for each language in the same game, so it must bear being called again.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SceneAttribute(string name, Backdrop backdrop = Backdrop.Camp, [CallerFilePath] string file = "") : Attribute
{
    public string Name => name;

    public Backdrop Backdrop => backdrop;

    /// <summary>The panel is meant to stay open when Escape is pressed.</summary>
    public bool IgnoresEscape { get; set; }

    /// <summary>The panel is meant to have no close button.</summary>
    public bool NoCloseButton { get; set; }

    /// <summary>The folder below src/Scenes in which the scene is written.</summary>
    public string Room { get; } = file.Split('/', '\\') is var path ? path[Array.LastIndexOf(path, "Scenes") + 1] : "";
}
