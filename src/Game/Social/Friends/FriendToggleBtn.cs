namespace Zuvivi.Social;

/// <summary>A tab of the friends panel.</summary>
public sealed class FriendToggleBtn : Component
{
    [Authored]
    private UIPanel_Friend Father { get; set; } = null!;

    [Authored]
    private UI_SubTab tab { get; set; } = null!;

    [Authored]
    private FriendBtnType mType { get; set; }

    [Authored, Names(ContentKind.Term)]
    private string term { get; set; } = "";

    public void CheckState()
    {
        tab.SetInfo((int)mType, LocalizedText.Get(term), false, _ => OnClick());
        tab.SetState(mType == Father.curSelectType);
    }

    public void OnClick()
    {
        if (mType == Father.curSelectType)
            return;
        Father.curSelectType = mType;
        Father.RefreshToggleState();
        Session.Log.Info($"click tab {mType}");
    }
}
