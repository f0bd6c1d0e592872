using System.Diagnostics.CodeAnalysis;

namespace Zuvivi.Engine;

/// <summary>Something that can be destroyed while others still point at it.</summary>
public interface IMortal
{
    bool IsDestroyed { get; }
}

/// <summary>The one way to ask whether a scene object or component is there. A destroyed one isn't.</summary>
public static class Existence
{
    /// <summary>True when it is neither none nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this IMortal? thing) => thing is { IsDestroyed: false };

    /// <summary>Turns a destroyed one into none, for use with "?.".</summary>
    public static T? OrNone<T>(this T? thing) where T : class, IMortal => thing is { IsDestroyed: false } ? thing : null;
}
