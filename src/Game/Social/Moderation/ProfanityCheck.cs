namespace Zuvivi.Social;

/// <summary>The filter for names.</summary>
public static partial class ProfanityCheck
{
    [Pending] public static bool IsProfane(string text) => false;
    [Pending] public static void ShowNameNotAllowedModal(string text) { }
}
