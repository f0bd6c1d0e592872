using Zuvivi.Tests.Worlds;

namespace Zuvivi.Tests.Hud;

public sealed class CurrencyBarTests : GameTest
{
    private static UIPanel_MainPanel Open()
    {
        Meadow.Open("...", "...");
        Currencies.Init();
        var panel = CommonUISystem.Instance!.mainPanel!;
        foreach (var currency in new[] { CurrencyID.Emblems, CurrencyID.Premium })
            Currencies.currentShowCountDict[currency] = 0;
        return panel;
    }

    [TestCase(0, 100, new[] { 4, 7, 10 })]
    [TestCase(0, 10, new[] { 1, 2, 3 })]
    [TestCase(200, 100, new[] { 180, 164, 152 })]
    [TestCase(5, 5, new[] { 5, 5, 5 })]
    public void AmountsAreCountedFrameByFrame(int from, int to, int[] steps)
    {
        var bar = Open().Bar_Coins!;
        Currencies.Emblems = to;
        Currencies.currentShowCountDict[CurrencyID.Emblems] = from;
        var seen = steps.Select(_ =>
        {
            Meadow.Run(1 / 60f);
            return int.Parse(bar.m_valueLabel!.Text);
        });
        Assert.That(seen.ToArray(), Is.EqualTo(steps));
        Meadow.Run(5);
        Assert.That(bar.m_valueLabel!.Text, Is.EqualTo($"{to}"));
    }

    // Coins and gems granted together: each bar waits for its own icons, and none waits forever.
    [Test]
    public void BarsWaitForTheirIcons()
    {
        var panel = Open();
        Currencies.Emblems = 100;
        Currencies.Premium = 50;
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Emblems);
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Premium);
        Meadow.Run(0.2f);
        Assert.That((panel.Bar_Coins!.PauseCurrentShowCount, panel.Bar_Premium!.PauseCurrentShowCount), Is.EqualTo((true, true)));
        Meadow.Run(8);
        Assert.That((panel.Bar_Coins.m_valueLabel!.Text, panel.Bar_Premium.m_valueLabel!.Text), Is.EqualTo(("100", "50")));
    }

    [Test]
    public void IconsReachTheirBarAlsoInLongFrames()
    {
        var panel = Open();
        foreach (int framesPerSecond in new[] { 4, 8, 10 })
        {
            EffectManager.CreateMainFaceFlyingEffect(panel.Bar_Premium!, 30);
            for (int i = 5 * framesPerSecond; i > 0; i--)
                World.Current.RunFrame(1f / framesPerSecond);
            Assert.That(
                panel.MainfaceEffectPoint!.GetAllBelow<EffectFlyCurrencyBar>().Count(static icon => icon.IsFlying),
                Is.Zero,
                $"{framesPerSecond}"
            );
        }
    }

    [TestCase(495, 6)]
    [TestCase(350, 18)]
    [TestCase(500, 0)]
    public void MoreFreeStorageSendsMoreFlyingIcons(int shown, int icons)
    {
        var panel = Open();
        Currencies.currentShowCountDict[CurrencyID.Emblems] = shown;
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Emblems);
        Assert.That(panel.MainfaceEffectPoint!.GetAllBelow<EffectFlyCurrencyBar>(), Has.Count.EqualTo(icons));
    }
}
