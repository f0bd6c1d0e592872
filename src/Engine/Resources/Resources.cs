namespace Zuvivi.Engine;

/// <summary>Everything that content brings, by flat names: templates, pictures, sounds, texts.</summary>
[Pending]
public static partial class Resources
{
    /// <summary>The thing of that name and kind, or none.</summary>
    public static T? Load<T>(string name) where T : class => null;
}
