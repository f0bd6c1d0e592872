namespace Zuvivi.Engine;

/// <summary>Templates that are made by rule and not written one by one.</summary>
public static partial class Templates
{
    /// <summary>
    /// Makes a template from the pattern of its kind and a picture of its own. The outer object is called by the name,
    /// the inner one by the name without "_Root". The same name gives the same template each time.
    /// </summary>
    /// <returns>None when there is no such pattern.</returns>
    [Pending]
    public static SceneObject? FromPattern(string pattern, string name, string? sprite = null) => null;
}
