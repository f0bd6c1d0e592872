using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Zuvivi.Desktop;

/// <summary>
/// Compiles the game's code on a thread of its own as soon as the first level shows. Else the first merge and the first
/// panel of a run would wait for the compiler, which the player sees.
/// </summary>
internal static class CodeWarmUp
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Not earlier: while the game loads, it needs all processors itself.</summary>
    public static void StartOnceLoaded()
    {
        var world = World.Current;
        world.FrameBegins += Look;

        void Look()
        {
            if (Game.GameState != GameStateID.InLevel)
                return;
            world.FrameBegins -= Look;
            new Thread(Run) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Code warm-up" }.Start();
        }
    }

    public static void Run()
    {
        foreach (var type in typeof(Game).Assembly.GetTypes().Concat(typeof(World).Assembly.GetTypes()))
        {
            if (type.ContainsGenericParameters || type.IsAssignableTo(typeof(Delegate)))
                continue;
            foreach (var method in type.GetMethods(Own))
                if (!method.IsAbstract && !method.ContainsGenericParameters && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl))
                    Prepare(method);
        }
    }

    // One that can't be compiled here is never called here.
    private static void Prepare(MethodInfo method)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception e) when (e is PlatformNotSupportedException or TypeLoadException or DllNotFoundException)
        {
        }
    }
}
