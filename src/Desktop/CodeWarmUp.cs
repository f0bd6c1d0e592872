using System.Reflection;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;
using System.Threading;

namespace Zuvivi.Desktop;

/// <summary>
/// JIT-compiles the game's code on a background thread as soon as the first level shows. Otherwise the first merge and the first panel
/// of a run would visibly stall. A published game is compiled ahead and needs none of it.
/// </summary>
internal static class CodeWarmUp
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const int FramesOfATransition = 40;

    /// <summary>True in a published game, whose assemblies hold native code.</summary>
    public static bool IsCompiledAhead
    {
        get
        {
            using var file = new PEReader(File.OpenRead(typeof(Game).Assembly.Location));
            return file.PEHeaders.CorHeader!.ManagedNativeHeaderDirectory.Size > 0;
        }
    }

    /// <summary>Not earlier: while the game loads, it needs all processors itself.</summary>
    public static void StartOnceLoaded(Action<string> complain)
    {
        var world = World.Current;
        world.FrameBegins += Look;

        void Look()
        {
            if (Game.GameState != GameStateID.InLevel)
                return;
            world.FrameBegins -= Look;
            Start(complain);
        }
    }

    public static Thread Start(Action<string>? complain = null)
    {
        var exit = new CancellationTokenSource();
        var thread = new Thread(() => Run(exit.Token, complain ?? Console.Error.WriteLine))
        {
            IsBackground = true,
            Priority = ThreadPriority.BelowNormal,
            Name = "Code warm-up",
        };
        thread.Start();
        // Gives the warm-up game time to leave native code and to delete its temporary folder.
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            exit.Cancel();
            thread.Join(TimeSpan.FromSeconds(2));
        };
        return thread;
    }

    private static void Run(CancellationToken exit, Action<string> complain)
    {
        try
        {
            if (IsCompiledAhead)
                return;
            CompileMethods(exit);
            Rehearse(exit);
            // The warm-up game leaves a whole session as garbage.
            GC.Collect(2, GCCollectionMode.Aggressive);
        }
        catch (OperationCanceledException) { }
        catch (Exception error)
        {
            // The player's game doesn't depend on the warm-up, and an unhandled exception would end it.
            complain($"The warm-up stopped early: {error}");
        }
    }

    /// <summary>
    /// Generic methods and reflection stubs are compiled only by running them. So a headless game, with its own session and
    /// a temporary data folder, opens the heaviest panels once. Most of that code, and the parsed XML, serves other panels too.
    /// </summary>
    private static void Rehearse(CancellationToken exit)
    {
        using var host = new HeadlessHost();
        AppLoader.StartGame(withLessons: false);
        host.FramesUntil(() => Game.GameState == GameStateID.InLevel || exit.IsCancellationRequested);
        exit.ThrowIfCancellationRequested();
        var script = new CommandScript("place Zuvivi_Grass_2_Root 3", static _ => { });
        script.Start();
        host.FramesUntil(() => script.IsDone);
        Show(InLevel_UIEventHandler.ShowZuviviBook);
        Show(static () => DiscoveryManager.OpenDiscoveryMenu(null));
        Show(static () => DiscoveryManager.OpenDiscoveryMenu(BookChains.OfGarden().First()));

        void Show(Action open)
        {
            exit.ThrowIfCancellationRequested();
            open();
            host.Frames(FramesOfATransition);
            UIManager.Instance!.CloseAllUI(progressCB: true);
            host.Frames(FramesOfATransition);
        }
    }

    private static void CompileMethods(CancellationToken exit)
    {
        foreach (var type in typeof(Game).Assembly.GetTypes().Concat(typeof(World).Assembly.GetTypes()))
        {
            exit.ThrowIfCancellationRequested();
            if (type.ContainsGenericParameters || type.IsAssignableTo(typeof(Delegate)))
                continue;
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                if (!method.IsAbstract && !method.ContainsGenericParameters && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl))
                    Prepare(method);
        }
    }

    // A method that can't be compiled on this platform is never called on it.
    private static void Prepare(MethodBase method)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception e) when (e is PlatformNotSupportedException or TypeLoadException or DllNotFoundException) { }
    }
}
