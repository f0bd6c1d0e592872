namespace Zuvivi.Content;

/// <summary>The languages of the data-policy texts, by their system-language numbers.</summary>
public enum SupportedLanguage
{
    EN = 10,
    DE = 15,
    ES = 34,
    FR = 14,
    IT = 21,
    CH = 40,
    JP = 22,
    KR = 23,
    RU = 30,
}
