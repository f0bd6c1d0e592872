/*
 * Draws items at random in proportion to their weights. Adding and removing keep a running total
 * beside the list, so a draw needn't sum the weights first. A draw hands both to WeightedDraw,
 * which walks the pairs in the order they were added. To draw without repeats, pass the pair from
 * RandomPair to Remove.
 */
namespace Zuvivi.Foundation;

public sealed class ChanceBagPair<T>(T item, float weight)
{
    public T Item = item;
    public float Weight = weight;
}

/// <summary>A bag of weighted items to draw from; what was drawn can be taken out.</summary>
public sealed class ChanceBag<T>
{
    private readonly List<ChanceBagPair<T>> items = [];
    private float totalWeight;

    /// <summary>Fills the bag with items and their weights.</summary>
    public ChanceBag(params (T Item, float Weight)[] pairs)
    {
        foreach (var (item, weight) in pairs)
            Add(item, weight);
    }

    public ChanceBag(params ChanceBagPair<T>[] pairs)
    {
        foreach (var pair in pairs)
            Add(pair.Item, pair.Weight);
    }

    public ChanceBag() { }

    public ChanceBag(T item1, float weight1) => Add(item1, weight1);

    public ChanceBag(T item1, float weight1, T item2, float weight2)
        : this(item1, weight1) => Add(item2, weight2);

    public ChanceBag(T item1, float weight1, T item2, float weight2, T item3, float weight3)
        : this(item1, weight1, item2, weight2) => Add(item3, weight3);

    public ChanceBag(T item1, float weight1, T item2, float weight2, T item3, float weight3, T item4, float weight4)
        : this(item1, weight1, item2, weight2, item3, weight3) => Add(item4, weight4);

    public ChanceBag(T item1, float weight1, T item2, float weight2, T item3, float weight3, T item4, float weight4, T item5, float weight5)
        : this(item1, weight1, item2, weight2, item3, weight3, item4, weight4) => Add(item5, weight5);

    public int Count => items.Count;

    public bool HasElements => items.Count > 0;

    public void Add(T item, float weight)
    {
        items.Add(new ChanceBagPair<T>(item, weight));
        totalWeight += weight;
    }

    public void Remove(ChanceBagPair<T> pair)
    {
        // Pairs compare by reference, so only the very object that RandomPair returned is found,
        // not an equal copy. An unknown pair leaves the total alone.
        if (items.Remove(pair))
            totalWeight -= pair.Weight;
    }

    /// <summary>Draws a pair and leaves it in the bag; null when nothing was hit.</summary>
    public ChanceBagPair<T>? RandomPair()
    {
        // With weights 1 and 3 the total is 4: a drawn 2.5 passes the first sum, 1, and hits the
        // second, 4. An empty bag gives -1.
        int index = WeightedDraw.Pick(items, totalWeight, static pair => pair.Weight);
        return index < 0 ? null : items[index];
    }

    /// <summary>
    /// For a value type a miss looks like a drawn default, such as 0.
    /// </summary>
    public T? Random() => RandomPair() is { } pair ? pair.Item : default;
}
