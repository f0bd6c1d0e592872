using System.Reflection;

namespace Zuvivi.Tools.Contents;

/// <summary>A string literal, or something that strings pass through: a parameter, local, field, return value or collection.</summary>
internal sealed class StringNode
{
    /// <summary>The text of a literal; null for all other nodes.</summary>
    public string? Text { get; init; }

    /// <summary>The method or the constant in which a literal stands.</summary>
    public MemberInfo? Owner { get; init; }

    /// <summary>The IL offset of a literal.</summary>
    public int Offset { get; init; }

    public bool IsParameter { get; init; }

    public bool IsResult { get; init; }

    public bool IsField { get; init; }

    /// <summary>A literal that is joined to other text or searched for in it, and so is no whole name.</summary>
    public bool IsFragment { get; set; }

    /// <summary>Here a number becomes text.</summary>
    public bool IsNumber { get; init; }

    /// <summary>A text made of its sources. It is no name, but the numbers in it are shown where it is.</summary>
    public bool IsJoined { get; init; }

    /// <summary>What its <see cref="NamesAttribute"/> says.</summary>
    public ContentKind? Kind { get; set; }

    /// <summary>The nodes whose strings flow into this one.</summary>
    public HashSet<StringNode> Sources { get; } = [];
}
