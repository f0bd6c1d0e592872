using System.Collections.Concurrent;
using System.Reflection;

namespace Zuvivi.Engine;

/// <summary>Which callbacks a component type overrides, so that the frame skips the others.</summary>
[Flags]
internal enum Callbacks
{
    None = 0,
    Frame = 1,
    LateFrame = 2,
    PhysicsStep = 4,
    App = 8,
}

internal static class CallbackTable
{
    private static readonly ConcurrentDictionary<Type, Callbacks> known = new();

    public static Callbacks Of(Type type) =>
        known.GetOrAdd(type, static type =>
            When(type, "OnFrame", Callbacks.Frame)
            | When(type, "OnLateFrame", Callbacks.LateFrame)
            | When(type, "OnPhysicsStep", Callbacks.PhysicsStep)
            | When(type, "OnAppFocus", Callbacks.App)
            | When(type, "OnAppPause", Callbacks.App)
            | When(type, "OnAppQuit", Callbacks.App)
        );

    private static Callbacks When(Type type, string name, Callbacks callback)
    {
        var method = type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!;
        return method.DeclaringType == typeof(Component) ? Callbacks.None : callback;
    }
}
