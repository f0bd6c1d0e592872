namespace Zuvivi.Worlds;

public sealed partial class Globals
{
    /// <summary>The value of that name, exactly as written, or of that number. A text that names none is reported and gives 0.</summary>
    public static T GetEnumValue<T>(string enumValue)
        where T : struct, Enum => UExt.EnumOf<T>(enumValue);

    /// <summary>Any element, each as likely; the default when there is none.</summary>
    public static T? RandomElement<T>(IReadOnlyList<T>? list) => list is { Count: > 0 } ? list[RandomInt(0, list.Count - 1)] : default;

    /// <summary>An element, each as likely as its weight says; the default when there is none.</summary>
    public static T? RandomElementWeighted<T>(Dictionary<T, float>? weightedList)
        where T : notnull
    {
        if (weightedList is not { Count: > 0 })
            return default;
        float sum = 0;
        foreach (float weight in weightedList.Values)
            sum += weight;
        float draw = Random(sum);
        float total = 0;
        var last = default(T);
        foreach (var (element, weight) in weightedList)
        {
            total += weight;
            if (draw <= total)
                return element;
            last = element;
        }
        GuiManager.ErrorMessage(
            "Didn't randomly pick any items in Dictionary in Globals::RandomElementWeighted(). This should be impossible."
        );
        return last;
    }

    /// <summary>The same elements in a random order, in a list of their own.</summary>
    public static List<T> RandomizedListCopy<T>(IEnumerable<T> list)
    {
        var left = new List<T>(list);
        var shuffled = new List<T>(left.Count);
        while (left.Count > 0)
            shuffled.Add(RemoveRandomElement(left)!);
        return shuffled;
    }

    /// <summary>Takes any element out of the list; the default when there is none.</summary>
    public static T? RemoveRandomElement<T>(List<T>? list)
    {
        if (list is not { Count: > 0 })
            return default;
        int index = RandomInt(0, list.Count - 1);
        var element = list[index];
        list.RemoveAt(index);
        return element;
    }
}
