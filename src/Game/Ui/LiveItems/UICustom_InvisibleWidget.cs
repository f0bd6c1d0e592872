namespace Zuvivi.Ui;

/// <summary>An invisible widget that reserves a place in the drawing order.</summary>
public sealed class UICustom_InvisibleWidget : Widget;
