namespace Zuvivi.Events;

/// <summary>Helpers shared by several event types.</summary>
internal static class EventTypeUtil
{
    [Names(ContentKind.Template)]
    public const string ArrivalParticles = "ParticleRoot_PremiumFogCleared";

    [Names(ContentKind.Template)]
    private const string SpeechPopup = "WorldUI_EventSpeech_Popup";

    [Names(ContentKind.Template)]
    private const string CircleMark = "Particle_Circle";

    private const float PopupHeight = 1.5f;

    /// <summary>A list or map of the main settings; empty when it is missing. It belongs to the configuration and must not be changed.</summary>
    public static T Setting<T>(string eventName, string key)
        where T : new() => KXEventManager.GetMainSetting<T>(eventName, key) ?? new();

    public static void RefreshPointWidget(string eventName) =>
        EventPointSystem.Instance.RefreshUI(
            KXEventManager.GetMainSetting_String(eventName, "pointIcon"),
            KXEventManager.GetMainSetting_String(eventName, "pointTipTitle"),
            KXEventManager.GetMainSetting_String(eventName, "pointTipContent")
        );

    /// <summary>The tips that a setting names will be shown again in the next run.</summary>
    public static void ForgetTips(string eventName, string key) =>
        TomeTip.TipsShownBefore.RemoveAll(Setting<Dictionary<string, int>>(eventName, key).ContainsKey);

    public static void MoveCamera(Vector3 target, float size, float seconds)
    {
        if (CameraManager.Instance is not { } camera)
            return;
        camera.ClearFollowTarget();
        camera.MoveTo(target, seconds);
        camera.CameraView(size, seconds);
    }

    /// <summary>Shows a speech bubble with one of the given lines over an item. It closes by itself.</summary>
    public static SceneObject? ShowPopup(DrawnObject item, string title, List<string> terms)
    {
        if (terms.Count == 0 || Board.InWorldUIRoot is not { } root || Globals.CreateFromTemplate(SpeechPopup, root) is not { } popup)
            return null;
        popup.LocalScale = Component_ProgressMeter.k_UItoWorldProgressMeterScale;
        popup.Position = item.Position3D + new Vector3(0, PopupHeight, 0);
        popup.Find("Bubble/Title")!.Get<Label>()!.Text = title;
        popup.Find("Bubble/Text")!.Get<Label>()!.Text = LocalizedText.Get(terms[Session.Random.Next(0, terms.Count)]);
        return popup;
    }

    /// <summary>A ring that lies on a cell.</summary>
    public static SceneObject? MarkCell(Cell cell) =>
        Globals.CreateFromTemplateAt(CircleMark, new Vector3(cell.Center, cell.Position.Z), Angles.FromDegrees(new Vector3(51, 180, 180)));

    /// <summary>The cells of the board that the map marks with a flag.</summary>
    public static List<Cell> FlaggedCells(string flag) =>
        Board.Instance is { m_mapData: { } map } board
            ? board.AllCells.FindAll(cell => map.Flag[cell.m_xIndex][cell.m_yIndex]?.flag == flag)
            : [];

    /// <summary>The item names of a reward, which are separated by commas.</summary>
    public static string[] SplitItems(string reward) =>
        reward.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public static float RandomSign() => Globals.Random(-1f, 1f) > 0 ? 1 : -1;
}
