namespace Zuvivi.Content;

/// <summary>A template by its name, fetched when it is first needed.</summary>
public sealed class TemplateRef(string? name)
{
    private SceneObject? _template;

    public string Name { get; } = name ?? "";

    /// <summary>The template; null for an empty name.</summary>
    public SceneObject? Template => _template.Exists() || Name.Length == 0 ? _template : _template = TemplateDB.GetTemplate(Name);
}
