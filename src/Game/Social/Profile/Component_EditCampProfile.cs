namespace Zuvivi.Social;

/// <summary>The camp's profile.</summary>
[Pending]
public static partial class Component_EditCampProfile
{
    public static long GetCampScore() => 0;
}
