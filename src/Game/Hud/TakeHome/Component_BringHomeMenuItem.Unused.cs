namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Component_BringHomeMenuItem
{
    /// <summary>A free entry that is marked as paid by an ad. The menu offers none.</summary>
    public void SetInfo_AD(MatchObjectDefinition definition, int count, Action onChanged)
    {
        SetInfo(new BringHomeEntry(definition, IsFree: true, count), onChanged);
        m_labelFree.GetBelow<Label>().SetText("----Watch AD---");
    }
}
