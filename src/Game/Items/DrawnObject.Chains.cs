/*
 * Chain reactions of an item; neither call changes anything, and the second reports false.
 */
namespace Zuvivi.Items;

public partial class DrawnObject
{
    [Pending] public void TryChainReactionMatch() { }
    [Pending] public bool TryFindAndTriggerAnyMerges() => false;
}
