using SkiaSharp;

namespace Zuvivi.Tests;

public class ResourceTests : EngineTest
{
    private static byte[] Png(int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    private static MemorySource Garden()
    {
        var source = new MemorySource();
        source.Write(
            "index.txt",
            "scale 1\nelf 0 10 20 30 40 15 40 12 #8000000000000fff\nelf/head 0 1 1 4 4 2 2 0\nui_panel 1 0 0 64 64 32 32 0 20 21 22 23\n"
        );
        source.Write("page0.png", Png(128, 64));
        source.Write("page1.png", Png(64, 64));
        source.Write("map.png", Png(300, 100));
        source.Write("Level_Home.xml", "\uFEFF<map/>");
        source.Write("Rain.fx", "drops");
        source.Write("materials.txt", "// comment\nResource_Material_HSV Board _Hue=180\nBad Shiny\n");
        source.Write("broken.wav", "nothing");
        return source;
    }

    [Test]
    public void SpritesAreCutFromTheirPages()
    {
        Resources.Add(new ContentLibrary(Garden()));
        var elf = Resources.Load<Sprite>("elf")!;
        Assert.Multiple(() =>
        {
            Assert.That((elf.Texture.Width, elf.Texture.Height, elf.Area), Is.EqualTo((128, 64, new Rect(10, 20, 30, 40))));
            Assert.That(
                (elf.Bounds.Min, elf.Bounds.Max, elf.ShadowWidth),
                Is.EqualTo((new Vector3(-0.15f, 0, 0), new Vector3(0.15f, 0.4f, 0), 0.12f))
            );
            Assert.That(elf.OpaqueFields, Is.EqualTo(0x8000000000000FFF));
            Assert.That(Resources.Load<Sprite>("elf/head")!.Texture, Is.SameAs(elf.Texture));
            Assert.That(Resources.Load<Sprite>("elf"), Is.SameAs(elf));
            Assert.That(Resources.Load<Sprite>("ui_panel")!.Border, Is.EqualTo(new Vector4(20, 21, 22, 23)));
            Assert.That(Resources.Load<Sprite>("map")!.Area, Is.EqualTo(new Rect(0, 0, 300, 100)), "a picture by itself");
            Assert.That((Resources.Load<Texture>("elf")!.Width, Resources.Load<Texture>("map")!.Width), Is.EqualTo((30, 300)));
        });
    }

    [TestCase("Level_Home", ExpectedResult = "<map/>")]
    [TestCase("Levels/Level_Home", ExpectedResult = "<map/>")]
    [TestCase("Level_Home.xml", ExpectedResult = "<map/>")]
    [TestCase("Rain", ExpectedResult = "drops")]
    [TestCase("level_home", ExpectedResult = null)]
    [TestCase("page0", ExpectedResult = null)]
    public string? TextsAreFoundByTheirNames(string name)
    {
        Resources.Add(new ContentLibrary(Garden()));
        Assert.That(Resources.Has<TextFile>(name), Is.EqualTo(Resources.Load<TextFile>(name) is not null));
        return Resources.LoadAsync<TextFile>(name).Result?.Text;
    }

    [Test]
    public void MaterialsComeAsTheirFileSays()
    {
        Resources.Add(new ContentLibrary(Garden()));
        var hsv = Resources.Load<Material>("Resource_Material_HSV")!;
        Assert.That((hsv.Shader, hsv.GetFloat("_Hue"), hsv.GetFloat("_Value")), Is.EqualTo((ShaderKind.Board, 180, 1)));
        Session.Log.Expect("Material \"Bad\" can't be read");
        Assert.That((Resources.Load<Material>("Bad"), Resources.Load<Material>("None")), Is.EqualTo(((Material?)null, (Material?)null)));
    }

    [Test]
    public void TheFirstSourceWinsAndPutOverridesAll()
    {
        var more = new MemorySource();
        more.Write("Rain.txt", "more");
        more.Write("Snow.txt", "snow");
        Resources.Add(new ContentLibrary(Garden()));
        Resources.Add(new ContentLibrary(more));
        Resources.Put("Hail", new TextFile("Hail", "hail"));
        Assert.That(
            ((string[])["Rain", "Snow", "Hail"]).Select(name => Resources.Load<TextFile>(name)!.Text),
            Is.EqualTo(new[] { "drops", "snow", "hail" })
        );
        Assert.That(Resources.Names<TextFile>(), Is.SupersetOf(new[] { "Hail", "Level_Home", "Rain", "Snow" }));
    }

    [Test]
    public void ADamagedFileIsReportedAndReadsAsNone()
    {
        Resources.Add(new ContentLibrary(Garden()));
        Session.Log.Expect("Sound \"broken\" can't be read: broken is no WAV file.");
        Assert.That(Resources.Load<Sound>("broken"), Is.Null);
        Assert.That(ContentLibrary.Open(Path.GetTempPath() + "no-such.pack"), Is.Null);
    }
}
