namespace Zuvivi.Social;

[Pending]
public sealed class UIPanel_Friends : PopupUIBase
{
    public void OnShareSucessCB() { }
}
