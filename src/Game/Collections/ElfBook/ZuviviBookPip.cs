/*
 * Counts the possible merges for the HUD button, skipping items that the book can't merge; without
 * a HUD nothing is shown.
 */
namespace Zuvivi.Collections;

/// <summary>On the HUD button of the creature book: the number of merges that the book could start.</summary>
public static class ZuviviBookPip
{
    private const int PowerForButton = 5;

    public static bool ShouldZuviviBookButtonBeVisible => Game.InHomeCampArea && DrawnObject.TotalZuviviPower >= PowerForButton;

    private static UIPanel_MainPanel? Hud => CommonUISystem.Instance?.mainPanel.OrNone();

    public static void TryUpdateZuviviBookPIP(DrawnObject item)
    {
        if (
            item.Definition is not { } definition
            || !DrawnObject.IsTypeMergeableFromZuviviBook(definition)
            || Hud?.Obj_ZuviviBookButton is not { } button
        )
            return;
        // A button that is already active is updated even if the power has fallen below 5, so its
        // number doesn't go stale.
        if (button.Active || ShouldZuviviBookButtonBeVisible)
            ForceUpdatePIPCount();
    }

    public static void ForceUpdatePIPCount() => Hud?.ShowElvesBookMerges(DrawnObject.CountMergesForZuviviBookPIP());
}
