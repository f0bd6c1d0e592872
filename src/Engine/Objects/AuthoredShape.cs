using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Zuvivi.Engine;

/// <summary>A field or property that templates set and copies take over.</summary>
public sealed class AuthoredMember
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    internal AuthoredMember(MemberInfo member)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.Name;
        Type = field?.FieldType ?? property!.PropertyType;
        Names = member.GetCustomAttribute<AuthoredAttribute>()!.Names;
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>The kind of resource that its string names, if any.</summary>
    public Type? Names { get; }

    public object? Get(object owner) => field is not null ? field.GetValue(owner) : property!.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (field is not null)
            field.SetValue(owner, value);
        else
            property!.SetValue(owner, value);
    }

    internal void EmitGet(ILGenerator code)
    {
        if (field is not null)
            code.Emit(OpCodes.Ldfld, field);
        else
            code.Emit(OpCodes.Callvirt, property!.GetMethod!);
    }

    internal void EmitSet(ILGenerator code)
    {
        if (field is not null)
            code.Emit(OpCodes.Stfld, field);
        else
            code.Emit(OpCodes.Callvirt, property!.SetMethod!);
    }
}

/// <summary>The authored members and methods of a type, by case-insensitive name.</summary>
public sealed class AuthoredShape
{
    private static readonly ConcurrentDictionary<Type, AuthoredShape> known = new();

    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly Dictionary<string, AuthoredMember> byName = new(StringComparer.OrdinalIgnoreCase);
    private readonly Type type;

    private AuthoredShape(Type type)
    {
        this.type = type;
        foreach (var member in OwnMembers(type))
            byName.TryAdd(member.Name, new AuthoredMember(member));
        if (type.BaseType is { } parent && parent != typeof(object))
            foreach (var (name, member) in Of(parent).byName)
                byName.TryAdd(name, member);
        // Base classes first, so that a derived property set later can rely on what its base has.
        Members = [.. byName.Values.Reverse()];
        Copying = new CopyPlan(type, Members);
    }

    public IReadOnlyList<AuthoredMember> Members { get; }

    internal CopyPlan Copying { get; }

    public static AuthoredShape Of(Type type) => known.GetOrAdd(type, static type => new AuthoredShape(type));

    public AuthoredMember? Find(string name) => byName.GetValueOrDefault(name);

    public bool HasOperation(string name) => FindOperation(name) is not null;

    /// <summary>The authored method of that name as a delegate; null when there is none.</summary>
    public Action? Bind(object owner, string operation) =>
        FindOperation(operation) is { } method && method.GetParameters().Length == 0 ? method.CreateDelegate<Action>(owner) : null;

    /// <summary>Calls the authored method of that name, if one takes these arguments.</summary>
    public bool TryCall(object owner, string operation, object?[] arguments)
    {
        if (FindOperation(operation) is not { } method || method.GetParameters().Length != arguments.Length)
            return false;
        method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        return true;
    }

    internal Component Make() => (Component)Activator.CreateInstance(type)!;

    private static IEnumerable<MemberInfo> OwnMembers(Type type)
    {
        var metadata = AssemblyMetadata.Of(type.Assembly)!;
        var definition = metadata.GetTypeDefinition((TypeDefinitionHandle)MetadataTokens.EntityHandle(type.MetadataToken));
        var properties = definition
            .GetProperties()
            .Select(metadata.GetPropertyDefinition)
            .Where(property => metadata.Has(property.GetCustomAttributes(), nameof(AuthoredAttribute)))
            .Select(property => (MemberInfo)type.GetProperty(metadata.GetString(property.Name), Own)!);
        var fields = definition
            .GetFields()
            .Select(metadata.GetFieldDefinition)
            .Where(field => metadata.Has(field.GetCustomAttributes(), nameof(AuthoredAttribute)))
            .Select(field => type.GetField(metadata.GetString(field.Name), Own)!);
        return properties.Concat(fields);
    }

    private static bool IsAuthored(MemberInfo member) => member.IsDefined(typeof(AuthoredAttribute), inherit: false);

    // By name: listing all methods of all components would keep megabytes of reflection data.
    private MethodInfo? FindOperation(string name)
    {
        for (var at = type; at is not null && !name.EndsWith('*'); at = at.BaseType)
            if (Array.Find(at.GetMember(name, MemberTypes.Method, Own | BindingFlags.IgnoreCase), IsAuthored) is MethodInfo method)
                return method;
        return null;
    }
}
