namespace Zuvivi.Collections;

/// <summary>The badge of the creature book.</summary>
[Pending]
public static partial class ZuviviBookPip
{
    public static void TryUpdateZuviviBookPIP(DrawnObject item)
    {
    }
}
