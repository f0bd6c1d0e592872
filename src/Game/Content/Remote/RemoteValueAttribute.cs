namespace Zuvivi.Content;

/// <summary>Names a remote key whose value has this class's form. The content check finds every class with this attribute.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RemoteValueAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
