namespace Zuvivi.Social;

/// <summary>The rule sheet of gifts; its text is in the template.</summary>
public sealed class UIPanel_Friend_GameRules : FriendDialog
{
    [Authored]
    public void Click_Close() => ClickCloseBtnEvent();
}
