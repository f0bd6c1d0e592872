using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Collections;

/// <summary>The chains of nine, in which a nest stands between the elves of levels 4 and 7.</summary>
public sealed class SeasonBreedTests : SavedGameTest
{
    [Test]
    public void ThreeEldersMakeAStarNestThatGivesFiveStarlitElves()
    {
        using var game = new RunningGame(Folder).StartUp();
        game.Run("place Zuvivi_Ice_4_Root 3; wait 2");
        foreach (string breed in (string[])["Ice", "Green", "Sun", "Wood"])
            Assert.That(MatchObjectDefinition.GetDefinition($"Zuvivi_{breed}_0")!.ChainObj!.ChainSize, Is.EqualTo(9), breed);

        game.Click(CommonUISystem.Instance!.mainPanel!.Obj_ZuviviBookButton);
        var book = game.Panel<ElvesBookView>();
        game.Click(book.GetTab("Obj/Chain/Ice Zuvivis")!.Object);
        game.Click(book.GetItems()[1].Object.Find("Face/Merge"));
        game.Until(() => UIManager.GetCurrentActiveUI() is not (null or ElvesBookView));
        game.Host.Frames(40);
        game.Click(UIManager.GetCurrentActiveUI()!.Object.GetAllBelow<KitButton>().MaxBy(button => button.Object.Position.X)!.Object);
        game.Until(() => Count("Zuvivi_Ice_StarNest") == 1);

        var nest = DrawnObject.GetDefObject("Zuvivi_Ice_StarNest")![0];
        for (int tap = 0; tap < 5; tap++)
        {
            game.Host.Frames(40);
            nest.Tapped();
        }
        game.Until(() => Count("Zuvivi_Ice_7_Root") == 5 && Count("Zuvivi_Ice_StarNest") == 0);
    }

    private static int Count(string kind) => DrawnObject.GetObjectCountOfType(MatchObjectDefinition.GetDefinition(kind)!);
}
