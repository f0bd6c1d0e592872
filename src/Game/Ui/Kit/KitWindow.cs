namespace Zuvivi.Ui;

/// <summary>The frame of a panel. It colours itself and the tabs inside it by its theme.</summary>
public sealed class KitWindow : Component
{
    [Authored]
    private KitTheme theme { get; set; }

    [Authored]
    private SpriteWidget frame { get; set; } = null!;

    [Authored]
    private SpriteWidget ribbon { get; set; } = null!;

    [Authored]
    private Label title { get; set; } = null!;

    public void SetTitle(string text) => title.Text = text;

    /// <summary>Call it again after adding tabs by code.</summary>
    public void SetTheme(KitTheme theme)
    {
        this.theme = theme;
        var (colour, outline) = theme switch
        {
            KitTheme.Shop => ("amber", Color.FromBytes(0x8a, 0x3f, 0x12)),
            KitTheme.Offer => ("rose", Color.FromBytes(0x8c, 0x1f, 0x3c)),
            KitTheme.Pass => ("violet", Color.FromBytes(0x41, 0x28, 0x7f)),
            KitTheme.Daily => ("sky", Color.FromBytes(0x17, 0x5a, 0x8c)),
            KitTheme.Book => ("teal", Color.FromBytes(0x14, 0x59, 0x4a)),
            KitTheme.Level => ("leaf", Color.FromBytes(0x1d, 0x6b, 0x43)),
            _ => ("wood", Color.FromBytes(0x6b, 0x34, 0x16)),
        };
        frame.SpriteName = "kit_frame_" + colour;
        ribbon.SpriteName = "kit_ribbon_" + colour;
        title.EffectColor = outline;
        foreach (var tab in Object.GetAllBelow<UI_SubTab>(includeInactive: true))
        {
            tab.Object.Find("Off")!.Get<SpriteWidget>()!.SpriteName = "kit_tab_" + colour;
            tab.Object.Find("Off/Text")!.Get<Label>()!.EffectColor = outline;
        }
    }

    protected override void OnCreated() => SetTheme(theme);
}
