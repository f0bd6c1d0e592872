/*
 * Turns a name from the source table into a link or an item card. SetInfo first drops the card's
 * earlier role, then gives three reserved names a link and looks up any other as a template.
 * ClickAction follows whichever was set.
 */
namespace Zuvivi.Collections;

/// <summary>A source of a chain: an item, which a click finds in the book, or a link to the levels or a shop.</summary>
public sealed class UI_DiscoveryPopup_EnumCard : UIBase
{
    private MatchObjectDefinition? item;
    private Action? link;
    private Action? extraAct;

    [Authored]
    private KitIcon drawnObjectIcon { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    public void SetInfo(string iconName, Action extraAction)
    {
        (item, link, extraAct) = (null, null, extraAction);
        switch (iconName)
        {
            // The section passes an empty name for surplus cards, which are hidden, so only the
            // picture is cleared.
            case "":
                drawnObjectIcon.Clear();
                break;
            case "Icon_Level":
                ShowLink("icon_map", LocalizedText.Get("OtherSystem/Discovery/Source/Levels"), UIPanel_MainPanel.OpenLevel);
                break;
            case "Icon_Shop":
                ShowLink("icon_shop", LocalizedText.Get("OtherSystem/Discovery/Source/Shop"), UIPanel_MainPanel.OpenUberShop);
                break;
            case "Icon_PremiumShop":
                ShowLink("icon_gem", LocalizedText.Get("OtherSystem/Discovery/Source/GemShop"), UIPanel_MainPanel.OpenPremiumShop);
                break;
            default:
                // A name without a definition leaves the item null and the label empty.
                item = MatchObjectDefinition.GetDefinition(iconName);
                drawnObjectIcon.ShowReward(iconName);
                nameLabel.Text = item?.Name ?? "";
                break;
        }
    }

    [Authored]
    public void ClickAction()
    {
        // A link goes first and doesn't run extraAct. For an item, extraAct runs only when the
        // book reports that it showed it, so the popup stays open otherwise.
        if (link is not null)
            link();
        else if (DiscoveryManager.menuItemsDiscovered?.ShowSpecialItem(item, true) == true)
            extraAct?.Invoke();
    }

    private void ShowLink([Names(ContentKind.Picture)] string picture, string name, Action open)
    {
        drawnObjectIcon.ShowPicture(picture);
        (nameLabel.Text, link) = (name, open);
    }
}
