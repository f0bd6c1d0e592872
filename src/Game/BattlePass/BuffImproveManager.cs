/*
 * Offers a singleton for the pass's buffs, whose scene update does nothing.
 */
namespace Zuvivi.BattlePass;

/// <summary>Buffs of the pass.</summary>
[Pending]
public sealed partial class BuffImproveManager : SingletonClass<BuffImproveManager>
{
    public void UpdateSceneBuffTimeOut()
    {
    }
}
