namespace Zuvivi.Ui;

/// <summary>The looks of a button.</summary>
public enum UIBtnType
{
    Green,
    Green_Big,
    Green_Small,
    Blue,
    Blue_Big,
    Blue_Small,
    Blue_WithGem,
    Red,
    Red_Big,
    Red_Small,
    Grey,
    Grey_Big,
    Grey_Small,
    Gold,
    Gold_Big,
    Gold_Small,
}
