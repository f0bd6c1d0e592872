/*
 * Holds the template names and track measures of one look, which BattlePassSystem reads from JSON
 * and picks by month.
 */
namespace Zuvivi.BattlePass;

/// <summary>A look of the pass: its templates and the measures of its track.</summary>
public sealed class BattlePassConfig
{
    public string btnName { get; init; } = "";

    public string panelName { get; init; } = "";

    public string goldPassPanelName { get; init; } = "";

    public string itemName { get; init; } = "";

    public string payItemName { get; init; } = "";

    public float[] buyContainerNormalPosition { get; init; } = [0, 0];

    public float[] buyContainerLastCardPosition { get; init; } = [0, 0];

    public float[] payCardPosOffset { get; init; } = [0, 0];

    public float firstItemWidth { get; init; } = 248;

    public float oneCardItemWidth { get; init; } = 365;

    public float lastPayCardItemWidth { get; init; } = 1180;

    /// <summary>
    /// LoadBattlePassConfig asks for the bundles of these five before it uses a month's look, and
    /// takes the common look when that fails.
    /// </summary>
    public string[] GetAssetsNames() => [btnName, panelName, goldPassPanelName, itemName, payItemName];
}
