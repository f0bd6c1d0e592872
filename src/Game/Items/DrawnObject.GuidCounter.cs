namespace Zuvivi.Items;

public partial class DrawnObject
{
    /// <summary>The guid that the next new item gets. The player's record keeps it.</summary>
    public static ulong s_guidCounter { get => My.s_guidCounter; set => My.s_guidCounter = value; }
}
