namespace Zuvivi.Engine;

/// <summary>
/// Marks a string, or a collection of strings, that holds names of content. The content check looks up every literal that
/// can reach it, also through locals, fields and other methods, so the callers of a marked parameter need no mark.
/// </summary>
[AttributeUsage(AttributeTargets.Parameter | AttributeTargets.ReturnValue | AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NamesAttribute(ContentKind kind) : Attribute
{
    public ContentKind Kind => kind;
}
