/*
 * Fills save records through reflection and compares two of them, so no list of members has to be
 * kept by hand. Make starts a counter that Value passes by reference through the whole object
 * tree, which keeps neighbouring numbers, texts and dates apart. Members decides which fields and
 * properties count, for filling and for Compare alike, so what it leaves out is neither set nor
 * reported. NewItem adds the template names made on the way to static item tables, and these
 * entries outlive the call.
 */
using System.Collections;
using System.Reflection;

namespace Zuvivi.Tests.Persistence;

/// <summary>Fills save records with values that no default has, and tells which members of two records differ.</summary>
internal static class RecordFiller
{
    /// <summary>
    /// Depth grows by one for each member or element stepped into. A SaveData_DrawnObject is still
    /// made at depth 3 and is null at 4, while lists and dictionaries get entries only at depths 0
    /// to 2. Without a limit, an item that carries an item would recurse without end.
    /// </summary>
    private const int Deepest = 3;

    public static object Make(Type type)
    {
        int number = 1;
        return Value(type, "", null, 0, ref number)!;
    }

    public static object Empty(Type type) => New(type)!;

    /// <summary>The members that the read record doesn't have as the written one, each by the type that declares it.</summary>
    public static SortedSet<string> Differences(object written, object read)
    {
        // A set holds a member once, however many list elements differ in it: two items with
        // another m_hp give a single SaveData_DrawnObject.m_hp.
        var found = new SortedSet<string>(StringComparer.Ordinal);
        Compare(written, read, written.GetType().Name);
        return found;

        void Compare(object? one, object? other, string place)
        {
            if (one is null || other is null || one.GetType() != other.GetType())
            {
                // A side is null or the types differ here, so comparing references is enough: it
                // finds no difference only when both are null.
                if (one != other)
                    found.Add(place);
            }
            else if (one is float or double)
            {
                // The tolerance covers single numbers only. Those inside a struct such as Vector3
                // go through Equals below and must match exactly.
                if (Math.Abs(Convert.ToDouble(one) - Convert.ToDouble(other)) > 0.01)
                    found.Add(place);
            }
            else if (one is string || !one.GetType().IsClass)
            {
                if (!one.Equals(other))
                    found.Add(place);
            }
            else if (one is IDictionary entries && other is IDictionary otherEntries)
            {
                // The loop walks the written side's keys, so an extra key on the read side shows
                // only in the count. A key that is missing there is compared as null.
                Compare(entries.Count, otherEntries.Count, place);
                foreach (object key in entries.Keys)
                    Compare(entries[key], otherEntries.Contains(key) ? otherEntries[key] : null, place);
            }
            else if (one is IEnumerable list)
            {
                object?[] left = [.. list.Cast<object?>()];
                object?[] right = [.. ((IEnumerable)other).Cast<object?>()];
                // Zip stops at the shorter list, so the lengths need their own check. Elements are
                // matched by position, and a changed order counts as a difference.
                Compare(left.Length, right.Length, place);
                foreach (var (a, b) in left.Zip(right))
                    Compare(a, b, place);
            }
            else
            {
                foreach (var (name, _, get, _) in Members(one.GetType()))
                    Compare(get(one), get(other), $"{one.GetType().Name}.{name}");
            }
        }
    }

