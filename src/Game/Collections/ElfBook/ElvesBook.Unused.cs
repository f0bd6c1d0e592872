namespace Zuvivi.Collections;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ElvesBook
{
    public List<ElvesBookItem> GetAllItems() => [.. itemsByGuid.Values];
}
