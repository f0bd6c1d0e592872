namespace Zuvivi.Events;

/// <summary>The picture of an event in a panel: its land, its elf and its find.</summary>
public sealed class EventStage : Component
{
    private const string CommonBackground = "CommonBG";

    /// <summary>Its children are the backgrounds that an event's settings can name.</summary>
    [Authored]
    private SceneObject eventBG { get; set; } = null!;

    [Authored]
    private KitIcon picture { get; set; } = null!;

    [Authored]
    private KitIcon find { get; set; } = null!;

    /// <summary>Shows the item that a main setting names, or nothing when it is empty.</summary>
    public static void ShowItem(KitIcon icon, string eventName, string setting)
    {
        if (KXEventManager.GetMainSetting_String(eventName, setting) is { Length: > 0 } item)
            icon.ShowReward(item);
        else
            icon.Clear();
    }

    public static string TitleOf(string eventName) => LocalizedText.Get(KXEventManager.GetMainSetting_String(eventName, "textName"));

    public void Show(string eventName)
    {
        var shown = eventBG.FindChild(KXEventManager.GetMainSetting_String(eventName, "noticePanelBGName"))
            ?? eventBG.FindChild(CommonBackground);
        foreach (var background in eventBG.Children)
            background.SetActive(background == shown);
        ShowItem(find, eventName, "baseScoreItem");
        ShowItem(picture, eventName, "noticePanelIconName");
        SetPanelIconPos(picture.Item is Monster ? KXEventManager.GetMainSetting<List<float>>(eventName, "progressPanelIconPos") : null);
    }

    // Panels are reused for other events, so without numbers the picture returns to its own place.
    private void SetPanelIconPos(List<float>? numbers)
    {
        picture.Object.LocalPosition = numbers is [var x, var y, ..] ? new Vector3(x, y, 0) : Vector3.Zero;
        picture.Object.LocalScale = numbers is [_, _, var width, var height, ..] ? new Vector3(width, height, 1) : Vector3.One;
    }
}
