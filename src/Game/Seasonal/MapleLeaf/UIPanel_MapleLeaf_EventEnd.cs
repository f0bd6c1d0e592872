namespace Zuvivi.Seasonal;

/// <summary>Tells that a season has ended.</summary>
public sealed class UIPanel_MapleLeaf_EventEnd : MapleLeafPanel
{
    [Names(ContentKind.Panel)]
    public const string Template = "UIPanel_MapleLeaf_EventEnd";

    [Authored]
    private KitIcon DrawnObjectIcon { get; set; } = null!;

    [Authored]
    private Label Desc { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        var season = LeafActivityManager.GetLastActivityType();
        if (SeasonItems.Buildings(season) is not [.., var wonder])
            return;
        Dress(season, EventTitle(wonder));
        DrawnObjectIcon.ShowReward(wonder.TemplateName);
        Desc.Text = LocalizedText.Valued(wonder.ChainName, LocalizedText.Get("Script/Thanksgiving_End_of_Event_Title"));
    }
}
