/*
 * Carries the puzzle manager's declaration of ClearAll that is marked Pending.
 */
namespace Zuvivi.BattlePass;

public sealed partial class SeasonPuzzleMgr
{
    [Pending] public void ClearAll() { }
}
