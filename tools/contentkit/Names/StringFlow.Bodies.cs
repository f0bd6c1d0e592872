using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Zuvivi.Tools.Contents;

internal sealed partial class StringFlow
{
    /// <summary>Methods of .NET whose result holds the strings of their first argument or of their collection.</summary>
    private static readonly HashSet<string> passing =
    [
        "get_Item",
        "get_Current",
        "GetEnumerator",
        "GetValueOrDefault",
        "AsSpan",
        "ToArray",
        "ToList",
        "First",
        "Last",
        "FirstOrDefault",
        "Where",
        "op_Implicit",
    ];

    /// <summary>Simulates the evaluation stack in one pass. Each entry holds the nodes that its value may come from.</summary>
    private void ReadBody(MethodBase method)
    {
        if (method.GetMethodBody() is not { } body)
            return;
        var module = method.Module;
        var (ofType, ofMethod) = (
            method.DeclaringType!.GetGenericArguments(),
            method.IsGenericMethod ? method.GetGenericArguments() : null
        );
        var parameters = method.GetParameters();
        StringNode[][] locals =
        [
            .. body.LocalVariables.Select(local =>
                local.LocalType == typeof(DefaultInterpolatedStringHandler) ? [new StringNode { IsJoined = true }]
                : HoldsStrings(local.LocalType) ? [new StringNode()]
                : Array.Empty<StringNode>()
            ),
        ];
        var stack = new List<StringNode[]>();
        var atTarget = new Dictionary<int, List<StringNode[]>>();
        foreach (var step in Instruction.Read(body.GetILAsByteArray()!))
        {
            if (atTarget.Remove(step.Offset, out var jumped))
                stack = Join(stack, jumped);
            Run(step);
            foreach (int target in step.Targets)
                atTarget[target] = Join(stack, atTarget.GetValueOrDefault(target, []));
            if (step.Code.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
                stack = [];
        }

        void Run(Instruction step)
        {
            switch (step.Code.Name!.Split('.')[0])
            {
                case "ldstr":
                    stack.Add([Literal(module.ResolveString(step.Operand), method, step.Offset)]);
                    break;
                case "ldarg" or "ldarga":
                    stack.Add(Argument(step.Index));
                    break;
                case "starg":
                    Store(Pop(), Argument(step.Index));
                    break;
                case "ldloc" or "ldloca":
                    stack.Add(locals[step.Index]);
                    break;
                case "stloc":
                    var stored = Pop();
                    Store(stored, locals[step.Index]);
                    // A collection expression fills its list through a span.
                    if (body.LocalVariables[step.Index].LocalType == typeof(Span<string>))
                        Store(locals[step.Index], stored);
                    break;
                case "ldfld" or "ldflda":
                    Pop();
                    stack.Add(Field(step));
                    break;
                case "ldsfld" or "ldsflda":
                    stack.Add(Field(step));
                    break;
                case "stfld":
                    Store(PopMany(2)[1], Field(step));
                    break;
                case "stsfld":
                    Store(Pop(), Field(step));
                    break;
                case "newarr":
                    Pop();
                    stack.Add([new StringNode()]);
                    break;
                case "stelem":
                    var element = PopMany(3);
                    Store(element[2], element[0]);
                    break;
                case "stind":
                    Store(Pop(), Pop());
                    break;
                case "ldelem" or "ldelema":
                    stack.Add(PopMany(2)[0]);
                    break;
                case "dup":
                    var top = Pop();
                    stack.AddRange(top, top);
                    break;
                case "ldind" or "castclass" or "isinst":
                    break;
                case "box" when IsNumber(module.ResolveType(step.Operand, ofType, ofMethod)):
                    Pop();
                    stack.Add([
                        new StringNode
                        {
                            IsNumber = true,
                            Owner = method,
                            Offset = step.Offset,
                        },
                    ]);
                    break;
                case "ret":
                    if (method is MethodInfo own && HoldsStrings(own.ReturnType))
                        Store(Pop(), [NodeOf(method, Value)]);
                    break;
                case "call" or "callvirt" or "newobj":
                    var callee = module.ResolveMethod(step.Operand, ofType, ofMethod)!;
                    bool isNew = step.Code == OpCodes.Newobj;
                    var arguments = PopMany(callee.GetParameters().Length + (callee.IsStatic || isNew ? 0 : 1));
                    var result = Call(callee, arguments);
                    if (WritesNumber(callee))
                        result =
                        [
                            new StringNode
                            {
                                IsNumber = true,
                                Owner = method,
                                Offset = step.Offset,
                            },
                        ];
                    if (callee.DeclaringType == typeof(DefaultInterpolatedStringHandler) && callee.Name == "AppendFormatted")
                        Store([.. arguments[1], .. result], arguments[0]);
                    if (isNew || (callee is MethodInfo called && called.ReturnType != typeof(void)))
                        stack.Add(result);
                    break;
                default:
                    PopMany(Count(step.Code.StackBehaviourPop));
                    stack.AddRange(Enumerable.Repeat<StringNode[]>([], Count(step.Code.StackBehaviourPush)));
                    break;
            }
        }

        StringNode[] Argument(int index) =>
            index - (method.IsStatic ? 0 : 1) is >= 0 and var slot && HoldsStrings(parameters[slot].ParameterType)
                ? [NodeOf(method, slot)]
                : [];

        StringNode[] Field(Instruction step) =>
            module.ResolveField(step.Operand, ofType, ofMethod) is { } field && IsOurs(field) && HoldsStrings(field.FieldType)
                ? [NodeOf(field, Value)]
                : [];

        // A catch block begins with an exception that no instruction pushed.
        StringNode[] Pop()
        {
            if (stack.Count == 0)
                return [];
            var top = stack[^1];
            stack.RemoveAt(stack.Count - 1);
            return top;
        }

        StringNode[][] PopMany(int count)
        {
            var values = new StringNode[count][];
            for (int i = count - 1; i >= 0; i--)
                values[i] = Pop();
            return values;
        }
    }

    /// <summary>Connects the arguments of a call, the receiver first, and gives the nodes of its result.</summary>
    private StringNode[] Call(MethodBase callee, StringNode[][] arguments)
    {
        var type = callee.DeclaringType!;
        // Collection expressions are wrapped in types that the compiler makes.
        if (!IsOurs(callee) || type.Name.StartsWith("<>z__", StringComparison.Ordinal))
            return CallOfLibrary(callee, arguments);
        if (callee.Name.StartsWith("InlineArray", StringComparison.Ordinal))
            return arguments[0];
        var parameters = callee.GetParameters();
        foreach (var (parameter, argument) in parameters.Zip(arguments[^parameters.Length..]))
        {
            if (argument.Length == 0)
                continue;
            if (parameter.GetCustomAttribute<NamesAttribute>()?.Kind != ContentKind.OfTypeArgument)
                Store(argument, [NodeOf(callee, parameter.Position)]);
            else if (KindOf(callee.GetGenericArguments()[0]) is { } kind)
                AddUse(kind, argument);
        }
        // The methods of generic types are shared by all their uses, whose strings must not mix.
        return callee is MethodInfo method && !type.IsGenericType && HoldsStrings(method.ReturnType) ? [NodeOf(callee, Value)] : [];
    }

    private StringNode[] CallOfLibrary(MethodBase callee, StringNode[][] arguments)
    {
        var type = callee.DeclaringType!;
        if (type == typeof(string) && callee.Name is ("op_Equality" or "op_Inequality") && arguments is [var one, var other])
            comparisons.AddRange((one, other), (other, one));
        else if (type == typeof(string) || type == typeof(DefaultInterpolatedStringHandler))
            return Joined([.. arguments.SelectMany(argument => argument)], callee.Name == "Replace" ? arguments[1] : []);
        else if (callee.Name == "Contains" && arguments is [var collection, var sought, ..])
            comparisons.Add((sought, collection));
        else if (callee.IsConstructor && HoldsStrings(type))
            return [new StringNode(), .. arguments.SelectMany(argument => argument)];
        else if (callee.Name is "Add" or "set_Item" && HoldsStrings(type))
            Store(arguments[^1], arguments[0]);
        else if (passing.Contains(callee.Name) && callee is MethodInfo method && HoldsStrings(method.ReturnType))
            return arguments[0];
        return [];
    }

    /// <param name="replaced">What isn't in the result.</param>
    private static StringNode[] Joined(StringNode[] parts, StringNode[] replaced)
    {
        Array.ForEach(parts, static part => part.IsFragment = true);
        if (parts.Length == 0)
            return [];
        var whole = new StringNode { IsJoined = true };
        whole.Sources.UnionWith(parts.Except(replaced));
        return [whole];
    }

    private static bool WritesNumber(MethodBase callee) =>
        callee.Name == "ToString" && IsNumber(callee.DeclaringType!)
        || callee.DeclaringType == typeof(DefaultInterpolatedStringHandler)
            && callee.IsGenericMethod
            && IsNumber(callee.GetGenericArguments()[0]);

    private static bool IsNumber(Type type) => type == typeof(int) || type == typeof(long);

    private static ContentKind? KindOf(Type asset) =>
        asset == typeof(SceneObject) ? ContentKind.Template
        : asset == typeof(Sprite) || asset == typeof(Texture) ? ContentKind.Picture
        : asset == typeof(Sound) ? ContentKind.Sound
        : null;

    private static void Store(StringNode[] value, StringNode[] targets)
    {
        foreach (var target in targets)
            target.Sources.UnionWith(value);
    }

    /// <summary>The stack where two paths meet. An empty one may stand for a path that doesn't lead here.</summary>
    private static List<StringNode[]> Join(List<StringNode[]> one, List<StringNode[]> other) =>
        one.Count == other.Count ? [.. one.Zip(other, (a, b) => a.Union(b).ToArray())] : [.. one.Count > other.Count ? one : other];

    /// <summary>How many values an instruction pops or pushes: "Popi_popi" names each one.</summary>
    private static int Count(StackBehaviour behaviour) =>
        behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 ? 0 : behaviour.ToString().AsSpan().Count('_') + 1;
}
