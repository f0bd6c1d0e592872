using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Zuvivi.Tools.Contents;

/// <summary>Finds the file and line of compiled code in its debug symbols.</summary>
internal static class SourcePlace
{
    /// <summary>A constant has no line: it is placed at the first method of its type, or else under the type's name.</summary>
    public static (string File, int Line) Of(MemberInfo member, int offset)
    {
        string symbols = Path.ChangeExtension(member.Module.Assembly.Location, ".pdb");
        if (File.Exists(symbols))
        {
            using var provider = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(symbols));
            var reader = provider.GetMetadataReader();
            MemberInfo[] methods = member is MethodBase ? [member] : member.DeclaringType!.GetMethods(StringFlow.Declared);
            foreach (var method in methods)
            {
                var points = reader
                    .GetMethodDebugInformation(MetadataTokens.MethodDefinitionHandle(method.MetadataToken))
                    .GetSequencePoints()
                    .Where(point => !point.IsHidden)
                    .ToList();
                if (points.Count == 0)
                    continue;
                var found = points.LastOrDefault(point => point.Offset <= offset, points[0]);
                return (reader.GetString(reader.GetDocument(found.Document).Name), found.StartLine);
            }
        }
        return ($"{member.DeclaringType!.FullName}.{member.Name}", 1);
    }
}
