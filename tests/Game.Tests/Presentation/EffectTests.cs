using Zuvivi.Tests.Items;

namespace Zuvivi.Tests.Presentation;

/// <summary>Texts, flashes, particles and the little motions of items.</summary>
public sealed class EffectTests : GameTest
{
    [SetUp]
    public void OpenGarden() => Garden.Open("......", "......", "......");

    // Size after the text has grown.
    [TestCase("bonus", 525000, 3)]
    [TestCase("bonus", 1, 1)]
    [TestCase("bonus", 0, 1)]
    [TestCase("power", 4200, 4)]
    [TestCase("coins", 1, 1)]
    [TestCase("coins", 6, 2)]
    public void TextsGrowWithWhatTheyTell(string kind, int amount, float size)
    {
        var text = kind switch
        {
            "bonus" => FloatingText.CreateBonusPointsText("+", amount, FloatingTextManager.PointsAmountTemplates[0], default),
            "power" => FloatingText.CreateZuviviPowerUpAtLocation(default, amount),
            _ => FloatingText.CreateCurrencyFloatingText("+5", CurrencyID.Emblems, default, itemLevel: amount),
        };
        Garden.Run(0.7f);
        Assert.That(text!.Object.LocalScale.X, Is.EqualTo(size).Within(0.001f));
        Garden.Run(1.4f);
        Assert.That(text.IsDestroyed, Is.True);
    }

    [TestCase(3)]
    [TestCase(6)]
    public void TextsOfAChainReactionDontCoverEachOther(float zoom)
    {
        var item = Garden.Put("Flower_1", 2, 1);
        (Camera.Main!.Size, Camera.Main.Object.Position) = (zoom, item.Position3D with { Z = -10 });
        foreach (int points in new[] { 10, 36, 104, 272 })
        {
            Garden.Run(0.45f);
            FloatingText.CreateObjectMatchedPointsText(points, FloatingTextManager.PointsAmountTemplates[0], item);
        }
        FloatingText.CreateChainText("Misc/Combo_4B", 4, item.Position3D);
        Garden.Run(0.5f);
        Toast.Hide();
        var boxes = World
            .Current.FindAll<FloatingText>()
            .Select(static text => text.Object.GetBelow<WorldText>()!.Bounds)
            .OrderBy(static box => box.Center.Y)
            .ToList();
        Assert.That(boxes, Has.Count.EqualTo(5));
        for (int i = 1; i < boxes.Count; i++)
            Assert.That(boxes[i].Min.Y, Is.GreaterThan(boxes[i - 1].Max.Y - 0.15f));
    }

    [Test]
    public void ACurrencysSignIsAPictureBesideTheAmount()
    {
        var text = FloatingText.CreateCurrencyFloatingText("+$25", CurrencyID.Emblems, default, 1)!;
        Assert.That(text.Get<WorldText>()!.Text, Is.EqualTo("+25"));
        Assert.That(text.Object.FindChild("Sign")!.LocalPosition.X, Is.LessThan(-text.Get<WorldText>()!.WrittenWidth / 2));
        var points = FloatingText.CreateCurrencyFloatingText("+25", CurrencyID.Emblems, default, 1)!;
        Assert.That(points.Object.FindChild("Sign")!.Active, Is.False, "An event's points are no coins.");
    }

    [Test]
    public void FlashGivesEachSpriteItsOwnColoursBack()
    {
        var thing = new SceneObject("Thing");
        var (body, hat) = (thing.Add<SpriteRenderer>(), new SceneObject("Hat", thing).Add<SpriteRenderer>());
        (body.SharedMaterial, hat.SharedMaterial) = (new Material("Body", ShaderKind.Board), new Material("Hat", ShaderKind.Board));
        var (bodys, hats) = (body.SharedMaterial, hat.SharedMaterial);
        bodys.SetFloat("_Hue", 30);

        Flasher.NudgeHue(thing, flashAlso: true);
        Flasher.FlashWhite(thing);
        Assert.That(HSV.ExtractFrom(thing), Is.EqualTo(new HSV(210, 1, 1.5f)), "only one flash at a time");
        Garden.Run(0.3f);
        Assert.That((body.SharedMaterial, hat.SharedMaterial, Flasher.IsFlashing(thing)), Is.EqualTo((bodys, hats, false)));
    }

