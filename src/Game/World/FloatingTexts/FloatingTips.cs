namespace Zuvivi.Worlds;

/// <summary>A tip over the world: what an elf can gather there.</summary>
public sealed class FloatingTips : Component
{
    private const string ItemCollect = "WorldUI_ItemCollect_Popup";
    private const float SecondsToShow = 3;

    private readonly Timer _timer = new(SecondsToShow);

    [Authored]
    public Label? UiLabel { get; set; }

    [Authored]
    public bool AutoHideWhenTimeOut { get; set; }

    /// <summary>Shows when there is something to gather.</summary>
    [Authored(Optional = true)]
    public SceneObject? harvestable { get; set; }

    /// <summary>Stands before the number of times.</summary>
    [Authored(Optional = true)]
    public Label? harvestable_Times { get; set; }

    [Authored(Optional = true)]
    public Label? harvestable_limitless { get; set; }

    [Authored(Optional = true)]
    public SceneObject? nonHarvest { get; set; }

    [Authored(Optional = true)]
    public SceneObject? harvestable_ElfFull { get; set; }

    /// <param name="harvestLeft">0 for no end, below 0 for unknown.</param>
    /// <param name="fullHarvest">The elf can't carry more.</param>
    public static FloatingTips? CreateInfoTips(string template, Vector3 location, bool harvestEnable, int harvestLeft, bool fullHarvest)
    {
        if (CreateTipObject(template) is not { } made)
        {
            GuiManager.ErrorMessage("There is no template for the tip " + template);
            return null;
        }
        if (Board.InWorldUIRoot is { } root)
        {
            made.SetParent(root, keepWorldPlace: false);
            made.SetLayerOfTree(root.Layer);
        }
        made.LocalPosition = default;
        made.LocalRotation = Quaternion.Identity;
        made.LocalScale = Component_ProgressMeter.k_UItoWorldProgressMeterScale;
        var tips = made.GetOrAdd<FloatingTips>();
        if (template == ItemCollect)
            tips.ShowHarvest(location, harvestEnable, harvestLeft, fullHarvest);
        else if (tips.UiLabel.OrNone() is { } label)
            label.Text = LocalizedText.Get("Script/Info_KeyMissing");
        return tips;
    }

    public static SceneObject? CreateTipObject(string template) => TemplateDB.GetTemplate(template)?.Copy();

    public void Hide() => Object.Destroy();

    [Authored]
    public void Event_Hide() => Hide();

    protected override void OnStarted()
    {
        SetText(harvestable_Times, LocalizedText.Valued(LocalizedText.ActionText_Harvest, "").TrimEnd());
        SetText(harvestable_limitless, LocalizedText.Get("Script/HarvestText_1"));
        SetText(nonHarvest?.GetBelow<Label>(includeInactive: true), LocalizedText.Get("Script/HarvestText_2"));
        SetText(harvestable_ElfFull?.GetBelow<Label>(includeInactive: true), LocalizedText.Get("Script/HarvestText_3"));
        foreach (var tween in Object.GetAllBelow<WidgetTween>(includeInactive: true))
            if (tween is TweenAlpha or TweenPosition)
                tween.Restart();
    }

    protected override void OnFrame()
    {
        if (AutoHideWhenTimeOut && _timer.IsUpdateDone(Session.Clock.FrameTime))
            Hide();
    }

    // The place is the world's, whatever the root's scale.
    private void ShowHarvest(Vector3 location, bool harvestEnable, int harvestLeft, bool fullHarvest)
    {
        Position = location;
        harvestable.TrySetActive(harvestEnable);
        nonHarvest.TrySetActive(!harvestEnable && !fullHarvest);
        harvestable_ElfFull.TrySetActive(!harvestEnable && fullHarvest);
        AutoHideWhenTimeOut = !harvestEnable && !fullHarvest;
        if (!harvestEnable)
            return;
        harvestable_Times.OrNone()?.Object.SetActive(harvestLeft > 0);
        harvestable_limitless.OrNone()?.Object.SetActive(harvestLeft == 0);
        UiLabel.OrNone()?.Object.SetActive(harvestLeft > 0);
        if (harvestLeft > 0)
            SetText(UiLabel, harvestLeft.ToThousandthString());
    }

    private static void SetText(Label? label, string text)
    {
        if (label.OrNone() is { } shown)
            shown.Text = text;
    }
}
