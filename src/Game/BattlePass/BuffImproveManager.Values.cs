namespace Zuvivi.BattlePass;

public sealed partial class BuffImproveManager
{
    /// <summary>By which part a buff improves things now.</summary>
    [Pending] public float GetBuffValue(BuffImproveID buff) => 0;
}
