namespace Zuvivi.Seasonal;

/// <summary>The rules of the season land.</summary>
public sealed class UIPanel_MapleLeaf_LandRules : MapleLeafLandPanel
{
    [Names(ContentKind.Panel)]
    public const string Template = "UIPanel_MapleLeaf_LandRules";

    [Authored]
    private SpriteWidget tree { get; set; } = null!;

    protected override string Title => LocalizedText.Get("UI/SeasonLand/RulesTitle");

    public override void OnRefresh()
    {
        base.OnRefresh();
        tree.SpriteName = SeasonLook.Of(Season).Tree;
    }
}
