/*
 * Shows one reward by its name and asks the card to draw only when that name changes.
 */
namespace Zuvivi.Loot;

/// <summary>One icon of the reward ball.</summary>
public sealed class UI_Loot_Root : Component
{
    private string shown = "";

    [Authored]
    private KitIcon card { get; set; } = null!;

    public void SetObjectInfo(string name)
    {
        if (name != shown)
            card.ShowReward(shown = name);
    }
}
