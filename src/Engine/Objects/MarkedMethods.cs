using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Zuvivi.Engine;

/// <summary>The methods that carry an attribute, in the attribute's own assembly.</summary>
public static class MarkedMethods
{
    // From the metadata: asking each type for its methods would load all types of the game, for good.
    public static unsafe IReadOnlyList<MethodInfo> Of<TMark>() where TMark : Attribute
    {
        var assembly = typeof(TMark).Assembly;
        if (!assembly.TryGetRawMetadata(out byte* start, out int length))
            return [];
        var metadata = new MetadataReader(start, length);
        int mark = typeof(TMark).MetadataToken;
        return
        [
            .. from handle in metadata.CustomAttributes
               let found = metadata.GetCustomAttribute(handle)
               where found.Parent.Kind == HandleKind.MethodDefinition && found.Constructor.Kind == HandleKind.MethodDefinition
                   && MetadataTokens.GetToken(metadata.GetMethodDefinition((MethodDefinitionHandle)found.Constructor).GetDeclaringType()) == mark
               select (MethodInfo)assembly.ManifestModule.ResolveMethod(MetadataTokens.GetToken(found.Parent))!,
        ];
    }
}
