using System.Collections.Concurrent;
using System.Reflection;

namespace Zuvivi.Engine;

/// <summary>
/// The components that templates can name: every component class in the program's own assemblies, by its simple name. Templates can
/// reach no other type.
/// </summary>
internal static class ComponentTypes
{
    private static readonly ConcurrentDictionary<Assembly, Dictionary<string, Type>> known = new();
    private static readonly ConcurrentDictionary<string, Type> found = new(StringComparer.Ordinal);

    public static Type? Find(string name)
    {
        if (found.TryGetValue(name, out var type))
            return type;
        // Not cached: an assembly may have been loaded since.
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (known.GetOrAdd(assembly, Collect).TryGetValue(name, out type))
                return found[name] = type;
        return null;
    }

    public static IEnumerable<string> Names => AppDomain.CurrentDomain.GetAssemblies().SelectMany(assembly => known.GetOrAdd(assembly, Collect).Keys);

    private static Dictionary<string, Type> Collect(Assembly assembly)
    {
        var found = new Dictionary<string, Type>(StringComparer.Ordinal);
        var engine = typeof(Component).Assembly;
        if (assembly == engine || assembly.GetReferencedAssemblies().Any(used => used.Name == engine.GetName().Name))
            foreach (var type in assembly.GetTypes())
                if (type is { IsAbstract: false, ContainsGenericParameters: false } && type.IsSubclassOf(typeof(Component)))
                    found.TryAdd(type.Name, type);
        return found;
    }
}
