namespace Zuvivi.Ads;

/// <summary>Announces a rewarded video that starts by itself after a countdown.</summary>
public sealed class UIPanelData_AutoAD(
    string titleStr,
    string DescStr,
    AdManager.ADTag adTag,
    Action? clickPlayBtnCB,
    Action? clickCancelBtnCB = null,
    bool useIntervel = false,
    string adKey = ""
) : UIPanelData_AD(titleStr, DescStr, adTag, useIntervel, adKey, clickPlayBtnCB, clickCancelBtnCB)
{
    public float m_delayInterval { get; set; } = 5;

    public override bool IsAutoAD() => true;
}
