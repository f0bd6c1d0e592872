using System.Reflection;
using System.Reflection.Metadata.Ecma335;

namespace Zuvivi.Engine;

/// <summary>The methods that carry an attribute, in the attribute's own assembly.</summary>
public static class MarkedMethods
{
    public static IReadOnlyList<MethodInfo> Of<TMark>()
        where TMark : Attribute
    {
        var assembly = typeof(TMark).Assembly;
        return AssemblyMetadata.Of(assembly) is not { } metadata
            ? []
            :
            [
                .. from method in metadata.MethodDefinitions
                where metadata.Has(metadata.GetMethodDefinition(method).GetCustomAttributes(), typeof(TMark).Name)
                select (MethodInfo)assembly.ManifestModule.ResolveMethod(MetadataTokens.GetToken(method))!,
            ];
    }
}