    [Test]
    public void ManyEventsAtOnceDontBlowAnItemUp()
    {
        var item = Garden.Put("Flower_1", 2, 1);
        Garden.Run(3);
        float most = 0;
        for (int i = 0; i < 40; i++)
        {
            ObjectAnim.PlayNewObjectAppear(item);
            ObjectAnim.PlayGrabbed(item);
            Garden.Run(0.01f);
            most = Math.Max(most, item.Object.LocalScale.X / item.m_restingScale.X);
        }
        Assert.That(most, Is.InRange(1.2f, 1.51f));
        Garden.Run(3);
        Assert.That(item.Object.LocalScale, Is.EqualTo(item.m_restingScale));
    }

    [Test]
    public void CostlyEffectsMakeRoomForOneAnother()
    {
        var effects = Enumerable.Range(0, 30).Select(_ => Costly()).ToList();
        Garden.Run(0.1f);
        Assert.That(effects.FindAll(static effect => effect.Exists()), Has.Count.EqualTo(26));
        foreach (var effect in effects.FindAll(static effect => effect.Exists()))
            effect.Destroy();
        Garden.Run(0.1f);
        var late = Costly();
        Garden.Run(0.1f);
        Assert.That(late.Exists(), Is.True);

        static SceneObject Costly()
        {
            var effect = new SceneObject("Effect");
            effect.Add(
                new CriticalMassRemoval { m_removalType = MassRemovalTypeID.MiscParticles, m_objectToRemoveForOptimization = effect }
            );
            return effect;
        }
    }

    [Test]
    public void LoopedEffectsAreKeptByTheirKeys()
    {
        var item = Garden.Put("Flower_1", 2, 1);
        Session.Log.Expect("Trying to add duplicate particle system");
        var effect = ParticleManager.AddLoopedParticlesTo("ParticleRoot_Zzz", item);
        Assert.That(ParticleManager.AddLoopedParticlesTo("ParticleRoot_Zzz", item), Is.EqualTo(effect));
        ParticleManager.RemoveLoopedParticlesFrom("ParticleRoot_Zzz", item, showErrors: true);
        Garden.Run(0.1f);
        Assert.That(effect.Exists(), Is.False);
    }

    [Test]
    public void IdleItemsBobUntilSomethingElseMovesThem()
    {
        var item = Garden.Put("Flower_1", 2, 1);
        var idle = item.Object.Add(new Component_BaseAnimTween { m_TweenPosY = 0.2f, m_animTimePos = 0.5f });
        item.m_baseAnimComponent = idle;
        Garden.Run(6);
        Assert.That(Tweener.IsRunning(item.Object, "BaseAnimTweenMove"), Is.True);
        idle.DisableAnim();
        Garden.Run(6);
        Assert.That(Tweener.IsRunning(item.Object), Is.False);
        Assert.That((idle.GetMovementBounds()!.Top, idle.GetMovementBounds()!.Bottom), Is.EqualTo((0.2f, 0f)));
    }

    [Test]
    public void OnlyTheFirstArrowOfAKindShows()
    {
        var arrows = Enumerable
            .Range(0, 2)
            .Select(static _ =>
            {
                var arrow = new SceneObject("Arrow");
                arrow.SetActive(false);
                new SceneObject("Place").Add(new BouncingArrow { ArrowType = HelpArrowTypeID.Friends, ArrowObj = arrow });
                return arrow;
            })
            .ToList();
        BouncingArrow.Enable(HelpArrowTypeID.Friends);
        Assert.That(arrows.Select(static arrow => arrow.Active), Is.EqualTo(new[] { true, false }));
        arrows[1].SetActive(true);
        BouncingArrow.Disable(HelpArrowTypeID.Friends);
        Assert.That(arrows.Select(static arrow => arrow.Active), Is.EqualTo(new[] { false, false }));
    }
}
