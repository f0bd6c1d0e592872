namespace Zuvivi.Social;

/// <summary>The rule sheet of the retired quiz; its text is in the template.</summary>
public sealed class UIPanel_Friend_QuizRules : FriendDialog
{
    [Authored]
    public void Event_ClosePanel() => ClickCloseBtnEvent();
}
