namespace Zuvivi.Foundation;

/// <summary>A 2D grid in which out-of-range reads give the default and out-of-range writes are ignored.</summary>
public sealed class QVGrid<T>
{
    public QVGrid()
        : this(0, 0) { }

    public QVGrid(int width, int height)
        : this(new T[height, width]) { }

    public QVGrid(QVIndex dimensions)
        : this(dimensions.x, dimensions.y) { }

    /// <summary>Works on the given array: rows first, then columns.</summary>
    public QVGrid(T[,] data)
    {
        this.data = data;
        dimensions = new QVIndex(data.GetLength(1), data.GetLength(0));
    }

    public T[,] data { get; }

    /// <summary>Columns and rows.</summary>
    public QVIndex dimensions { get; }

    public void Init(Func<QVIndex, T> getData) => QVIndex.Enumerate(QVIndex.zero, dimensions, index => Set(index, getData(index)));

    public bool InBounds(QVIndex index) => index.x >= 0 && index.x < dimensions.x && index.y >= 0 && index.y < dimensions.y;

    public T? Get(QVIndex index) => InBounds(index) ? data[index.y, index.x] : default;

    public void Set(QVIndex index, T val)
    {
        if (InBounds(index))
            data[index.y, index.x] = val;
    }

    public void Enumerate(Action<QVIndex, T?> fn) => QVIndex.Enumerate(QVIndex.zero, dimensions, index => fn(index, Get(index)));
}
