namespace Zuvivi.Player;

/// <summary>What a buff improves.</summary>
public enum BuffImproveID
{
    None = 0,
    Zuvivi_Build_Speed = 1,
    Zuvivi_Move_Speed = 2,
    Zuvivi_Collection_Speed = 3,
    Zuvivi_Reduce_Sleep_Time = 4,
    Zuvivi_Energe_Recovery = 5,
    Zuvivi_Storage_Capacity = 6,
}
