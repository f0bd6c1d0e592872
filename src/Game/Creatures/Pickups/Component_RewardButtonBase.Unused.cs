/*
 * Gathers the widgets of a reward's button as public fields for other code to fill and switch. It
 * has no behaviour of its own, and each field may be null, so check one before using it.
 */
namespace Zuvivi.Creatures;

/// <summary>The parts of a reward's button.</summary>
public class Component_RewardButtonBase : Component
{
    [Authored]
    public Button? m_button;

    [Authored]
    public Component_DrawnObjectIcon? m_treasureIcon;

    [Authored]
    public Component_DrawnObjectIcon? m_drawnCurrencyIcon;

    [Authored]
    public Label? m_label_bestItemRarity;

    [Authored]
    public Label? m_label_itemList;

    [Authored]
    public Label? m_cost;

    [Authored]
    public SceneObject? m_checkmark;

    [Authored]
    public Widget? m_check;

    [Authored]
    public Widget? m_checkShadow;
}
