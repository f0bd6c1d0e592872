namespace Zuvivi.Social;

/// <summary>A row of the older friends panel. Its four forms share two buttons.</summary>
public sealed class UI_Friends_Item : Component
{
    [Names(ContentKind.Template)]
    public const string Template = "UI_Friends_Item";

    [Authored]
    private KitPortrait avatarTexture { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private SceneObject myselfBg { get; set; } = null!;

    [Authored]
    private SceneObject friendDataGO { get; set; } = null!;

    [Authored]
    private Label powerCountLabel { get; set; } = null!;

    [Authored]
    private Label starCountLabel { get; set; } = null!;

    [Authored]
    private Label messageLabel { get; set; } = null!;

    [Authored]
    private KitButton leftBtn { get; set; } = null!;

    [Authored]
    private KitButton rightBtn { get; set; } = null!;

    [Authored]
    private SceneObject checkIcon { get; set; } = null!;

    public void SetItemInfo_FriendsList_Normal(
        bool isSelf,
        FriendsData_People person,
        bool canGiveGift,
        bool hadGiveGift,
        string buttonText,
        Action giveGift,
        Action enter
    )
    {
        ShowPerson(person, isSelf);
        ShowButton(rightBtn, KitButtonColor.Blue, buttonText, enter);
        if (isSelf)
            return;
        ShowButton(leftBtn, KitButtonColor.Green, LocalizedText.Get("Friends/SendGift"), giveGift);
        leftBtn.SetInteractable(canGiveGift && !hadGiveGift);
        checkIcon.SetActive(hadGiveGift);
    }

    public void SetItemInfo_FriendsList_EditorMode(bool isSelf, FriendsData_People person, string buttonText, Action delete)
    {
        ShowPerson(person, isSelf);
        ShowButton(rightBtn, KitButtonColor.Red, buttonText, delete);
    }

    public void SetItemInfo_ForMessage(
        FriendsDataCore sender,
        string message,
        string acceptText,
        string declineText,
        Action accept,
        Action decline
    )
    {
        ShowPerson(sender, false);
        messageLabel.Text = message;
        ShowButton(leftBtn, KitButtonColor.Red, declineText, decline);
        ShowButton(rightBtn, KitButtonColor.Green, acceptText, accept);
    }

    public void SetItemInfo_ForAddFriend(
        FriendsData_People person,
        bool isAlreadyFriends,
        string visitText,
        string addText,
        Action visit,
        Action add
    )
    {
        ShowPerson(person, false);
        ShowButton(rightBtn, KitButtonColor.Blue, visitText, visit);
        if (!isAlreadyFriends)
            ShowButton(leftBtn, KitButtonColor.Green, addText, add);
    }

    public void SetAddFriendItem_AddFriendBtnState(string uid)
    {
        checkIcon.SetActive(uid.Length > 0 && FriendsSystem.Instance.ContainsInTryAddFriendDict(uid));
        if (checkIcon.Active)
            leftBtn.SetText("");
    }

    private static void ShowButton(KitButton button, KitButtonColor color, string text, Action click)
    {
        button.Object.SetActive(true);
        button.SetInteractable(true);
        button.SetColor(color);
        button.SetText(text);
        button.SetClick(click);
    }

    private void ShowPerson(FriendsDataCore person, bool isSelf)
    {
        avatarTexture.Show(person.IconSpriteName);
        (nameLabel.Text, messageLabel.Text) = (person.Name ?? "", "");
        myselfBg.SetActive(isSelf);
        friendDataGO.SetActive(person is FriendsData_People);
        if (person is FriendsData_People figures)
            (powerCountLabel.Text, starCountLabel.Text) = (figures.PowerCount.ToThousandthString(), figures.StarCount.ToThousandthString());
        leftBtn.Object.SetActive(false);
        checkIcon.SetActive(false);
    }
}
