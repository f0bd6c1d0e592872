namespace Zuvivi.Presentation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_MonthlyCardGems
{
    public bool m_receive { get; set; }

    public bool m_isPurchase { get; set; }
}
