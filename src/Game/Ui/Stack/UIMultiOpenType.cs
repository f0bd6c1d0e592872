namespace Zuvivi.Ui;

/// <summary>Whether a panel may lie over another one of the same template.</summary>
public enum UIMultiOpenType
{
    OnlyOne = 0,
    MultiOpen = 1,
}
