namespace Zuvivi.DevTools;

public sealed partial class UIPanel_TestUserPanel
{
    /// <summary>Makes today a new player's seventh day, before its sign-in.</summary>
    public static void ClickCorrectLastLoginTimeBtn()
    {
        UtilRecorder.Instance.SetNewPlayerEventInfo(null);
        FreshmanRewardSystem.SetSignedInDays(6);
        LoginRewardSystem.Instance.ResetLastResetData();
        Toast.ShowTip("UI/Tester/NewcomerDone", InfoTextColorID.Green, TextTypeID.LocKey);
    }
}
