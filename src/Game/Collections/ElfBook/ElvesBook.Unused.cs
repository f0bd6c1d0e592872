namespace Zuvivi.Collections;

// The game itself doesn't call these.
public sealed partial class ElvesBook
{
    public List<ElvesBookItem> GetAllItems() => [.. itemsByGuid.Values];
}
