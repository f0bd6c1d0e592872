namespace Zuvivi.Items;

/// <summary>Whether each new creature shows its own power, or a merge shows the change.</summary>
public enum ZuviviPowerHeadlineStyleID
{
    SpecificToEveryZuvivi = 0,
    OverallDelta = 1,
}
