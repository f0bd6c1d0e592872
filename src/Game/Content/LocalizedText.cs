namespace Zuvivi.Content;

/// <summary>The game's texts in the player's language, by term.</summary>
[Pending]
public static partial class LocalizedText
{
    /// <summary>The text of a term; the term itself when there is none.</summary>
    public static string Get(string term) => term;

    public static string Time_Abbreviation_Hours => Get("Script/Time_Abbreviation_Hours");

    public static string Time_Abbreviation_Minutes => Get("Script/Time_Abbreviation_Minutes");

    public static string Time_Abbreviation_Seconds => Get("Script/Time_Abbreviation_Seconds");
}
