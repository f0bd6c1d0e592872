using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Zuvivi.Engine;

/// <summary>
/// One running game. It holds all mutable state, so that two games in one process are isolated. A session belongs to the thread that
/// entered it.
/// </summary>
public sealed class Session : IDisposable
{
    [ThreadStatic]
    private static Session? current;
    private static int slotCount;

    private object?[] slots = new object?[64];
    private readonly List<IDisposable> disposables = [];
    private readonly Clock clock;
    private readonly RandomSource random;
    private readonly Journal journal = new();

    /// <param name="seed">Seeds the game's random numbers, so that a run can be repeated.</param>
    /// <param name="clock">The wall clock; tests pass their own.</param>
    public Session(int seed = 1, Clock? clock = null)
    {
        this.clock = clock ?? new Clock();
        random = new RandomSource(seed);
    }

    /// <summary>The session of this thread.</summary>
    public static Session Current => current ?? throw new InvalidOperationException("No game runs on this thread: enter a session first.");

    /// <summary>True while this thread is inside a session.</summary>
    public static bool IsOpen => current is not null;

    /// <summary>The clock of this thread's game.</summary>
    public static Clock Clock => Current.clock;

    /// <summary>The random numbers of this thread's game.</summary>
    public static RandomSource Random => Current.random;

    /// <summary>The developer's log of this thread's game.</summary>
    public static Journal Log => Current.journal;

    /// <summary>This session's state object of a type, created on first use. Disposable state is disposed with the session.</summary>
    public static T Of<T>()
        where T : class, new()
    {
        var session = Current;
        int index = Slot<T>.Index;
        if (index < session.slots.Length && session.slots[index] is T found)
            return found;
        return session.Make<T>(index);
    }

    /// <summary>True when this session already has a state object of that type.</summary>
    public static bool Has<T>()
        where T : class, new()
    {
        var slots = Current.slots;
        return Slot<T>.Index < slots.Length && slots[Slot<T>.Index] is not null;
    }

    /// <summary>Removes this session's state object of a type: the next use creates a new one.</summary>
    public static void Forget<T>()
        where T : class, new()
    {
        var slots = Current.slots;
        if (Slot<T>.Index < slots.Length)
            slots[Slot<T>.Index] = null;
    }

    /// <summary>Makes this the session of the calling thread until the returned scope is disposed.</summary>
    public Scope Enter()
    {
        var scope = new Scope(current);
        current = this;
        return scope;
    }

    /// <summary>Disposes the session's state objects in reverse order of creation.</summary>
    public void Dispose()
    {
        using (Enter())
        {
            for (int i = disposables.Count - 1; i >= 0; i--)
                disposables[i].Dispose();
            disposables.Clear();
            Array.Clear(slots);
        }
    }

    private T Make<T>(int index)
        where T : class, new()
    {
        var made = New<T>();
        if (index >= slots.Length)
            Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
        // The constructor may have requested its own type recursively: the first instance stays.
        if (slots[index] is T already)
            return already;
        slots[index] = made;
        if (made is IDisposable disposable)
            disposables.Add(disposable);
        return made;
    }

    // A generic "new" wraps what the constructor throws; its caller shall see the error itself.
    private static T New<T>()
        where T : new()
    {
        try
        {
            return new T();
        }
        catch (TargetInvocationException error) when (error.InnerException is { } inner)
        {
            ExceptionDispatchInfo.Throw(inner);
            throw;
        }
    }

    /// <summary>Restores the thread's previous session.</summary>
    public readonly struct Scope(Session? before) : IDisposable
    {
        public void Dispose() => current = before;
    }

    private static class Slot<T>
    {
        public static readonly int Index = System.Threading.Interlocked.Increment(ref slotCount) - 1;
    }
}
