namespace Zuvivi.Creatures;

/// <summary>The looks of a shout: each value is the name of its template.</summary>
public enum ShoutTemplateID
{
    FloatingTextPro_ShoutRed = 0,
    FloatingTextPro_ShoutYelloPurple = 1,
}
