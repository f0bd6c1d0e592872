namespace Zuvivi.Social;

/// <summary>Opens the mailbox, notifies it of mail changes, and remembers the time of the newest mail.</summary>
public static class EmailSystem
{
    private const string MarkerKey = "MM_Mail_Message";

    /// <summary>The mailbox, while it is active.</summary>
    public static UIPanel_EmailPanel? uiPanelEmailPanel
    {
        get => Session.Of<State>().Panel;
        set => Session.Of<State>().Panel = value;
    }

    public static void ShowEmailSystem()
    {
        UIManager.Instance!.OpenUIPanel(UIPanel_EmailPanel.Template);
        CommonUISystem.Instance?.mainPanel.OrNone()?.ClickFoldBtn();
    }

    public static void ProgressSnapMessage(DateTime dateTime)
    {
        if (IsFreshMail(dateTime))
            SetShowMailTip(dateTime);
    }

    public static bool IsFreshMail(DateTime dateTime) =>
        MMUtils.GetLong(MarkerKey) is var marker && (marker == 0 || marker < dateTime.Ticks);

    public static void SetShowMailTip(DateTime dateTime) => MMUtils.SetLong(MarkerKey, dateTime.Ticks);

    public static void ReceiveMainCB(Mail_Reward mail_Reward) => uiPanelEmailPanel.OrNone()?.ReceiveMailCB(mail_Reward);

    public static void DeleteMailCB(string deleteMailID) => uiPanelEmailPanel.OrNone()?.DeleteMailCB(deleteMailID);

    public static void FinishLoadingEmailCB() => uiPanelEmailPanel.OrNone()?.FinishLoadingEmailCB();

    private sealed class State
    {
        public UIPanel_EmailPanel? Panel;
    }
}
