namespace Zuvivi.Foundation;

public enum InfoTextColorID
{
    Blue = 0,
    Green = 1,
    Red = 2,
    White = 3,
}

/// <summary>What a text holds.</summary>
public enum TextTypeID
{
    /// <summary>Shown as it is.</summary>
    Text = 0,

    /// <summary>A term, shown translated.</summary>
    LocKey = 1,
}
