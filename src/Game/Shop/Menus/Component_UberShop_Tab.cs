namespace Zuvivi.Shop;

/// <summary>A tab button of the shop.</summary>
public sealed class Component_UberShop_Tab : Component
{
    [Authored, Names(ContentKind.Term)]
    private string nameTerm { get; set; } = "";

    [Authored, Names(ContentKind.Term)]
    public string TitleTerm { get; private set; } = "";

    /// <summary>What the shopkeeper says on this tab.</summary>
    [Authored, Names(ContentKind.Term)]
    public string HintTerm { get; private set; } = "";

    [Authored]
    public ShopShelf Shelf { get; private set; } = null!;

    [Authored]
    public Component_ShopButton Pip { get; private set; } = null!;

    [Authored]
    private UI_SubTab tab { get; set; } = null!;

    [Authored]
    private SceneObject shopIcon { get; set; } = null!;

    public void SetBtnState(int index, bool isSelected, bool canActive, Action<int> onClick)
    {
        tab.SetInfo(index, LocalizedText.Get(nameTerm), isLock: !canActive, onClick);
        tab.SetState(isSelected);
        shopIcon.SetActive(canActive);
        Shelf.SetActive(isSelected);
        Pip.hasChecked |= isSelected;
    }
}
