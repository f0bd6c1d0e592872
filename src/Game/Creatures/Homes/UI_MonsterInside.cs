/*
 * Shows a creature's kind, portrait and level, all taken from its definition, and overwrites what
 * the widgets showed before.
 */
namespace Zuvivi.Creatures;

/// <summary>One occupant in <see cref="UIPanel_MonsterHome"/>.</summary>
public sealed class UI_MonsterInside : Component
{
    [Authored]
    private Label typeLabel { get; set; } = null!;

    [Authored]
    private Label levelLabel { get; set; } = null!;

    [Authored]
    private KitIcon portrait { get; set; } = null!;

    /// <summary>
    /// The creature's Definition must be set, or the first access throws.
    /// </summary>
    public void InitInfo(Monster monsterInfo)
    {
        typeLabel.Text = monsterInfo.Definition!.Name;
        portrait.ShowReward(monsterInfo.Definition.TemplateName);
        // Only {0} is replaced, so other braces in the translated text cannot raise an error as
        // they could in string.Format.
        levelLabel.Text = LocalizedText.ObjectLevelLabel_WithNumber.Replace(
            "{0}",
            monsterInfo.Definition.VisibleLevel.ToThousandthString(),
            StringComparison.Ordinal
        );
    }
}
