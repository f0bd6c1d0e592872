using System.Diagnostics.CodeAnalysis;

namespace Zuvivi.Engine;

/// <summary>An object that can be destroyed while references to it remain.</summary>
public interface IMortal
{
    bool IsDestroyed { get; }
}

/// <summary>Null checks for scene objects and components that treat a destroyed one as null.</summary>
public static class Existence
{
    /// <summary>True when it is neither null nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this IMortal? thing) => thing is { IsDestroyed: false };

    /// <summary>Turns a destroyed one into null, for use with "?.".</summary>
    public static T? OrNone<T>(this T? thing)
        where T : class, IMortal => thing is { IsDestroyed: false } ? thing : null;
}
