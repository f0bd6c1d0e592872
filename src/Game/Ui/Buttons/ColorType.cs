namespace Zuvivi.Ui;

/// <summary>Colours of the shared buttons.</summary>
public enum ColorType
{
    None = 0,
    green = 1,
    red = 2,
    cyan = 3,
    grey = 4,
    blue = 5,
    purple = 6,
    yellow = 7,
    orange = 8,
}
