namespace Zuvivi.Ui;

/// <summary>What a button's colour tells the player.</summary>
public enum KitButtonColor
{
    /// <summary>Goes on or collects.</summary>
    Green,

    /// <summary>Spends.</summary>
    Gold,

    /// <summary>Leads elsewhere.</summary>
    Blue,

    /// <summary>Declines or destroys.</summary>
    Red,

    /// <summary>Is off.</summary>
    Grey,
}
