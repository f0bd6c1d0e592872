namespace Zuvivi.Ui;

public static partial class UIUtil
{
    /// <summary>Tells about an item, over what is open.</summary>
    [Pending] public static void ShowDrawnObjectInfoWindow(string name, bool hideFirstUI = false) { }
}
