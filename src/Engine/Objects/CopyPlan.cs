using System.Reflection;
using System.Reflection.Emit;

namespace Zuvivi.Engine;

/// <summary>
/// Copies the authored members of one component to another of its type. Types that are copied often get compiled code, since
/// reflection costs most of a copy's time.
/// </summary>
internal sealed class CopyPlan(Type type, IReadOnlyList<AuthoredMember> members)
{
    private const int Often = 8;

    private volatile Action<object, object, int>? quick;
    private int copies;

    public void Copy(Component from, Component to, int stamp)
    {
        if (quick is { } compiled)
        {
            compiled(from, to, stamp);
            return;
        }
        foreach (var member in members)
            member.Set(to, ObjectCopier.Relink(member.Get(from), stamp));
        // A panel with many new types would stall while they are compiled.
        if (++copies == Often)
            Task.Run(() => quick = Compile());
    }

    /// <summary>True for what a copy takes over as it is: no links can be inside.</summary>
    public static bool IsPlain(Type type) =>
        type == typeof(string)
        || (
            type.IsSealed
            && !type.IsArray
            && !typeof(IMortal).IsAssignableFrom(type)
            && !typeof(ILinked).IsAssignableFrom(type)
            && !typeof(System.Collections.IList).IsAssignableFrom(type)
        );

    private Action<object, object, int> Compile()
    {
        var method = new DynamicMethod(
            $"Copy {type.Name}",
            null,
            [typeof(object), typeof(object), typeof(int)],
            type,
            skipVisibility: true
        );
        var code = method.GetILGenerator();
        var begin = code.DefineLabel();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Brtrue_S, begin);
        code.Emit(OpCodes.Ret);
        code.MarkLabel(begin);
        var relink = typeof(ObjectCopier).GetMethod(
            nameof(ObjectCopier.Relink),
            BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public
        )!;
        foreach (var member in members)
        {
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Castclass, type);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Castclass, type);
            member.EmitGet(code);
            if (!IsPlain(member.Type))
            {
                code.Emit(OpCodes.Box, member.Type);
                code.Emit(OpCodes.Ldarg_2);
                code.Emit(OpCodes.Call, relink);
                code.Emit(OpCodes.Unbox_Any, member.Type);
            }
            member.EmitSet(code);
        }
        code.Emit(OpCodes.Ret);
        var copy = method.CreateDelegate<Action<object?, object?, int>>();
        // It is compiled by its first call, which must not be a frame's.
        copy(null, null, 0);
        return copy;
    }
}
