namespace Zuvivi.Items;

/// <summary>The kinds of definitions.</summary>
public enum MatchObjectDefinitionTypeID
{
    Base = 0,
    Monster = 1,
    Enemy = 2,
}
