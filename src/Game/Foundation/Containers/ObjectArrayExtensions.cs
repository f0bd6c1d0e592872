namespace Zuvivi.Foundation;

/// <summary>Typed arrays from untyped ones.</summary>
public static class ObjectArrayExtensions
{
    /// <summary>The value as that very type: nothing is converted.</summary>
    public static T ConvertTo<T>(this object? obj) => obj is null ? throw new NullReferenceException("Can't convert!") : (T)obj;

    /// <summary>All values that are of the type, in their order.</summary>
    public static T[] As<T>(this object?[] myArr) => [.. myArr.OfType<T>()];
}

/// <summary>Reads a type's attributes.</summary>
public static partial class AttributeExtensions { }
