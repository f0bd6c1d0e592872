using static Zuvivi.Offers.PackManager;

namespace Zuvivi.Offers;

/// <summary>A tab of the gift center.</summary>
public sealed class UI_GiftCenter_ItemBtn : Component
{
    private const int SaleBadge = 2;

    private PackKind kind;

    [Authored]
    private UI_SubTab tab { get; set; } = null!;

    [Authored]
    private SpriteWidget icon { get; set; } = null!;

    public void SetItemBtnInfo(string packName, PackKind packKind, Action<PackKind> clickCB)
    {
        kind = packKind;
        tab.SetInfo((int)kind, packName, false, index => clickCB((PackKind)index));
        icon.SpriteName = kind switch
        {
            PackKind.MysteryBox => "icon_mystery_box",
            PackKind.SuperValue3DayPack => "icon_calendar",
            PackKind.ActivityDiamondStore => "icon_gem",
            PackKind.FreeChoiceStore => "icon_bag",
            _ => "icon_gift",
        };
        var size = Object.Get<Widget>()!.Size;
        BlackFridayManager.Instance.CreateBFLogo(
            Object,
            kind is PackKind.FreeChoiceStore or PackKind.MysteryBox,
            SaleBadge,
            new Vector3(-size.X / 2, size.Y / 4, 0)
        );
    }

    public void RefreshBtnState(PackKind selected)
    {
        tab.SetState(kind == selected);
        tab.SetPip(GetGiftCenterLeftBtnPipState(kind));
    }
}
