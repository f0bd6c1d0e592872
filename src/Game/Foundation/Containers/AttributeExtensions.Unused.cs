namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public static partial class AttributeExtensions
{
    public static TValue? GetAttributeValue<TAttribute, TValue>(this Type type, Func<TAttribute, TValue> valueSelector) where TAttribute : Attribute =>
        type.GetCustomAttributes(typeof(TAttribute), inherit: true).FirstOrDefault() is TAttribute found ? valueSelector(found) : default;
}
