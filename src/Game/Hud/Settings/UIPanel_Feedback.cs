namespace Zuvivi.Hud;

/// <summary>Sends feedback to the developers. The text stays in the panel until the service has accepted it.</summary>
public sealed class UIPanel_Feedback : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Template = "UIPanel_Feedback";
    public const string Function = "admin-app_feedback";

    private bool isSending;

    [Authored]
    private InputField input { get; set; } = null!;

    /// <summary>Where the services keep the messages as text files.</summary>
    public static string LettersFolder => Path.Combine(DataFolder.Path, "letters");

    /// <summary>The service's answer; empty when the call failed. Answers to automatic reports are ignored.</summary>
    public static void OnAnswer(Dictionary<string, object?> reply)
    {
        if (!UIManager.TryGetUI<UIPanel_Feedback>(Template, out var panel) || !panel.isSending)
            return;
        if (ServerUtils.GetString(reply, "result") == "ok")
            UIManager.Instance?.CloseAllUI(Thank);
        else
            panel.Fail();
    }

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnRefresh() =>
        (isSending, input.Value, input.Placeholder) = (false, "", LocalizedText.Get("ScreenUI/Setting/FeedbackHint"));

    [Authored]
    public void ClickBtnSend()
    {
        string text = input.Value;
        if (isSending || string.IsNullOrWhiteSpace(text))
            return;
        isSending = true;
        NetworkHelper.TryExecuteWithServerTime(
            _ => GameUtil.SendFeedback2DingDing(text, isPlayerFeedback: true),
            Fail,
            useCacheStatus: true
        );
    }

    internal static void Thank() =>
        UIManager.Show(
            new UIPanelData_CommonPopupSmall(
                LocalizedText.Get("ScreenUI/Setting/Contact"),
                $"{LocalizedText.Get("Script/ErrorReport_Reply")}\n{LocalizedText.Get("ScreenUI/Setting/FeedbackKept").Replace("{0}", LettersFolder, StringComparison.Ordinal)}",
                UIBtnType.Green,
                LocalizedText.Get("ScreenUI/Setting/CopyPath"),
                static () =>
                {
                    NorvikSdk.CopyText(LettersFolder);
                    Toast.ShowTip(LocalizedText.Get("Script/Copy_Success"), InfoTextColorID.Green);
                }
            ),
            UILayer.PopupFront
        );

    private void Fail()
    {
        isSending = false;
        UIUtil.ShowSimpleTipDialog(
            LocalizedText.Get("Script/ErrorReport_Tittle"),
            LocalizedText.Get("ScreenUI/Setting/FeedbackFailed"),
            hideFirstUI: false
        );
    }
}
