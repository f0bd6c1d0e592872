namespace Zuvivi.Ui;

/// <summary>Takes a place in the order of the widgets and shows nothing.</summary>
public sealed class UICustom_InvisibleWidget : Widget;
