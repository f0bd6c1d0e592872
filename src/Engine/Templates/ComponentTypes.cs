using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Zuvivi.Engine;

/// <summary>
/// The components that templates can name: every component class in the program's own assemblies, by its simple name. Templates can
/// reach no other type.
/// </summary>
internal static class ComponentTypes
{
    private static readonly ConcurrentDictionary<Assembly, ILookup<string, int>> tokens = new();
    private static readonly ConcurrentDictionary<string, Type> found = new(StringComparer.Ordinal);

    public static Type? Find(string name)
    {
        if (found.TryGetValue(name, out var type))
            return type;
        // Not cached: an assembly may have been loaded since.
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        foreach (int token in tokens.GetOrAdd(assembly, ReadTokens)[name])
            if (
                assembly.ManifestModule.ResolveType(token) is { IsAbstract: false, ContainsGenericParameters: false } named
                && named.IsSubclassOf(typeof(Component))
            )
                return found[name] = named;
        return null;
    }

    public static IEnumerable<string> Names =>
        AppDomain
            .CurrentDomain.GetAssemblies()
            .SelectMany(assembly => tokens.GetOrAdd(assembly, ReadTokens))
            .Select(types => types.Key)
            .Where(name => Find(name) is not null);

    // From the metadata: asking the assembly for its types would load all of them, at the start and for good.
    private static ILookup<string, int> ReadTokens(Assembly assembly)
    {
        var engine = typeof(Component).Assembly;
        bool usesEngine = assembly == engine || assembly.GetReferencedAssemblies().Any(used => used.Name == engine.GetName().Name);
        if (!usesEngine || AssemblyMetadata.Of(assembly) is not { } metadata)
            return Array.Empty<int>().ToLookup(static _ => "");
        // The first row is the module itself.
        return metadata
            .TypeDefinitions.Skip(1)
            .Select(static type => MetadataTokens.GetToken(type))
            .ToLookup(
                token => metadata.GetString(metadata.GetTypeDefinition((TypeDefinitionHandle)MetadataTokens.EntityHandle(token)).Name),
                StringComparer.Ordinal
            );
    }
}
