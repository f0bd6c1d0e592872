using System.Globalization;
using static Zuvivi.Social.FriendConfirmModalDefinition;

namespace Zuvivi.Social;

/// <summary>The question before a camp is entered or left, or a friend removed.</summary>
public sealed class UIPanel_FriendConfirm : FriendDialog, IModalDialog
{
    private FriendConfirmModalDefinition? mFriendConfirmDef;

    [Authored]
    private Label question { get; set; } = null!;

    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private KitButton btnYes { get; set; } = null!;

    public void InitFromDefinition(ModalDialogDefinition definition) => mFriendConfirmDef = definition as FriendConfirmModalDefinition;

    public override void OnRefresh()
    {
        if (mFriendConfirmDef is not { } asked)
            return;
        (string text, picture.SpriteName) = asked.opType switch
        {
            EnterCamp => (LocalizedText.Get("ScreenUI/Modal/Friend/Friend_18"), "icon_map"),
            LeaveCamp => (LocalizedText.Get("ScreenUI/Modal/Friend/Friend_17"), "icon_home"),
            _ => (LocalizedText.Get("ScreenUI/Modal/Friend/Friend_16"), "icon_friends"),
        };
        question.Text = string.Format(CultureInfo.CurrentCulture, text, asked.name);
        btnYes.SetColor(asked.opType == RemoveFriend ? KitButtonColor.Red : KitButtonColor.Green);
    }

    public override void OnShowEnd()
    {
        if (mFriendConfirmDef is null)
            Click_CloseUI();
    }

    public void Click_CloseUI() => ClickCloseBtnEvent();

    [Authored]
    public void Click_DealConfirm()
    {
        // Loading the camp closes every panel.
        if (mFriendConfirmDef is { opType: EnterCamp, firebaseId: var id })
        {
            if (FirestoreSocialDataManager.Instance.IsMyFriend(id))
                FriendsSystem.Instance.VisitCamp(id);
            else if (id.Length > 0)
                QVSocialFriendsService.SendVisitCampRequest(id);
            return;
        }
        if (!CloseOnce())
            return;
        if (mFriendConfirmDef?.opType == RemoveFriend)
            mFriendConfirmDef.callBack?.Invoke();
        else if (mFriendConfirmDef?.opType == LeaveCamp && Game.GameState == GameStateID.InFriendCamp)
            Game.LoadLevelScene();
    }
}
