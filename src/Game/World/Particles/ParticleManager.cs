namespace Zuvivi.Worlds;

/// <summary>Holds looping effects by key until they are stopped. They don't follow their owner.</summary>
public static class ParticleManager
{
    private static Dictionary<string, SceneObject> AttachedParticles => Session.Of<State>().Attached;

    public static string GetKey(string templateName, string uniqueID) => uniqueID + templateName;

    public static SceneObject? AddLoopedParticlesTo(string templateName, DrawnObject item) =>
        AddLoopedParticlesTo(templateName, item.Object, item.DrawnObjectPosition, item.GUID_String);

    public static SceneObject? AddLoopedParticlesTo(string templateName, SceneObject target, string uniqueID) =>
        AddLoopedParticlesTo(templateName, target, target.Position, uniqueID);

    public static SceneObject? AddLoopedParticlesTo(string templateName, SceneObject target, Vector3 position, string uniqueID) =>
        Add(templateName, position, GetKey(templateName, uniqueID), $" to {target}");

    public static SceneObject? AddLoopedParticlesAt(string templateName, Vector3 position, string key) =>
        Add(templateName, position, key, $" with key {key}");

    public static void RemoveLoopedParticlesFrom(string templateName, string key, bool showErrors) =>
        Remove(templateName, key, showErrors, $" with key: {key}");

    public static void RemoveLoopedParticlesFrom(string templateName, DrawnObject item, bool showErrors) =>
        Remove(templateName, GetKey(templateName, item.GUID_String), showErrors, $" from {item}");

    public static void RemoveLoopedParticlesFrom(string templateName, SceneObject target, string uniqueID, bool showErrors) =>
        Remove(templateName, GetKey(templateName, uniqueID), showErrors, $" from {target}");

    /// <summary>The effects themselves go with the scene.</summary>
    public static void SceneChangeCleanup() => AttachedParticles.Clear();

    private static SceneObject? Add(string templateName, Vector3 position, string key, string where)
    {
        if (AttachedParticles.TryGetValue(key, out var known) && known.Exists())
        {
            GuiManager.ErrorMessage($"Trying to add duplicate particle system {templateName}{where}");
            return known;
        }
        if (Globals.CreateFromTemplateAt(templateName, position) is { } made)
            return AttachedParticles[key] = made;
        return null;
    }

    private static void Remove(string templateName, string key, bool showErrors, string where)
    {
        if (AttachedParticles.Remove(key, out var effect))
            effect.OrNone()?.Destroy();
        else if (showErrors)
            GuiManager.ErrorMessage($"Trying to remove particle system {templateName}{where}, but none was found.");
    }

    private sealed class State
    {
        public readonly Dictionary<string, SceneObject> Attached = new(StringComparer.Ordinal);
    }
}
