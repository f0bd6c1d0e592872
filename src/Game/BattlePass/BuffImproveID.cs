/*
 * Serves as the key by which the value or table row of one kind of improvement is asked for.
 */
namespace Zuvivi.BattlePass;

/// <summary>What a buff makes better.</summary>
public enum BuffImproveID
{
    None,
    Zuvivi_Build_Speed,
    Zuvivi_Move_Speed,
    Zuvivi_Collection_Speed,
    Zuvivi_Reduce_Sleep_Time,
    Zuvivi_Energe_Recovery,
    Zuvivi_Storage_Capacity,
}