    private static object? Value(Type type, string name, object? present, int depth, ref int number)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(SaveData_DrawnObject) && depth > Deepest)
            return null;
        // Raised before use: the record passed to Make takes 2, and its first member 3.
        number++;
        // Lists and arrays hand their member's name down to their elements, so the strings in
        // m_lootTemplateNames become registered items too.
        if (type == typeof(string))
            return
                name.Contains("template", StringComparison.OrdinalIgnoreCase)
                || name.Contains("Items", StringComparison.Ordinal)
                || name.Contains("Tapped", StringComparison.Ordinal)
                ? NewItem(number)
                : $"text {number}";
        if (type == typeof(bool))
            return true;
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(Enum.GetValues(type).Length - 1);
        if (type == typeof(DateTime))
            return new DateTime(2027, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddMinutes(number);
        if (type == typeof(Vector2))
            return new Vector2(number, number + 1);
        if (type == typeof(Vector3))
            return new Vector3(number, number + 1, number + 1);
        // Whole numbers stay within 1 to 100, so they fit the smallest integer types and are never
        // zero: 250 becomes 51, or 250.5 for a float.
        if (type.IsPrimitive)
            return Convert.ChangeType(type == typeof(float) || type == typeof(double) ? number + 0.5 : number % 100 + 1, type);
        // Arrays come before the IList branch because they implement IList but can't grow through
        // Add. They get two elements at any depth.
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 2);
            for (int i = 0; i < array.Length; i++)
                array.SetValue(Value(type.GetElementType()!, name, null, depth + 1, ref number), i);
            return array;
        }
        // An object that the constructor already put into the member is filled in place. Only a
        // null member gets a new one, and it stays null if New has no way to create its type.
        if ((present ?? New(type)) is not { } made)
            return null;
        if (made is IDictionary entries && type.GenericTypeArguments is [var key, var value])
        {
            for (int i = 0; i < 2 && depth < Deepest; i++)
            {
                object? entry = Value(value, name, null, depth + 1, ref number);
                // Readers take the key from the record, if that has it.
                var own =
                    value.Assembly == typeof(QVSaveLoad).Assembly ? Members(value).FirstOrDefault(member => member.Type == key) : default;
                // The first member of the key's type wins, fields before properties. Without such
                // a member, own is the default tuple, its Get is null, and a key is made up.
                entries.Add(own.Get?.Invoke(entry!) ?? Value(key, name, null, depth + 1, ref number)!, entry);
            }
        }
        else if (made is IList list && type.GenericTypeArguments is [var element])
        {
            for (int i = 0; i < 2 && depth < Deepest; i++)
                list.Add(Value(element, name, null, depth + 1, ref number));
        }
        else if (type.Assembly == typeof(QVSaveLoad).Assembly)
        {
            // The value is set back even when it was filled in place, because a struct member is
            // read as a boxed copy.
            foreach (var (member, memberType, get, set) in Members(type))
                set(made, Value(memberType, member, get(made), depth + 1, ref number));
            // A record that holds its own kind ends somewhere, and its flag says so.
            foreach (
                var (flag, _, _, set) in Members(type)
                    .Where(static member =>
                        member.Type == typeof(bool) && member.Name.Contains("exists", StringComparison.OrdinalIgnoreCase)
                    )
            )
            {
                // For example, m_exists_carryObject becomes m_carryObject and then carryObject. If
                // the member m_carryObject was left null by the depth limit, the flag goes back to
                // false. This has to follow the loop above, which sets each bool to true.
                string part = flag.Replace("_exists", "", StringComparison.Ordinal)["m_".Length..];
                if (
                    Members(type)
                        .Any(member =>
                            member.Type.IsClass
                            && member.Name.Contains(part, StringComparison.OrdinalIgnoreCase)
                            && member.Get(made) is null
                        )
                )
                    set(made, false);
            }
        }
        return made;
    }

    /// <summary>
    /// Null here leaves the member unset. A type without a parameterless constructor is tried with
    /// a single string, for which a level name is passed.
    /// </summary>
    private static object? New(Type type) =>
        type == typeof(object) || type.IsAssignableTo(typeof(Delegate)) || type.IsAssignableTo(typeof(IMortal)) ? null
        : type.IsValueType || type.GetConstructor([]) is not null ? Activator.CreateInstance(type)
        : type.GetConstructor([typeof(string)])?.Invoke(["Level_Home"]);

    // Compact forms keep an item's code, and readers look its name up.
    private static string NewItem(int number)
    {
        string name = $"item {number}";
        // Each Make counts from 1 again, so the same names return, and adding one twice would
        // throw. The codes start above 1000, clear of the 1 and 2 that Samples gives out.
        if (MatchObjectDefinition.Definitions.ContainsKey(name))
            return name;
        MatchObjectDefinition.Definitions.Add(name, new MatchObjectDefinition { TemplateName = name, Code = 1000 + number });
        MatchObjectDefinition.ObjCodeDict.Add(1000 + number, name);
        return name;
    }

    private static IEnumerable<(string Name, Type Type, Func<object, object?> Get, Action<object, object?> Set)> Members(Type type)
    {
        foreach (
            var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance)
                .Where(static field => !field.IsInitOnly && field.FieldType != typeof(MatchObjectDefinition))
        )
            yield return (field.Name, field.FieldType, field.GetValue, field.SetValue);
        foreach (
            var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
                .Where(static property =>
                    property is { CanRead: true, CanWrite: true }
                    && property.GetIndexParameters().Length == 0
                    && property.PropertyType != typeof(MatchObjectDefinition)
                )
        )
            yield return (property.Name, property.PropertyType, property.GetValue, property.SetValue);
    }
}
