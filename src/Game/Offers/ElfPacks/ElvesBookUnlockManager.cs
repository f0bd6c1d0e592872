namespace Zuvivi.Offers;

/// <summary>The offer that opens pages of the creature book.</summary>
public sealed partial class ElvesBookUnlockManager : SingletonClass<ElvesBookUnlockManager>
{
    [Pending] public bool IsEBUOpen => false;
    [Pending] public string showIconType => "";
    [Pending] public void OnUpdatePer1s() { }
}
