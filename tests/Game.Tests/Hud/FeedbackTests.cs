using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Hud;

/// <summary>What the running game shows in answer to the player: counters, bars, hints, tips and dialogs.</summary>
public sealed class FeedbackTests : SavedGameTest
{
    private static UIPanel_MainPanel Panel => CommonUISystem.Instance!.mainPanel!;

    [Test]
    public void TheScoreCountsUpAfterAMerge()
    {
        using var game = Start();
        game.Host.Hand.Drag(Cell(17, 19), Cell(18, 19), 30);
        game.Host.Frames(400);
        Assert.That(Game.CurrentLevel!.TotalPoints, Is.GreaterThan(0));
        Assert.That(Panel.ScoreLabel_PointsAmount!.Text, Is.EqualTo($"{Game.CurrentLevel.TotalPoints}"));
    }

    [Test]
    public void AHomeThatWasLeftWithTheViewOnTheSeaOpensOnTheGarden()
    {
        using var game = Start();
        var seen = CameraManager.Instance!.Position;
        using var again = game.Restart();
        Assert.That(CameraManager.Instance!.Position, Is.EqualTo(seen), "a view of the garden stays");

        CameraManager.Instance!.Position = CameraManager.Instance.bounds.Max;
        using var last = again.Restart();
        Assert.That(Board.Instance!.LivingCells.Exists(static cell => CameraManager.Instance!.Shows(cell.Center, 0.25f)), Is.True);
    }

    [Test]
    public void TheCoinBarFillsAndWarnsWhenNearlyFull()
    {
        using var game = Start();
        var bar = Panel.Bar_Coins!;
        foreach (var (part, isNearlyFull, isFull) in new[] { (0.5f, false, false), (0.95f, true, false), (1f, true, true) })
        {
            Currencies.Emblems = (int)(bar.MaxValue * part);
            game.Host.Frames(200);
            Assert.That(
                (bar.m_iconNormal!.Object.Active, bar.m_iconMax!.Object.Active, bar.maxLabel!.Object.Active),
                Is.EqualTo((!isNearlyFull, isNearlyFull, isFull))
            );
            Assert.That((isNearlyFull ? bar.m_iconMax : bar.m_iconNormal).Fill, Is.EqualTo(part).Within(0.01));
        }
    }

    [Test]
    public void ANestShowsTheEggsThatAreLeft()
    {
        using var game = Start();
        var nest = Place(game, "Zuvivi_Crimson_Nest");
        var eggs = nest.Get<Component_Nest>()!.m_eggSceneObjectRenderers;
        for (int left = 5; left > 2; left--)
        {
            Assert.That(
                eggs.Count(egg => egg.ActiveInHierarchy && egg.Get<SpriteRenderer>()!.Sprite?.Name == "Zuvivi_Crimson_Nest_Egg"),
                Is.EqualTo(left)
            );
            // Not with a click: the eggs that come out may land in front of the nest.
            nest.TriggerTapBehavior();
            game.Host.Frames(60);
        }
    }

    [Test]
    public void AHintShowsWhatADraggedElfWouldDo()
    {
        using var game = Start();
        var flower = Place(game, "Dreamflower_4");
        flower.Definition!.ZuviviBreakable = true;
        var elf = MatchObjectDefinition.GetDefinition("Zuvivi_Grass_1_Root")!.CreateInstance()!;
        elf.SetRootPosition(flower.X + 2, flower.Y);
        game.Host.Frames(1);
        var handler = InLevel_UIEventHandler.Instance!;
        game.Host.Hand.Press(elf.Position3D + new Vector3(0, 0.2f, 0));
        game.Host.Hand.MoveTo(flower.Position3D + new Vector3(0, 0.3f, 0), 30);
        Assert.That(
            (handler.DropTargetInfo!.ActiveInHierarchy, handler.DropTargetText!.Text),
            Is.EqualTo((true, LocalizedText.ActionText_Destroy))
        );
        game.Host.Hand.Release();
        game.Host.Frames(2);
        Assert.That(handler.DropTargetInfo.ActiveInHierarchy, Is.False);
    }

    [Test]
    public void ADiscoveryTakesThePlaceOfTheOneThatStillShows()
    {
        using var game = Start();
        game.Run("open D; wait 3");
        var icon = Panel.discoveryIcon!;
        bool Rests() => Vector3.Distance(icon.Position, Panel.discoveryIconStartPosition!.Position) < 0.001f;
        Panel.SetDicoveryIcon("Mushroom_1");
        game.Host.Frames(420);
        Assert.That(Rests(), Is.False, "it flies to the book");
        Panel.SetDicoveryIcon("Mushroom_2");
        game.Host.Frames(300);
        Assert.That(
            (icon.ActiveInHierarchy, Rests(), icon.GetBelow<DrawnObject>()?.GetTemplateName),
            Is.EqualTo((true, true, "Mushroom_2"))
        );
        game.Host.Frames(240);
        Assert.That(icon.Active, Is.False);
    }

