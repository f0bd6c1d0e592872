namespace Zuvivi.Tests;

/// <summary>Languages and texts by term.</summary>
public class TextTests : GameTest
{
    [SetUp]
    public void Write()
    {
        Resources.Put(
            "Texts_en",
            new TextFile(
                "Texts_en",
                "[Script]\nButton_Okay: Fine\nTime Limit: Time: {0}\\nleft\n# a remark\n[UI]\nGreeting: Hello {#} and {#}\n"
            )
        );
        Resources.Put("Texts_de", new TextFile("Texts_de", "[Script]\r\nButton_Okay: Gut\r\n"));
        Resources.Put("Texts_pt-BR", new TextFile("Texts_pt-BR", "[Script]\nButton_Okay: Certo\n"));
    }

    [Test]
    public void ATermFallsBackToEnglishThenToItsKey()
    {
        LanguageManager.PlayerSelectedNewLanguage("Deutsch\r");
        Assert.That(
            (LocalizedText.Button_Okay, LocalizedText.Time_Limit, LocalizedText.Get("UI/Nothing")),
            Is.EqualTo(("Gut", "Time: {0}\nleft", "UI/Nothing"))
        );
        Assert.That(
            (LanguageManager.GetEnglish("Script/Button_Okay"), LanguageManager.GetEnglish("x"), LanguageManager.GetEnglish("")),
            Is.EqualTo(("Fine", "x", ""))
        );
        Assert.That(LanguageManager.GetCurrentLanguageName(), Is.EqualTo("Deutsch"));
    }

    [TestCase("", "de-AT", "de", "", Description = "the computer's language isn't remembered as a choice")]
    [TestCase("", "pt-PT", "pt-BR", "", Description = "any region will do")]
    [TestCase("", "fi", "en", "English", Description = "without texts English is remembered")]
    [TestCase("German", "fi-FI", "de", "German")]
    [TestCase("Klingon", "de", "de", "Klingon", Description = "a choice that has gone doesn't count")]
    public void TheGameStartsInTheRightLanguage(string remembered, string system, string code, string then)
    {
        Preferences.SetText("language", remembered);
        Application.Language = system;
        LanguageManager.Initialize();
        Assert.That((LanguageManager.CurrentLanguageCode, Localization.RememberedChoice), Is.EqualTo((code, then)));
    }

    [Test]
    public void TheCommandLinesLanguageOverridesTheChoiceWithoutReplacingIt()
    {
        Preferences.SetText("language", "German");
        Localization.StartCode = "fr";
        LanguageManager.Initialize();
        Assert.That((LanguageManager.CurrentLanguageCode, Localization.RememberedChoice), Is.EqualTo(("fr", "German")));
    }

    [TestCase("zh-CN", "zh-CN")]
    [TestCase("zh", "zh-CN")]
    [TestCase("zh_HK", "zh-TW")]
    [TestCase("zh-Hant-SG", "zh-TW")]
    [TestCase("en-GB", "en")]
    [TestCase("C", null)]
    public void TheClosestLanguageIsFound(string computer, string? code) => Assert.That(Language.Closest(computer)?.Code, Is.EqualTo(code));

    [Test]
    public void ATextInTheWorldFollowsTheLanguage()
    {
        var text = new SceneObject("text").Add<WorldText>();
        var toggler = new SceneObject("holder").Add(
            new Localization_TextObjectToggler { m_plainTextObjs = [text], m_pollForLanguageUpdate = true }
        );
        toggler.SetText_ByLocKey("UI/Greeting", "<", ">", "you");
        Assert.That(toggler.GetText(), Is.EqualTo("<Hello you and you>"));
        toggler.SetText_ByLocKey("Script/Button_Okay");
        LanguageManager.CurrentLanguageCode = "de";
        Frames(20);
        Assert.That(toggler.GetText(), Is.EqualTo("Fine"));
        Frames(1);
        Assert.That(toggler.GetText(), Is.EqualTo("Gut"));

        var own = text.Color;
        toggler.SetColor(InfoTextColorID.Green);
        Assert.That(text.Color, Is.Not.EqualTo(own));
        toggler.SetColor(InfoTextColorID.White);
        Assert.That(text.Color, Is.EqualTo(own));
    }

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            World.Current.RunFrame(1 / 60f);
    }
}
