namespace Zuvivi.Engine;

/// <summary>
/// Marks a member whose scene object or component lives and ends with the member's owner, so that null only means "not made yet".
/// The content check accepts a null test of such a member; any other stored one has to be asked with <see cref="Existence.Exists"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SharesLifeAttribute : Attribute;
