using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Playing;

/// <summary>The first camp as a game: who plays sensibly gets on, and nothing is lost.</summary>
public sealed class CampTests : SavedGameTest
{
    [Test]
    public void ASensiblePlayerOpensTheFirstAreasAndGoesOnThreeDaysLater()
    {
        string[] left;
        using (var game = new RunningGame(Folder).StartUp())
        {
            Play(FogGroupID.D, 20, goesOut: true);
            Rest();
            left = Things();
            World.Current.TellQuit();
        }
        using (var later = new RunningGame(Folder))
        {
            later.Host.Clock.Advance(TimeSpan.FromDays(3));
            later.StartUp();
            Assert.That(Things(), Is.EquivalentTo(left));
            Play(FogGroupID.E, 15, goesOut: true);
        }
    }

    [Test]
    public void AFullCampStaysPlayable()
    {
        using var game = new RunningGame(Folder).StartUp();
        Play(FogGroupID.C, 10);
        string[] kinds = ["Fruit_Plum", "Bush_1", "Green_Tree_1", "Mushroom_1", "Zuvivi_Grass_0"];
        for (int i = 0; Board.Instance!.EmptyLivingCells is [var cell, ..]; i++)
            MatchObjectDefinition.GetDefinition(kinds[i % kinds.Length])!.CreateInMetaCell(new MetaCell(cell));
        // What comes now comes in bubbles, and waits.
        DrawnObject.AddItemToFreeCell("Treasure_Chest", null, showTip: false, allowLootOrb: true, followTarget: false);
        game.Host.Frames(60);
        Assert.That(DrawnObject.CategoryObjects[CategoryID.LootOrbs], Is.Not.Empty);

        Play(FogGroupID.D, 15);
    }

    [Test]
    public void WindLootIsCaughtWithATap()
    {
        using var game = new RunningGame(Folder).StartUp();
        Play(FogGroupID.C, 10);
        DrawnObject? seed = null;
        Assert.That(
            game.Host.FramesUntil(() => (seed = DrawnObject.GetDefObject("Floating_Seed_Root")?.Find(IsInView)) is not null, 36000),
            Is.True
        );
        game.Host.Hand.Tap(seed!.DrawnCenter);
        game.Host.Frames(60);
        Assert.That(seed.Exists(), Is.False);

        static bool IsInView(DrawnObject item) =>
            ScriptedHand.PixelOf(item.DrawnCenter) is var at
            && at.X > Screen.Width * 0.4f
            && at.X < Screen.Width * 0.9f
            && at.Y > Screen.Height * 0.2f
            && at.Y < Screen.Height * 0.8f;
    }

    private static void Play(FogGroupID goal, int minutes, bool goesOut = false)
    {
        var player = new SensiblePlayer { GoesOut = goesOut };
        player.Play(minutes * 60, () => !Board.Instance!.m_fogMap!.IsExistFogArea(goal));
        Assert.That(Board.Instance!.m_fogMap!.IsExistFogArea(goal), Is.False, () =>
            $"{goal} never opened\n" + string.Join('\n', player.Diary)
        );
    }

    // Until nothing is on its way any more.
    private static void Rest()
    {
        Game.CampAutonomyOn = false;
        for (int i = 0; i < 1200; i++)
            World.Current.RunFrame(1 / 30f);
        Game.CampAutonomyOn = true;
    }

    private static string[] Things() =>
        [
            .. DrawnObject
                .GetAllDrawnObjects()
                .Where(static item => !item.InFog && item.ShouldSave())
                .Select(static item => $"{item.GetTemplateName} {item.m_metaCell?.Anchor?.UniqueCellID}"),
        ];

    [Test]
    public void AGameKilledInTheMidstOfPlayIsFoundAsItWasSaved()
    {
        var game = new RunningGame(Folder).StartUp();
        for (int i = 0; i < 8; i++)
        {
            new SensiblePlayer().Play(5 + i * 3);
            game.Host.Frames(1 + i * 11);
            string before = Inventory();
            QVSaveLoad.AutoSaveLevel();
            game.Dispose();
            game = new RunningGame(Folder).StartUp();
            Assert.That(Inventory(), Is.EqualTo(before));
        }
        game.Dispose();

        // Without fog, what only drifts by, and what is gone already but for its looks.
        static string Inventory() =>
            $"{Currencies.Emblems} {Currencies.Stone} {Currencies.Premium} {Currencies.Energy} {DrawnObject.TotalZuviviPower} "
            + string.Join(
                ' ',
                DrawnObject
                    .GetAllDrawnObjects()
                    .Where(static item =>
                        item is { InFog: false, IsFogArea: false, IsIcon: false, Definition: { Saves: true, IsFog: false } }
                        && item.MatchState is not (MatchStateID.Dying or MatchStateID.Death or MatchStateID.FlyingToUI)
                        && !item.HasCategory(CategoryID.LifeParticles)
                    )
                    .CountBy(static item => item.GetTemplateName)
                    .OrderBy(static kind => kind.Key, StringComparer.Ordinal)
                    .Select(static kind => $"{kind.Key}*{kind.Value}")
            );
    }
}
