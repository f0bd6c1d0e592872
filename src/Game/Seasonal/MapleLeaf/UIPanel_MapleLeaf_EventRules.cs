namespace Zuvivi.Seasonal;

/// <summary>Shows the way from a season's chest to new land.</summary>
public sealed class UIPanel_MapleLeaf_EventRules : MapleLeafPanel, IModalDialog
{
    [Names(ContentKind.Panel)]
    public const string Template = "UIPanel_MapleLeaf_EventRules";

    [Authored]
    private KitIcon DrawnObjectIcon1 { get; set; } = null!;

    [Authored]
    private KitIcon DrawnObjectIcon2 { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        var season = LeafActivityManager.GetCurActivityType();
        Dress(season, LocalizedText.Get("UI/SeasonLand/RulesTitle"));
        if (SeasonItems.Find(season, LeafActivityManager.Chest5LvType) is { } chest)
            DrawnObjectIcon1.ShowReward(chest.TemplateName);
        if (SeasonItems.Buildings(season) is [.., var wonder])
            DrawnObjectIcon2.ShowReward(wonder.TemplateName);
    }

    public void InitFromDefinition(ModalDialogDefinition definition) { }
}
