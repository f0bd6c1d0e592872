namespace Zuvivi.Seasonal;

/// <summary>The mystery box and its draws.</summary>
public sealed partial class MysteryBoxMgr : SingletonClass<MysteryBoxMgr>
{
    [Pending] public void ShowOrHideBtn(bool flag) { }

    [Pending] public void OnStart() { }
    [Pending] public bool IsValid() => false;
}
