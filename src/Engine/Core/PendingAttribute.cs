namespace Zuvivi.Engine;

/// <summary>A member that stands under its real name but only answers as if nothing were going on.</summary>
[AttributeUsage(AttributeTargets.All, Inherited = false)]
public sealed class PendingAttribute : Attribute;
