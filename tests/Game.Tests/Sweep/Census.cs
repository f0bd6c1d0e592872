using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Zuvivi.Tests.Sweep;

/// <summary>Counts a game's objects, subscriptions and routines, so that two moments can be compared.</summary>
internal sealed class Census
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const int Depth = 3;

    // Longer collections are tables and boards, not lists of listeners.
    private const int LongestList = 150;

    private static readonly FieldInfo slots = typeof(Session).GetField("slots", OwnFields)!;
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> fields = new();

    private readonly HashSet<object> visited = new(ReferenceEqualityComparer.Instance);

    public Census()
    {
        foreach (var root in World.Current.Roots)
            Collect(root);
        Widgets = Objects.Where(static thing => thing.Root.Get<UiRoot>() is not null).CountBy(static thing => thing.Name).ToDictionary();
        foreach (object? state in (object?[])slots.GetValue(Session.Current)!)
            Search(state, "", Depth);
    }

    public HashSet<SceneObject> Objects { get; } = [];

    /// <summary>The names of all objects in the user interface, counted: not the board's, where kites and winds bring things meanwhile.</summary>
    public Dictionary<string, int> Widgets { get; }

    /// <summary>The delegates that the session's state holds, each with the field that holds it.</summary>
    public List<(string Field, Delegate Listener)> Subscriptions { get; } = [];

    public int Routines { get; } = World.Current.RoutineCount;

    /// <summary>The components that a listener calls: its target, or what its closure captured.</summary>
    public static IEnumerable<Component> OwnersOf(Delegate listener) =>
        listener.Target switch
        {
            Component component => [component],
            { } closure when closure.GetType().Name.StartsWith('<') => FieldsOf(closure.GetType())
                .Select(field => field.GetValue(closure))
                .OfType<Component>(),
            _ => [],
        };

    private static FieldInfo[] FieldsOf(Type type) =>
        fields.GetOrAdd(type, static type =>
            [
                .. type.GetFields(OwnFields)
                    .Where(field => !field.FieldType.IsValueType && !field.FieldType.IsPointer && field.FieldType != typeof(string)),
                .. type.BaseType is { } parent && parent != typeof(Component) ? FieldsOf(parent) : [],
            ]
        );

    private void Collect(SceneObject thing)
    {
        Objects.Add(thing);
        foreach (var child in thing.Children)
            Collect(child);
    }

    private void Search(object? value, string holder, int depth)
    {
        if (value is Delegate listeners)
        {
            Subscriptions.AddRange(listeners.GetInvocationList().Select(listener => (holder, listener)));
            return;
        }
        if (
            value is null or SceneObject or PopupUIBase or ValueType
            || depth == 0
            || value is Component part && part.Object?.GetAbove<PopupUIBase>() is not null
        )
            return;
        var type = value.GetType();
        // Below their top, the engine's states hold only its own bookkeeping.
        if (depth < Depth && type.Assembly == typeof(World).Assembly || !visited.Add(value))
            return;
        if (value is ICollection collection)
        {
            if (collection.Count <= LongestList)
                foreach (object? entry in value is IDictionary map ? map.Values : collection)
                    Search(entry, holder, depth - 1);
        }
        else if (type.Namespace?.StartsWith("Zuvivi", StringComparison.Ordinal) == true)
        {
            foreach (var field in FieldsOf(type))
                if (field.GetValue(value) is { } inner)
                    Search(
                        inner,
                        inner is Delegate or ICollection ? $"{(type.DeclaringType ?? type).Name}.{field.Name}" : holder,
                        depth - 1
                    );
        }
    }
}
