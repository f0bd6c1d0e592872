namespace Zuvivi.Tests;

public sealed class TextTests : EngineTest
{
    private readonly TextLayout layout = new();

    [TestCase("one two three", 4f, "one|two|three")]
    [TestCase("one two three", 100f, "one two three")]
    [TestCase("first\nsecond\r\n", 100f, "first|second|")]
    [TestCase("a half-open door", 6f, "a half-|open door")]
    [TestCase("unbreakable", 3f, "unbr|eaka|ble", TestName = "A word too long for a line is cut")]
    [TestCase("12\u00A0345 coins", 4f, "12\u00A0345|coins")]
    public void LinesEndBetweenWords(string text, float width, string lines)
    {
        layout.Shape(text, markup: false, strong: false);
        layout.Wrap(width);
        Assert.That(Lines(), Is.EqualTo(lines));
    }

    [TestCase("花园很美。大家快来！", 5, "花园很美。|大家快来！")]
    [TestCase("「花」（庭）", 4, "「花」|（庭）")]
    [TestCase("정원이 아름다워요", 6, "정원이|아름다워요")]
    [TestCase("コイン100枚を集めよう", 5, "コイン100|枚を|集めよう")]
    [TestCase("時間がたつと元にもどります。", 9, "時間がたつと|元にもどります。")]
    [TestCase("庭のおまつりへ新しい花を受け取りに行こう", 8, "庭のおまつりへ|新しい花を|受け取りに行こう")]
    [TestCase("엘프가 한 시간 동안 지치지 않아요", 11, "엘프가 한 시간 동안|지치지 않아요")]
    [TestCase("새 정원사를 위한 꽃 둘", 8, "새 정원사를 위한|꽃 둘")]
    [TestCase("ゆりかご花の若葉", 6, "ゆりかご花の|若葉")]
    [TestCase("季節の木は8～10時に実る", 8, "季節の木は|8～10時に実る")]
    [TestCase("赤ちゃんのはらっこ", 6, "赤ちゃん|のはらっこ")]
    [TestCase("모자라면 상점에 들러 보세요.", 10, "모자라면 상점에|들러 보세요.")]
    [TestCase("次はハンマーを使う", 5, "次は|ハンマーを|使う")]
    public void AsianLinesFollowTheirOwnRules(string text, int letters, string lines)
    {
        Assume.That(Fonts.CanShow("ja") && Fonts.CanShow("ko"), "no font with Chinese, Japanese and Korean letters on this computer");
        layout.Shape(text, markup: false, strong: false);
        layout.Wrap(letters * 1.05f);
        Assert.That(Lines(), Is.EqualTo(lines));
    }

    [Test]
    public void MarksForColoursAreReadOnlyWhereAllowed()
    {
        layout.Shape("a[FF0000]b[00FF0080]c[-]d[-]e[zz]", markup: true, strong: false);
        Assert.That(new string(layout.Letters), Is.EqualTo("abcde[zz]"));
        var colors = layout
            .Glyphs.ToArray()
            .Take(5)
            .Select(glyph => glyph.Color < 0 ? "own" : layout.ColorOf(glyph.Color).Packed.ToString("X8"));
        Assert.That(colors, Is.EqualTo(new[] { "own", "FF0000FF", "8000FF00", "FF0000FF", "own" }));

        layout.Shape("[FF0000]b", markup: false, strong: false);
        Assert.That(new string(layout.Letters), Is.EqualTo("[FF0000]b"));
        layout.Shape(TextMarkup.Escape("[FF0000]b"), markup: true, strong: false);
        Assert.That(new string(layout.Letters), Is.EqualTo("[FF0000]b"));
        Assert.That(TextMarkup.Strip("[FF0000]b[-]!"), Is.EqualTo("b!"));
    }

    [Test]
    public void SizesScaleAndWrapWithoutAWindow()
    {
        var small = Fonts.Measure("Merge 3 flowers", 20);
        var large = Fonts.Measure("Merge 3 flowers", 40);
        Assert.That(large.X, Is.EqualTo(small.X * 2).Within(0.01f));
        Assert.That(Fonts.Measure("Merge 3 flowers", 20, small.X * 0.7f).Y, Is.EqualTo(small.Y * 2).Within(0.01f));
        Assert.That(Fonts.Measure("", 20), Is.EqualTo(new Vector2(0, 20 * Fonts.LineHeight)));
    }

    [Test]
    public void TheGamesOwnFontHasAllItsEuropeanLetters([Values("Zażółć gęślą", "Çığ öğüş", "Щенок ёжик", "Não é só", "¿Qué?")] string text)
    {
        layout.Shape(text, markup: false, strong: false);
        Assert.That(layout.Glyphs.ToArray(), Has.All.Matches<PlacedGlyph>(glyph => glyph.Id != 0));
    }

    private string Lines()
    {
        var lines = new List<string>();
        foreach (var line in layout.Lines)
            lines.Add(new string(layout.Letters[line.FirstLetter..line.EndLetter]).TrimEnd());
        return string.Join("|", lines);
    }
}
