/*
 * Declares selling and replacing an item; both replacing calls may return null, so check before
 * using the new item.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public void TrySell(bool disableConfirm, bool ignoreSellable) { }
    [Pending] public void Event_TrySellConfirmed() { }
    [Pending] public DrawnObject? DestroyAndReplaceWith(MatchObjectDefinition? definitionOfObjectToCreate, bool wasConstructed) => null;
    [Pending] public DrawnObject? SwapWithOriginal() => null;
}
