using System.Diagnostics.CodeAnalysis;

namespace Zuvivi.Foundation;

/// <summary>Small rules that the whole game shares.</summary>
public static partial class UExt
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? str) => string.IsNullOrEmpty(str);

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this ICollection<T>? list) => list is not { Count: > 0 };
}
