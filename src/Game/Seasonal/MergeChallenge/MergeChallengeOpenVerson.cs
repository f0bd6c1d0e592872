namespace Zuvivi.Seasonal;

/// <summary>Which part of the merge challenge's week it is.</summary>
public enum MergeChallengeOpenVerson
{
    /// <summary>Thursday to Saturday.</summary>
    Normal = 0,

    /// <summary>Sunday noon to Wednesday noon.</summary>
    Plus = 1,

    /// <summary>The twelve hours before each of the two.</summary>
    Begin = 2,
}
