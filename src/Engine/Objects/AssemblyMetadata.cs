using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;

namespace Zuvivi.Engine;

/// <summary>
/// What the program's assemblies declare, from their own tables. Asking types for their members would load them and those of all
/// their base classes, for good.
/// </summary>
internal static class AssemblyMetadata
{
    private static readonly ConcurrentDictionary<Assembly, MetadataReader?> readers = new();

    public static unsafe MetadataReader? Of(Assembly assembly) =>
        readers.GetOrAdd(assembly, static assembly =>
            assembly.TryGetRawMetadata(out byte* start, out int length) ? new MetadataReader(start, length) : null
        );

    /// <summary>Whether an attribute of that class is among them.</summary>
    public static bool Has(this MetadataReader metadata, CustomAttributeHandleCollection marks, string name)
    {
        foreach (var mark in marks)
            if (metadata.StringComparer.Equals(ClassOf(metadata, metadata.GetCustomAttribute(mark).Constructor), name))
                return true;
        return false;
    }

    private static StringHandle ClassOf(MetadataReader metadata, EntityHandle constructor) =>
        constructor.Kind == HandleKind.MethodDefinition
            ? metadata.GetTypeDefinition(metadata.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()).Name
        : metadata.GetMemberReference((MemberReferenceHandle)constructor).Parent is { Kind: HandleKind.TypeReference } parent
            ? metadata.GetTypeReference((TypeReferenceHandle)parent).Name
        : default;
}
