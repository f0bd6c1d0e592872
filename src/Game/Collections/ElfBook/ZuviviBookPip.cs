namespace Zuvivi.Collections;

/// <summary>The badge of the creature book.</summary>
[Pending]
public static partial class ZuviviBookPip
{
    [Pending] public static void ForceUpdatePIPCount() { }

    public static void TryUpdateZuviviBookPIP(DrawnObject item)
    {
    }
}
