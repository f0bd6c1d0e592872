namespace Zuvivi.Ui;

/// <summary>The colour family of a window: its frame, ribbon and tabs.</summary>
public enum KitTheme
{
    Plain,
    Shop,
    Offer,
    Pass,
    Daily,
    Book,
    Level,
}
