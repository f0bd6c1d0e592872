namespace Zuvivi.Worlds;

/// <summary>The world's rules and small tools that every part of the game uses.</summary>
[Pending]
public sealed partial class Globals : Singleton<Globals>
{
    /// <summary>A number between two bounds; rounding can reach the upper one.</summary>
    public static float Random(float min, float max) => Session.Random.Range(min, max);

    /// <summary>A whole number between two bounds, both included.</summary>
    public static int RandomInt(int min, int max) => Math.Min((int)Random(min, max + 0.9999f), max);

    /// <summary>A new object from the template of that name; none, with a report, when there is no such template.</summary>
    public static SceneObject? CreateFromTemplate(string templateName, SceneObject? parent = null)
    {
        if (Resources.Load<SceneObject>(templateName) is { } template)
            return template.Copy(parent);
        GuiManager.ErrorMessage($"There is no template \"{templateName}\".");
        return null;
    }
}
