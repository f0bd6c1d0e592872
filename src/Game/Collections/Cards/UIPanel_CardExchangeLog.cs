namespace Zuvivi.Collections;

/// <summary>The cards given and taken in the last week.</summary>
public sealed class UIPanel_CardExchangeLog : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Template = "UIPanel_CardExchangeLog";

    private readonly List<UI_ExchangeLog> logItemList = [];

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private ScrollView list { get; set; } = null!;

    [Authored]
    private Grid dataGrid { get; set; } = null!;

    [Authored]
    private KitNotice notice { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        window.SetTitle(LocalizedText.Get("UI/Album/Log"));
        CardManager.Instance.CheckDeleteLog();
        var log = CardManager.Instance.GetCardExchangeLog();
        AlbumWidgets.Fill(logItemList, "UI_ExchangeLog", dataGrid, log.Count, (row, i) => row.SetInfo(log[i]));
        list.ResetPosition();
        if (log.Count == 0)
            notice.Show(LocalizedText.Get("UI/Album/EmptyLog"), "icon_friends");
        else
            notice.Hide();
    }
}
