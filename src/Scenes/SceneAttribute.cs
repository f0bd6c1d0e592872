using System.Runtime.CompilerServices;

namespace Zuvivi.Scenes;

/// <summary>Marks a public static method as a scene: "--scene NAME" shows it, and the tests open it without a window.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SceneAttribute(string name, Backdrop backdrop = Backdrop.Camp, [CallerFilePath] string file = "") : Attribute
{
    public string Name => name;

    public Backdrop Backdrop => backdrop;

    /// <summary>The folder below src/Scenes in which the scene is written.</summary>
    public string Room { get; } = file.Split('/', '\\') is var path ? path[Array.LastIndexOf(path, "Scenes") + 1] : "";
}
