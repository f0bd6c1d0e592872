namespace Zuvivi.Ads;

/// <summary>Asks before a rewarded video plays.</summary>
public class UIPanelData_AD(
    string titleStr,
    string DescStr,
    AdManager.ADTag adTag,
    bool useIntervel,
    string adKey,
    Action? clickPlayBtnCB,
    Action? clickCancelBtnCB = null
) : ModalDialogDefinition("UIPanel_AdConfirm")
{
    public UIPanelData_AD(string titleStr, string DescStr, AdManager.ADTag adTag, Action? clickPlayBtnCB, Action? clickCancelBtnCB = null)
        : this(titleStr, DescStr, adTag, false, "", clickPlayBtnCB, clickCancelBtnCB) { }

    public UIPanelData_AD(string DescStr, AdManager.ADTag adTag, Action? clickPlayBtnCB, Action? clickCancelBtnCB = null)
        : this(LocalizedText.Get("Script/RV_VideoRewards_Button"), DescStr, adTag, clickPlayBtnCB, clickCancelBtnCB) { }

    public string titleStr { get; } = titleStr;

    public string DescStr { get; } = DescStr;

    /// <summary>Runs after the video has been watched.</summary>
    public Action? clickPlayBtnCB { get; } = clickPlayBtnCB;

    public Action? clickCancelBtnCB { get; } = clickCancelBtnCB;

    public AdManager.ADTag adTag { get; } = adTag;

    /// <summary>The placement's minimum interval applies.</summary>
    public bool useIntervel { get; } = useIntervel;

    /// <summary>Key under which watches are counted.</summary>
    public string adKey { get; } = adKey;

    public virtual bool IsAutoAD() => false;
}
