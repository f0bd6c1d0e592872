/*
 * Opens the popups that explain an item or a buff, on the near popup layer. The overloads for a
 * template name and for a live object find the definition and pass it to the one that opens the
 * popup, with Describe supplying the text. Both kinds of popup check IsInfoOnTop first, so neither
 * opens while either is on top.
 */
namespace Zuvivi.Ui;

// Telling about an item that the player taps in a panel.
public static partial class UIUtil
{
    // Each buff reward adds this many percent.
    private const int BuffStep = 5;

    private static bool IsInfoOnTop =>
        UIManager.IsFirstUI(UIPanelData_DrawnObjectInfo.Panel, out _) || UIManager.IsFirstUI(ModalDefinition_BuffInfo.Panel, out _);

    public static void ShowDrawnObjectInfoWindow(string? templateName, bool hideFirstUI = false) =>
        ShowDrawnObjectInfoWindow(MatchObjectDefinition.GetDefinition(templateName), hideFirstUI);

    public static void ShowDrawnObjectInfoWindow(DrawnObject? drawnObject, bool hideFirstUI = false) =>
        ShowDrawnObjectInfoWindow(drawnObject.OrNone()?.Definition, hideFirstUI);

    /// <summary>Opens unless such a popup is on top already: its own item can be tapped too.</summary>
    public static void ShowDrawnObjectInfoWindow(MatchObjectDefinition? def, bool hideFirstUI = false)
    {
        if (def is null || IsInfoOnTop)
            return;
        UIManager.Instance?.OpenUIPanel(
            new UIPanelData_DrawnObjectInfo(
                def.Name,
                def.TemplateName,
                Describe(def),
                UIBtnType.Green,
                LocalizedText.Button_Okay,
                hideFirstUI
            ),
            UILayer.PopupNear,
            ShowUIType.RefreshSame,
            hideFirstUI
        );
    }

    public static void ShowBuffWindow(RewardItemBuff? rewardItemBuff, bool hideFirstUI = false)
    {
        // Null is only logged here; the pattern below then returns for it. An empty buff list
        // returns without a log entry.
        if (rewardItemBuff is null)
            Session.Log.Info("rewardItemBuff is null");
        if (rewardItemBuff is not { configBuffList: [var buff, ..] } || IsInfoOnTop)
            return;
        // Only the first buff counts. The window gets two values, the lower one stopping at zero:
        // a buffValue of 20 passes 15 and 20, one of 3 passes 0 and 3.
        var info = new ModalDefinition_BuffInfo(
            LocalizedText.Get("UI/BuffTitle"),
            rewardItemBuff.buffText,
            rewardItemBuff.TemplateName,
            Math.Max(buff.buffValue - BuffStep, 0),
            buff.buffValue
        )
        {
            closeWithShowLastUI = hideFirstUI,
        };
        UIManager.Instance?.OpenUIPanel(info, UILayer.PopupNear, ShowUIType.RefreshSame, hideFirstUI);
    }

    internal static string Describe(MatchObjectDefinition def)
    {
        // The level takes a line of its own above the rest, and leaves no blank line when there is
        // none to show.
        string text = def.HasVisibleLevel
            ? LocalizedText.ObjectLevelLabel_WithNumber.Replace("{0}", def.VisibleLevel.ToThousandthString(), StringComparison.Ordinal)
                + "\n"
            : "";
        if (!def.HasZuviviPower)
            return text + def.DescriptionShort_Base;
        text += LocalizedText.Valued(LocalizedText.ZuviviPower, def.ZuviviPower);
        // A being shows its power without the description; anything else with power has both on
        // one line.
        return def is BeingDefinition ? text : $"{text},  {def.DescriptionShort_Base}";
    }
}
