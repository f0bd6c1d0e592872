using System.Reflection;

namespace Zuvivi.Tools.Contents;

/// <summary>A data flow graph of the strings in compiled code: which literals can reach a member marked with <see cref="NamesAttribute"/>.</summary>
internal sealed partial class StringFlow
{
    public const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    /// <summary>The slot of a field's value or a method's result; parameters count from 0.</summary>
    private const int Value = -1;

    private readonly Assembly[] assemblies;
    private readonly Dictionary<(Module Module, int Token, int Slot), StringNode> nodes = [];
    private readonly List<StringNode> marked = [];
    private readonly List<(StringNode[] One, StringNode[] Other)> comparisons = [];

    public StringFlow(params Assembly[] assemblies)
    {
        this.assemblies = assemblies;
        foreach (var type in assemblies.SelectMany(assembly => assembly.GetTypes()))
        {
            ReadFields(type);
            ReadProperties(type);
            ReadInterfaces(type);
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            {
                foreach (var parameter in method.GetParameters())
                    Mark(method, parameter.Position, parameter.GetCustomAttribute<NamesAttribute>());
                if (method is MethodInfo { ReturnParameter: { } result })
                    Mark(method, Value, result.GetCustomAttribute<NamesAttribute>());
                if (method is MethodInfo { IsVirtual: true } own)
                    Override(own.GetBaseDefinition(), own);
                ReadBody(method);
            }
        }
        // What is compared with a name, or searched for one, is a name of the same kind. A switch compares with a local copy.
        foreach (var (one, other) in comparisons)
        {
            var named = one.Concat(
                one.Where(node => !node.IsParameter && !node.IsField && !node.IsResult).SelectMany(node => node.Sources)
            );
            if (named.FirstOrDefault(node => node.Kind is not null) is { Kind: { } kind and not ContentKind.Shown })
                AddUse(kind, other.Where(node => node.Kind is null && !node.IsParameter));
        }
    }

    /// <summary>All string literals, those of constants included.</summary>
    public List<StringNode> Literals { get; } = [];

    /// <summary>The literals that reach a mark of that kind without passing another mark.</summary>
    public IEnumerable<StringNode> LiteralsOf(ContentKind kind) =>
        Reaching(kind, passesJoined: false).Where(static node => node.Text is not null);

    /// <summary>Where numbers become text that players read, other than by methods whose result is marked.</summary>
    public IEnumerable<StringNode> ShownNumbers =>
        Reaching(ContentKind.Shown, passesJoined: true).Where(static node => node.IsNumber).Distinct();

    private IEnumerable<StringNode> Reaching(ContentKind kind, bool passesJoined)
    {
        var seen = new HashSet<(StringNode, bool)>();
        var open = new Stack<(StringNode Node, bool InCallee)>(marked.Where(node => node.Kind == kind).Select(node => (node, false)));
        while (open.TryPop(out var next))
        {
            var (node, inCallee) = next;
            yield return node;
            inCallee = node.IsResult || (inCallee && !node.IsField);
            // A method that returns its argument would otherwise pass on the arguments of all its callers.
            if (inCallee && node.IsParameter || node.IsJoined && !passesJoined)
                continue;
            foreach (var source in node.Sources.Where(source => source.Kind is null && seen.Add((source, inCallee))))
                open.Push((source, inCallee));
        }
    }

    private static bool HoldsStrings(Type type) =>
        type == typeof(string)
        || (type.HasElementType ? HoldsStrings(type.GetElementType()!) : type.IsGenericType && type.GenericTypeArguments.Any(HoldsStrings));

    private void ReadFields(Type type)
    {
        foreach (var field in type.GetFields(Declared).Where(field => HoldsStrings(field.FieldType)))
        {
            var mark = field.GetCustomAttribute<NamesAttribute>();
            Mark(field, Value, mark);
            if (field.IsLiteral && field.GetRawConstantValue() is string text && mark is not null)
                NodeOf(field, Value).Sources.Add(Literal(text, field, 0));
        }
    }

    private void ReadProperties(Type type)
    {
        foreach (var property in type.GetProperties(Declared))
        {
            var mark = property.GetCustomAttribute<NamesAttribute>();
            if (property.GetMethod is { } getter)
                Mark(getter, Value, mark);
            if (property.SetMethod is { } setter)
                Mark(setter, setter.GetParameters().Length - 1, mark);
        }
    }

    private void ReadInterfaces(Type type)
    {
        if (type.IsInterface)
            return;
        foreach (var map in type.GetInterfaces().Where(IsOurs).Select(type.GetInterfaceMap))
        {
            foreach (var (declared, own) in map.InterfaceMethods.Zip(map.TargetMethods))
                Override(declared, own);
        }
    }

    /// <summary>A call of the declared method may end in its implementation.</summary>
    private void Override(MethodInfo declared, MethodInfo? own)
    {
        if (own is null || declared == own || !IsOurs(declared))
            return;
        foreach (var parameter in declared.GetParameters().Where(parameter => HoldsStrings(parameter.ParameterType)))
            NodeOf(own, parameter.Position).Sources.Add(NodeOf(declared, parameter.Position));
        if (HoldsStrings(declared.ReturnType))
            NodeOf(declared, Value).Sources.Add(NodeOf(own, Value));
    }

    private bool IsOurs(MemberInfo member) => assemblies.Contains(member.Module.Assembly);

    private void Mark(MemberInfo member, int slot, NamesAttribute? mark)
    {
        if (mark is null)
            return;
        var node = NodeOf(member, slot);
        node.Kind = mark.Kind;
        marked.Add(node);
    }

    private void AddUse(ContentKind kind, IEnumerable<StringNode> sources)
    {
        var use = new StringNode { Kind = kind };
        use.Sources.UnionWith(sources);
        marked.Add(use);
    }

    private StringNode Literal(string text, MemberInfo owner, int offset)
    {
        Literals.Add(
            new StringNode
            {
                Text = text,
                Owner = owner,
                Offset = offset,
            }
        );
        return Literals[^1];
    }

    private StringNode NodeOf(MemberInfo member, int slot)
    {
        var key = (member.Module, member.MetadataToken, slot);
        if (!nodes.TryGetValue(key, out var node))
            nodes[key] = node = new StringNode
            {
                IsParameter = slot != Value,
                IsField = member is FieldInfo,
                IsResult = slot == Value && member is MethodBase,
            };
        return node;
    }
}
