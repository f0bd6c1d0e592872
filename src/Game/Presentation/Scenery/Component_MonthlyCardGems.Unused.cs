namespace Zuvivi.Presentation;

// The game itself doesn't call these.
public sealed partial class Component_MonthlyCardGems
{
    public bool m_receive { get; set; }

    public bool m_isPurchase { get; set; }
}
