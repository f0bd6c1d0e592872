namespace Zuvivi.DevTools;

public sealed partial class UIPanel_TestUserPanel
{
    /// <summary>Begins both spending activities anew; what was reached and not claimed comes by mail.</summary>
    public static void ClickResetBtn()
    {
        CumulativePaymentManager.Instance.CheckClearSaveData(force: true);
        CumulativePaymentManager.Instance.UpdateCheckOpenState();
        DiamondDepleteManager.Instance.CheckClearSaveData(force: true);
        DiamondDepleteManager.Instance.UpdateCheckIfOpen();
    }
}
