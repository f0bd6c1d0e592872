namespace Zuvivi.Scenes;

/// <summary>Texts in all languages of the game, and in many sizes.</summary>
internal sealed class TextScene : Component
{
    [Scene("texts", Backdrop.None)]
    public static void Open() => new SceneObject("Text scene").Add<TextScene>();

    private static readonly (string Language, string Text)[] languages =
    [
        ("en", "Merge three flowers to grow a bigger one!"),
        ("es", "¡Combina tres flores y haz crecer una más grande!"),
        ("de", "Füge drei Blumen zusammen: schöner wächst größer!"),
        ("nl", "Voeg drie bloemen samen en krijg een grotere!"),
        ("fr", "Réunis trois fleurs : ça en fait une très belle !"),
        ("it", "Unisci tre fiori e ne crescerà uno più grande!"),
        ("pt-BR", "Junte três flores e verá nascer uma maior, não é ótimo?"),
        ("ru", "Соедини три цветка — вырастет один большой!"),
        ("tr", "Üç çiçeği birleştir, daha büyüğü yetişsin, ığüşöç!"),
        ("zh-CN", "把三朵花合在一起，就能长出更大的花！"),
        ("zh-TW", "把三朵花合在一起，就能長出更大的花！"),
        ("ja", "花を三つ合わせると、もっと大きな花が咲くよ！"),
        ("ko", "꽃 세 송이를 합치면 더 큰 꽃이 피어요!"),
    ];

    protected override void OnCreated()
    {
        var backdrop = new SceneObject("Backdrop camera").Add<Camera>();
        (backdrop.IsMain, backdrop.Background, backdrop.LayerMask) = (true, Color.FromBytes(0x7f, 0xd0, 0xe6), Layers.Mask("Default"));
        backdrop.Size = 5.4f;
        foreach (var (text, x, color) in new[] { ("+25", 3.4f, Color.White), ("Super merge!", 6.2f, Color.FromBytes(0xff, 0xd8, 0x4a)) })
        {
            var rising = new SceneObject(text) { Position = new Vector3(x, -3.9f, 0) }.Add<WorldText>();
            (rising.Text, rising.Color, rising.FontSize, rising.SortingLayer) = (text, color, 0.5f, "Floating Text");
        }
        // Over things on the board, 240 units are a world unit.
        var meter = new SceneObject("Meter") { Position = new Vector3(4.8f, -4.8f, 0), LocalScale = new Vector3(1 / 240f, 1 / 240f, 1) };
        DemoUi.Bar(meter, 0, 0, 480, 0.4f);
        DemoUi.Edged(meter, "Healing 4/10", 0, 2, 460, 50, DemoUi.Ink);
        var root = UiRoot.Create("CommonUIRoot", "CommonUI", cameraOrder: 10).Object;
        var panel = DemoUi.Picture(root, "ui_panel", -350, 0, 1120, 1020).Object;
        float y = 440;
        foreach (var (language, text) in languages)
        {
            DemoUi.Text(panel, language, -470, y, 100, 26, DemoUi.Berry);
            DemoUi.Text(panel, Fonts.CanShow(language) ? text : "(no font on this computer)", 60, y, 940, 34, align: TextAlign.Left);
            y -= 56;
        }
        var wrapped = DemoUi.Text(
            panel,
            "庭の花は、三つ合わせるともっと大きくなります。「大きな花」が咲いたら、妖精たちが集まってきますよ！[C92F5E]Long words[-] and lines wrap where each language allows it, and 한국어는 낱말 사이에서 줄을 바꿉니다.",
            0,
            -380,
            1000,
            30,
            align: TextAlign.TopLeft
        );
        wrapped.Overflow = TextOverflow.Wrap;

        y = 490;
        for (
            int size = 14;
            size <= 100;
            size +=
                    size < 30 ? 4
                    : size < 60 ? 8
                    : 16
        )
        {
            y -= size * 0.75f + 8;
            var plain = DemoUi.Text(root, $"{size} Bay", 230, y, 300, size, align: TextAlign.Left);
            (plain.Overflow, plain.Pivot) = (TextOverflow.Resize, new Vector2(0, 0.5f));
            DemoUi.Edged(root, $"{size} Shop", 750, y, 400, size, DemoUi.Ink);
            y -= size * 0.75f;
        }
    }
}
