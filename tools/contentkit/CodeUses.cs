using System.Reflection;
using System.Reflection.Emit;

namespace Zuvivi.Tools.Contents;

/// <summary>Reads the IL of assemblies to find which types their code creates and which string literals it holds.</summary>
internal sealed class CodeUses
{
    private const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<short, OpCode> opCodes = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    public CodeUses(IEnumerable<Type> types)
    {
        foreach (var type in types)
        {
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
                Read(method);
        }
    }

    /// <summary>Types made with "new", or passed as a type argument that has the new() constraint, as in Add&lt;T&gt;().</summary>
    public HashSet<Type> Created { get; } = [];

    public HashSet<string> Literals { get; } = new(StringComparer.Ordinal);

    private void Read(MethodBase method)
    {
        byte[] il = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < il.Length; )
        {
            var code = opCodes[il[at] == 0xFE ? (short)(0xFE00 | il[at + 1]) : il[at]];
            at += code.Size;
            if (code == OpCodes.Ldstr)
                Literals.Add(method.Module.ResolveString(BitConverter.ToInt32(il, at)));
            else if (code.OperandType == OperandType.InlineMethod)
                Note(
                    code,
                    method.Module.ResolveMethod(
                        BitConverter.ToInt32(il, at),
                        method.DeclaringType!.GetGenericArguments(),
                        method.IsGenericMethod ? method.GetGenericArguments() : null
                    )!
                );
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(il, at),
                _ => 4,
            };
        }
    }

    private void Note(OpCode code, MethodBase called)
    {
        if (code == OpCodes.Newobj)
            Created.Add(called.DeclaringType!);
        else if (called is MethodInfo { IsGenericMethod: true } generic)
            NoteArguments(generic.GetGenericMethodDefinition().GetGenericArguments(), generic.GetGenericArguments());
        // A singleton that is made on first use.
        else if (called is { IsStatic: true, DeclaringType: { IsGenericType: true } owner })
            NoteArguments(owner.GetGenericTypeDefinition().GetGenericArguments(), owner.GetGenericArguments());
    }

    private void NoteArguments(Type[] parameters, Type[] arguments) =>
        Created.UnionWith(
            arguments.Where(
                (_, i) => parameters[i].GenericParameterAttributes.HasFlag(GenericParameterAttributes.DefaultConstructorConstraint)
            )
        );
}
