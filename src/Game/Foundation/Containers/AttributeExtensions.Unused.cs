/*
 * Reads a value from a type's first attribute of a kind, inherited ones included; without one it
 * gives the default.
 */
namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static partial class AttributeExtensions
{
    public static TValue? GetAttributeValue<TAttribute, TValue>(this Type type, Func<TAttribute, TValue> valueSelector)
        where TAttribute : Attribute =>
        type.GetCustomAttributes(typeof(TAttribute), inherit: true).FirstOrDefault() is TAttribute found ? valueSelector(found) : default;
}
