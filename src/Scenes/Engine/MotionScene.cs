namespace Zuvivi.Scenes;

/// <summary>The small motions side by side: punch, shake, hover, flip, ease back, and a toast now and then.</summary>
internal sealed class MotionScene : Component
{
    private const float Turn = 2;

    private readonly Timer next = new(0.2f);
    private DrawnObject punched = null!;
    private DrawnObject shaken = null!;
    private DrawnObject eased = null!;
    private SceneObject flyer = null!;
    private int turn;

    [Scene("motions", Backdrop.None)]
    public static void Open() => new SceneObject("Motion scene").Add<MotionScene>();

    protected override void OnCreated()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsMain = true;
        camera.Size = 3;
        camera.LayerMask = Layers.Mask("Default");
        camera.Background = Color.FromBytes(0x6f, 0xb7, 0x5c);
        camera.Position = new Vector3(0, 0.4f, -10);
        UiRoot.Create("CommonUIRoot", "CommonUI", 10);
        new SceneObject("UI").Add<UIManager>();
        MakeToast();

        punched = Make("Dreamflower_4", -4, "punch");
        shaken = Make("Treasure_Chest_2", -2, "shake");
        eased = Make("GoldStorage_2", 0, "ease back");
        var hovering = Make("Life_Orb_1_Root", 2, "hover").Object.Add<QVFlying>();
        hovering.Init(0.5f, 1, new RangeF(0, 0.5f));
        hovering.StartFlying();
        flyer = Make("Zuvivi_Grass_1_Root", 4, "flip").m_root!;
        flyer.Add<QVRotator>();
    }

    protected override void OnFrame()
    {
        flyer.Position = new Vector3(4 + MathF.Sin((float)Session.Clock.GameTime * 2) * 0.5f, 0, 0);
        if (!next.IsUpdateDone(Session.Clock.FrameTime))
            return;
        next.Set(Turn);
        Tween.PunchScale(punched, "Punch");
        Tween.ShakePosition(shaken.m_localPositionAnimTarget!, "Shake", 0.15f, 0.1f);
        eased.m_localPositionAnimTarget!.LocalPosition = new Vector3(0.4f, 0.8f, 0);
        eased.Object.LocalAngles = new Vector3(0, 0, 120);
        Tween.EaseBackToOriginalEverything(eased);
        Toast.ShowTip($"Toast {++turn}", (InfoTextColorID)(turn % 4));
    }

    private static DrawnObject Make(string picture, float x, string text)
    {
        var item = BoardScene.Picture(picture, new Vector3(x, 0, 0), "Items", 0).Object.Add<DrawnObject>();
        var label = new SceneObject(text) { Position = new Vector3(x, -1, 0) }.Add<WorldText>();
        label.Text = text;
        return item;
    }

    private static void MakeToast()
    {
        if (Resources.Has<SceneObject>("FloatingTextPro_InfoNormal_Tip"))
            return;
        var template = SceneObject.NewTemplate("FloatingTextPro_InfoNormal_Tip");
        var texts = new List<WorldText>();
        for (int i = 0; i < 3; i++)
            texts.Add(SceneObject.NewTemplate("Text " + i, template).Add(new WorldText { FontSize = 0.4f }));
        template.Add(new Localization_TextObjectToggler { m_plainTextObjs = [.. texts] });
        Resources.Put("FloatingTextPro_InfoNormal_Tip", template);
    }
}
