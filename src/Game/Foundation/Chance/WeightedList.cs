namespace Zuvivi.Foundation;

/// <summary>An element of a <see cref="WeightedList{T}"/> and how often it was drawn.</summary>
public sealed class ElementWeightPair<T>(T element, float weight, int selectTimes = 0)
{
    public float Weight { get; set; } = weight;

    public int SelectedTimes { get; set; } = Math.Max(selectTimes, 0);

    public T Element { get; set; } = element;

    public bool IsUnSelect => SelectedTimes < 1;
}

/// <summary>A list for weighted random draws, which counts how often each element was drawn.</summary>
public sealed class WeightedList<T>
{
    private readonly List<ElementWeightPair<T>> elements = [];
    private float sumOfWeights;

    public int Count => elements.Count;

    public int UnSelectCount => elements.Count(pair => pair.IsUnSelect);

    public List<int> SelectTimeList => [.. elements.Select(pair => pair.SelectedTimes)];

    public ElementWeightPair<T>? this[int index]
    {
        get
        {
            if (index < elements.Count)
                return elements[index];
            MyDebug.LogErrorSp("Trying to access element in WeightedList that is out of bounds.");
            return null;
        }
    }

    public void Add(T element, float weight, int selectTimes = 0)
    {
        elements.Add(new ElementWeightPair<T>(element, weight, selectTimes));
        sumOfWeights += weight;
    }

    public void AddRange(WeightedList<T> list)
    {
        foreach (var pair in list.elements)
            Add(pair.Element, pair.Weight, pair.SelectedTimes);
    }

    public List<T> GetTotalItem() => [.. elements.Select(pair => pair.Element)];

    /// <summary>Draws among all elements.</summary>
    public T? GetRandomElementWeighted() => Draw(elements, sumOfWeights);

    /// <summary>Draws among the elements that were never drawn; the default once none with a weight is left.</summary>
    public T? GetRandomUnSelectElementWeighted()
    {
        var left = elements.FindAll(pair => pair.IsUnSelect);
        float sum = 0;
        foreach (var pair in left)
            sum += pair.Weight;
        return sum > 0 ? Draw(left, sum) : default;
    }

    private static T? Draw(List<ElementWeightPair<T>> from, float sum)
    {
        if (from.Count == 0)
            return default;
        int index = WeightedDraw.Pick(from, sum, static pair => pair.Weight);
        // Without a hit the last one counts as chosen, though not as drawn.
        if (index < 0)
            return from[^1].Element;
        from[index].SelectedTimes++;
        return from[index].Element;
    }
}

/// <summary>The one rule of weighted draws: a number up to the total, then the first entry whose running sum reaches it.</summary>
internal static class WeightedDraw
{
    public static int Pick<T>(List<T> from, float total, Func<T, float> weightOf)
    {
        float drawn = Dice.Number(0, total);
        float running = 0;
        for (int i = 0; i < from.Count; i++)
        {
            running += weightOf(from[i]);
            if (drawn <= running)
                return i;
        }
        return -1;
    }

    /// <summary>The same with integer weights; null when they sum to 0.</summary>
    public static T? From<T>(List<T> entries, Func<T, int> weightOf)
        where T : class
    {
        int total = entries.Sum(weightOf);
        if (total <= 0)
            return null;
        int left = Dice.Whole(0, total - 1);
        return entries.Find(entry => (left -= weightOf(entry)) < 0);
    }
}
