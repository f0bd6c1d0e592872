namespace Zuvivi.Engine;

/// <summary>
/// Marks what a template may set or name: a field or property is set by the template and copied with it, a method can be bound to a
/// control. Templates can reach no other members.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class AuthoredAttribute : Attribute
{
    /// <summary>The kind of resource that a text member names, so that a misspelt one is found: typeof(Sprite).</summary>
    public Type? Names { get; init; }

    /// <summary>A link that a template may leave unbound. The content check reports any other unbound link.</summary>
    public bool Optional { get; init; }
}
