namespace Zuvivi.Content;

/// <summary>How two versions are to compare.</summary>
public enum CompareOption
{
    Large = 0,
    LargeOrEqual = 1,
    Small = 2,
    SmallOrEqual = 3,
    Equal = 4,
}
