using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Zuvivi.Tools.Contents;

/// <summary>
/// Finds plain null tests of stored scene objects and components in compiled code. A destroyed one passes them, so the code has to
/// ask Exists() or OrNone(). Members that can't outlive what they hold are marked: links of a template, and <see cref="SharesLifeAttribute"/>.
/// </summary>
internal sealed class DestroyedObjects(FaultList faults)
{
    /// <summary>A getter that only reads a field has no more instructions than this.</summary>
    private const int MostSteps = 4;

    private readonly HashSet<MemberInfo> tested = [];

    public void Run()
    {
        var types = typeof(LocalizedText).Assembly.GetTypes();
        foreach (var type in types)
        {
            foreach (var method in type.GetMethods(StringFlow.Declared).Concat<MethodBase>(type.GetConstructors(StringFlow.Declared)))
            {
                if (method.GetMethodBody()?.GetILAsByteArray() is { } il)
                    Read(method, [.. Instruction.Read(il)]);
            }
        }
        foreach (
            var member in types
                .SelectMany(static type => type.GetMembers(StringFlow.Declared))
                .Where(member => member.IsDefined(typeof(SharesLifeAttribute)) && !tested.Contains(member))
        )
        {
            var (file, line) = SourcePlace.Of(member, 0);
            faults.Add(
                file,
                line,
                1,
                $"no code compares {member.DeclaringType!.Name}.{member.Name} with null any more: take its mark [SharesLife] away"
            );
        }
    }

    private void Read(MethodBase method, Instruction[] steps)
    {
        // What the same method has just set can't have been destroyed since.
        var justSet = new HashSet<string>(StringComparer.Ordinal);
        for (int i = 0; i < steps.Length; i++)
        {
            if (steps[i].Code == OpCodes.Stfld || steps[i].Code == OpCodes.Stsfld)
                justSet.Add(PropertyOr(FieldOf(method, steps[i])).Name);
            else if (
                (steps[i].Code == OpCodes.Call || steps[i].Code == OpCodes.Callvirt)
                && CalledBy(method, steps[i]).Name is var name
                && name.StartsWith("set_", StringComparison.Ordinal)
            )
                justSet.Add(name[4..]);
            if (!IsNullTest(method, steps, i + 1) || StoredMember(method, steps[i]) is not { } member || justSet.Contains(member.Name))
                continue;
            if (member.IsDefined(typeof(AuthoredAttribute)) || member.IsDefined(typeof(SharesLifeAttribute)))
            {
                tested.Add(member);
                continue;
            }
            var (file, line) = SourcePlace.Of(method, steps[i].Offset);
            faults.Add(
                file,
                line,
                1,
                $"{member.DeclaringType!.Name}.{member.Name} may be destroyed, and a null test doesn't see that: use Exists() or OrNone(), or mark the member [SharesLife]"
            );
        }
    }

    /// <summary>The field or auto-property that an instruction reads, if it holds something that can be destroyed.</summary>
    private static MemberInfo? StoredMember(MethodBase method, Instruction step)
    {
        FieldInfo? member = null;
        if (step.Code == OpCodes.Ldfld || step.Code == OpCodes.Ldsfld)
            member = FieldOf(method, step);
        else if (step.Code == OpCodes.Call || step.Code == OpCodes.Callvirt)
            member = StoredProperty(CalledBy(method, step));
        return
            member is not null
            && member.DeclaringType!.Assembly == typeof(LocalizedText).Assembly
            && member.FieldType.IsAssignableTo(typeof(IMortal))
            && !member.DeclaringType.IsDefined(typeof(CompilerGeneratedAttribute))
            ? PropertyOr(member)
            : null;
    }

    private static FieldInfo FieldOf(MethodBase method, Instruction step) =>
        method.Module.ResolveField(
            step.Operand,
            method.DeclaringType!.GetGenericArguments(),
            method.IsGenericMethod ? method.GetGenericArguments() : null
        )!;

    private static MethodBase CalledBy(MethodBase method, Instruction step) =>
        method.Module.ResolveMethod(
            step.Operand,
            method.DeclaringType!.GetGenericArguments(),
            method.IsGenericMethod ? method.GetGenericArguments() : null
        )!;

    /// <summary>The field that a getter only passes on.</summary>
    private static FieldInfo? StoredProperty(MethodBase called) =>
        called.Name.StartsWith("get_", StringComparison.Ordinal)
        && called.DeclaringType!.Assembly == typeof(LocalizedText).Assembly
        && called.GetMethodBody()?.GetILAsByteArray() is { } il
        && Instruction.Read(il).Take(MostSteps).ToArray() is [.., var read, { Code.FlowControl: FlowControl.Return }]
        && (read.Code == OpCodes.Ldfld || read.Code == OpCodes.Ldsfld)
            ? FieldOf(called, read)
            : null;

    /// <summary>The property whose value the compiler keeps in this field, or else the field.</summary>
    private static MemberInfo PropertyOr(MemberInfo field) =>
        field.Name.EndsWith(">k__BackingField", StringComparison.Ordinal)
            ? field.DeclaringType!.GetProperty(field.Name[1..field.Name.IndexOf('>')], StringFlow.Declared)!
            : field;

    /// <summary>Whether the value on top of the stack is now compared with null, and not asked at once whether it is destroyed.</summary>
    private static bool IsNullTest(MethodBase method, Instruction[] steps, int at)
    {
        if (Is(at, "isinst"))
            at++;
        // "is { } name" keeps the value in a local first.
        if (Is(at, "stloc") && Is(at + 1, "ldloc") && steps[at].Index == steps[at + 1].Index)
            at += 2;
        else if (Is(at, "dup"))
            at++;
        return Is(at, "ldnull") && Is(at + 1, "ceq", "cgt")
            || Is(at, "brfalse", "brtrue") && !AsksIfDestroyed(method, steps.AsSpan(at + 1));

        bool Is(int place, params ReadOnlySpan<string> codes) =>
            place < steps.Length && codes.Contains(steps[place].Code.Name!.Split('.')[0]);
    }

    private static bool AsksIfDestroyed(MethodBase method, ReadOnlySpan<Instruction> next)
    {
        foreach (var step in next)
        {
            if (step.Code == OpCodes.Call || step.Code == OpCodes.Callvirt)
                return CalledBy(method, step) is var called
                    && (called.DeclaringType == typeof(Existence) || called.Name == $"get_{nameof(IMortal.IsDestroyed)}");
            if (step.Code.FlowControl != FlowControl.Next)
                return false;
        }
        return false;
    }
}
