namespace Zuvivi.Offers;

/// <summary>A card of free gems: locked, waiting or taken.</summary>
public sealed class UI_GiftCenter_GiftCard : Component
{
    [Names(ContentKind.Item)]
    private const string Gems = "PremiumPack_Tiny";

    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private KitButton button { get; set; } = null!;

    public void SetInfo(int amount)
    {
        cell.Show(Gems, amount);
        cell.SetClick(ClickIconAction);
        button.SetText(LocalizedText.Get("Script/FreetoGet"));
    }

    public void SetExtraInfo_AboutBtn(bool isLock, bool isGet, Action normalAction, Action lockAction)
    {
        cell.SetState(
            isLock ? KitCellState.Locked
            : isGet ? KitCellState.Claimed
            : KitCellState.Ready
        );
        button.SetInteractable(isLock || !isGet);
        button.SetClick(isLock ? lockAction : normalAction);
    }

    private static void ClickIconAction() =>
        UIManager.Show(
            new UIPanelData_DrawnObjectInfo(
                Consts.GetGemsShowName,
                Gems,
                LocalizedText.Get("Script/Diamond Description"),
                UIBtnType.Green,
                LocalizedText.Button_Okay,
                true
            ),
            UILayer.PopupNear,
            ShowUIType.RefreshSame
        );
}
