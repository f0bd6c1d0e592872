namespace Zuvivi.Events;

/// <summary>An event's value packs, which can be bought without limit.</summary>
public sealed class UIPanel_EventValuePack : EventPackPanel
{
    private const int TitleBadge = 3;

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        titleLabel.Text = LocalizedText.Get("UI/Event/ValuePack");
        tipLabel.Text = LocalizedText.Get("UI/Event/ValuePackTip");
        BlackFridayManager.Instance.CreateBFLogo(titleLabel.Object, true, TitleBadge, new Vector3(380, -50, 0));
    }
}