    [TestCase("ParticleRoot_HarvestActivity", 26)]
    [TestCase("ParticleRoot_OpenChest1", 36)]
    public void EffectsAreCapped(string effect, int most)
    {
        using var game = Start();
        var made = Enumerable.Range(0, 50).Select(_ => Globals.CreateFromTemplateAt(effect, Cell(17, 20))).ToArray();
        game.Host.Frames(3);
        Assert.That(made.Count(one => one.Exists()), Is.EqualTo(most));
    }

    [Test]
    public void ShortagesShowAMessage()
    {
        using var game = Start();
        Currencies.CanAffordOrTip(CurrencyID.Emblems, int.MaxValue);
        Assert.That(Tip(), Is.EqualTo("Not enough coins"));
        Monster.PopupWithNoElf();
        Assert.That(Tip(), Is.EqualTo(LocalizedText.Get("UI/Tip/NoElf")));

        static string Tip() => World.Current.Find("FloatingTextPro_InfoNormal_Tip")!.Get<WorldText>()!.Text;
    }

    [Test]
    public void VideosLowerAChestsPriceAndTheButtonConfirmsIt()
    {
        using var game = Start();
        int confirmed = 0;
        var dialog = Open();
        Assert.That((dialog.m_costLabel!.Text, dialog.m_lootInfoButton.Object.Active), Is.EqualTo(("2", false)));
        foreach (string price in new[] { "1", "0", "0" })
        {
            dialog.TakeOneGemOff();
            Assert.That(dialog.m_costLabel.Text, Is.EqualTo(price));
        }
        game.Host.Hand.Tap(dialog.Object.Find("Container/Window/CloseBtn")!);
        game.Host.Frames(60);
        dialog = Open();
        Assert.That(dialog.m_costLabel!.Text, Is.EqualTo(LocalizedText.Get("UI/Btn/Free")));
        game.Host.Hand.Tap(dialog.m_confirmButton!.Object);
        game.Host.Frames(60);
        Assert.That((confirmed, UIManager.HasUI), Is.EqualTo((1, false)));

        Component_ModalConfirmPurchase Open()
        {
            UIManager.Show(
                ModalDialogDefinition.Presets.PurchaseConfirmation(
                    "Open",
                    "Open it?",
                    CurrencyID.Premium,
                    2,
                    false,
                    MatchObjectDefinition.GetDefinition("Treasure_Chest"),
                    true,
                    () => confirmed++,
                    null,
                    true,
                    ADRewardType.ReduceOpenChestCost,
                    "7"
                )
            );
            game.Host.Frames(60);
            return World.Current.FindFirst<Component_ModalConfirmPurchase>()!;
        }
    }

    [TestCase(3, "+0%", "+3%")]
    [TestCase(15, "+10%", "+15%")]
    public void TheBuffPopupShowsBothValuesAndUncoversThePanelBelow(int value, string before, string after)
    {
        using var game = Start();
        UIUtil.ShowSimpleTipDialog("Below", "The panel below");
        game.Host.Frames(60);
        UIUtil.ShowBuffWindow(
            new RewardItemBuff("Fruit_Pear", 1, "") { configBuffList = { new BuffItem(default, value) } },
            hideFirstUI: true
        );
        game.Host.Frames(90);
        var popup = World.Current.FindFirst<ModalDialog_BuffInfo>()!;
        Assert.That((popup.oldLabel.Text, popup.newLabel.Text), Is.EqualTo((before, after)));
        game.Host.Hand.Tap(popup.closeBtn);
        game.Host.Frames(90);
        Assert.That(World.Current.FindFirst<PopupUIBase>(), Is.Not.Null.And.Not.SameAs(popup));
    }

    [Test]
    public void TheLockShakeShowsTheRedWarning()
    {
        using var game = Start();
        var warning = Panel.fadeInOutComponent.Get<SpriteWidget>()!;
        Panel.StartLockShake();
        game.Host.Frames(10);
        Assert.That(warning.Enabled && warning.Color.A < 1, Is.True, "it shows and pulses");
        Panel.StopLockShake();
        Assert.That(warning.Enabled, Is.False);
    }

    private RunningGame Start()
    {
        var game = new RunningGame(Folder).StartUp();
        game.Host.Frames(30);
        return game;
    }

    private static Vector3 Cell(int x, int y) => new(Board.MapGridToWorld(x + 0.5f, y + 0.5f), 0);

    private static DrawnObject Place(RunningGame game, string kind)
    {
        var item = MatchObjectDefinition
            .GetDefinition(kind)!
            .CreateInMetaCell(Board.Instance!.GetMetaCell(17, 20, 1, 1, OOBErrorTypeID.ShowIfAnyOOB)!)!;
        game.Host.Frames(30);
        return item;
    }
}
