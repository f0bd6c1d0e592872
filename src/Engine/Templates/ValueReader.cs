using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;

namespace Zuvivi.Engine;

/// <summary>Parses a template's attributes into the types of the members that they set.</summary>
internal static class ValueReader
{
    /// <summary>Turns a text into a value, or throws a FormatException that tells what is wrong.</summary>
    private delegate object? Reader(string text);

    private static readonly ConcurrentDictionary<Type, Reader?> readers = new();

    /// <param name="top">The template's outermost object; links begin there.</param>
    /// <exception cref="FormatException">The text doesn't fit; the message says why.</exception>
    public static object? Read(Type type, string text, SceneObject top)
    {
        if (type == typeof(BoundCall))
            return text.Length == 0 ? null : ReadCall(text, top);
        if (type == typeof(SceneObject) || type.IsSubclassOf(typeof(Component)) || (type.IsInterface && !type.IsGenericType))
            return text.Length == 0 ? null : ReadLink(type, text, top);
        if (ElementOf(type) is { } element)
            return ReadList(type, element, text, top);
        if (readers.GetOrAdd(type, FindReader) is not { } reader)
            throw new FormatException($"a {type.Name} can't be written in a template");
        return reader(text);
    }

    private static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    // Elements are separated by ";", or by a comma where no element can contain one.
    private static object ReadList(Type type, Type element, string text, SceneObject top)
    {
        bool hasCommas =
            element == typeof(string) || element == typeof(Color) || element.Name.StartsWith("Vector", StringComparison.Ordinal);
        char separator = hasCommas || text.Contains(';') ? ';' : ',';
        var parts = text.Split(separator, StringSplitOptions.TrimEntries);
        if (text.Length == 0)
            parts = [];
        else if (parts[^1].Length == 0)
            parts = parts[..^1];
        var array = Array.CreateInstance(element, parts.Length);
        for (int i = 0; i < parts.Length; i++)
            array.SetValue(Read(element, parts[i], top), i);
        if (type.IsArray)
            return array;
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var part in array)
            list.Add(part);
        return list;
    }

    private static object ReadLink(Type type, string text, SceneObject top)
    {
        SceneObject? found;
        if (text[0] == '#')
            found = Find(text[1..], top) ?? throw new FormatException($"there is no object \"{text[1..]}\" in this template");
        else
            found = Resources.Load<SceneObject>(text)
                ?? throw new FormatException($"there is no template \"{text}\" (a link inside begins with #)");
        if (type == typeof(SceneObject))
            return found;
        foreach (var component in found.Components)
            if (type.IsInstanceOfType(component))
                return component;
        throw new FormatException($"{found.Name} has no {type.Name}");
    }

    private static BoundCall ReadCall(string text, SceneObject top)
    {
        if (text[0] != '#' || text.LastIndexOf('.') is not (> 1 and var dot))
            throw new FormatException("a call is written #Object.Component.Operation");
        var operation = text[(dot + 1)..];
        var owner = text[1..dot];
        int innerDot = owner.LastIndexOf('.');
        // The object can be left out when it is the outermost one.
        var place =
            innerDot < 0
                ? top
                : Find(owner[..innerDot], top) ?? throw new FormatException($"there is no object \"{owner[..innerDot]}\" in this template");
        var name = owner[(innerDot + 1)..];
        var component = place.Components.FirstOrDefault(component => component.GetType().Name == name)
            ?? throw new FormatException($"{place.Name} has no {name}");
        if (!AuthoredShape.Of(component.GetType()).HasOperation(operation))
            throw new FormatException($"{name} has no operation \"{operation}\" that templates may call");
        return new BoundCall(component, operation);
    }

    // Each step looks among the children first, then anywhere below.
    private static SceneObject? Find(string path, SceneObject top)
    {
        if (path.Length == 0 || path == top.Name)
            return top;
        SceneObject? at = top;
        foreach (var step in path.Split('/'))
            at = at?.Find(step);
        return at;
    }

    private static Reader? FindReader(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return FindReader(inner) is { } some ? text => text.Length == 0 ? null : some(text) : null;
        if (type == typeof(string))
            return text => text;
        if (type == typeof(bool))
            return text => bool.TryParse(text, out bool value) ? value : throw new FormatException($"\"{text}\" is neither true nor false");
        if (type.IsEnum)
            return text =>
                Enum.TryParse(type, text, ignoreCase: true, out object? value)
                    ? value
                    : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(Vector2))
            return text => Numbers(text, 2, 2) is var n ? new Vector2(n[0], n[1]) : null;
        if (type == typeof(Vector3))
            return text => Numbers(text, 2, 3) is var n ? new Vector3(n[0], n[1], n[2]) : null;
        if (type == typeof(Vector4))
            return text => Numbers(text, 4, 4) is var n ? new Vector4(n[0], n[1], n[2], n[3]) : null;
        if (type == typeof(Rect))
            return text => Numbers(text, 4, 4) is var n ? new Rect(n[0], n[1], n[2], n[3]) : null;
        if (type == typeof(Color))
            return ReadColor;
        if (type == typeof(AnchorEdges))
            return text => AnchorEdges.Read(text);
        if (type == typeof(Sprite))
            return Named<Sprite>("picture");
        if (type == typeof(Texture))
            return Named<Texture>("picture");
        if (type == typeof(Material))
            return Named<Material>("material");
        if (type == typeof(Sound))
            return Named<Sound>("sound");
        if (type == typeof(TextFile))
            return Named<TextFile>("text file");
        foreach (var kind in type.GetInterfaces())
            if (kind.IsGenericType && kind.GetGenericTypeDefinition() == typeof(IParsable<>) && kind.GetGenericArguments()[0] == type)
                return (Reader)
                    typeof(ValueReader)
                        .GetMethod(nameof(Parse), System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Static)!
                        .MakeGenericMethod(type)
                        .CreateDelegate(typeof(Reader));
        return null;
    }

    // Numbers, and game types that can parse themselves, such as ranges.
    private static object? Parse<T>(string text)
        where T : IParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no {typeof(T).Name}");

    private static Reader Named<T>(string what)
        where T : class =>
        text => text.Length == 0 ? null : Resources.Load<T>(text) ?? throw new FormatException($"there is no {what} \"{text}\"");

    // Hexadecimal, or three or four factors.
    private static object ReadColor(string text)
    {
        if (text.Contains(','))
            return Numbers(text, 3, 4) is var n ? new Color(n[0], n[1], n[2], text.Count(c => c == ',') == 3 ? n[3] : 1) : null!;
        return Color.TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour (RRGGBB or RRGGBBAA)");
    }

    private static float[] Numbers(string text, int least, int most)
    {
        var parts = text.Split(',');
        var numbers = new float[most];
        if (parts.Length < least || parts.Length > most)
            throw new FormatException($"\"{text}\" should hold {(least == most ? "" : $"{least} to ")}{most} numbers");
        for (int i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], CultureInfo.InvariantCulture, out numbers[i]))
                throw new FormatException($"\"{parts[i].Trim()}\" is no number");
        return numbers;
    }
}
