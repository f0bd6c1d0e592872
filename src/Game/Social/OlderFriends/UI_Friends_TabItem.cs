namespace Zuvivi.Social;

/// <summary>A tab of the older friends panel.</summary>
public sealed class UI_Friends_TabItem : Component
{
    [Authored]
    private UI_SubTab tab { get; set; } = null!;

    [Authored, Names(ContentKind.Term)]
    private string term { get; set; } = "";

    public void SetTabInfo(bool selected) => tab.SetState(selected);

    public void SetTabListener(Action cb) => tab.SetInfo(0, LocalizedText.Get(term), false, _ => cb());
}
