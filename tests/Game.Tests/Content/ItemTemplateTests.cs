/*
 * Follows items from their table rows to templates and on to the objects of a loaded map. The
 * set-up runs the item loader to its end, because the tests look templates up by the ids that it
 * defines. One test opens a map and finds objects by position, and the others inspect the
 * templates themselves.
 */
using Zuvivi.Tests.Worlds;

namespace Zuvivi.Tests;

/// <summary>From a row, a picture and a mark on a map to a thing that stands on the board.</summary>
public class ItemTemplateTests : GameTest
{
    [SetUp]
    public void LoadItems()
    {
        var state = DataLoadStateID.MoreDataToLoad;
        float fraction = 0;
        // Progress lives in the two ref variables, so the call is repeated until it sets the state
        // to AllDataLoaded.
        Loop.While(() => state != DataLoadStateID.AllDataLoaded, () => MatchObjectDefinition.LoadMatchObjectDefs(ref state, ref fraction));
    }

    [Test]
    public void TheTestLevelLoadsAsItsMapIsDrawn()
    {
        Meadow.OpenMap(Resources.Load<TextFile>("Level_Test")!.Text);
        Assert.That(Meadow.Picture(), Is.EqualTo(new[] { "~..11..~", "...12..A", "......AA", ".......A", "........" }));
        string egg = "Zuvivi_Grass_0";
        string coin = "Magic_Coin_1_Root";
        Assert.That(Enumerable.Range(0, 8).Select(x => At(x, 0)), Is.EqualTo(new[] { egg, egg, null, coin, coin, coin, coin, coin }));
        // At adds 0.5 to reach the centre of a cell, so 4.5 and 1.5 become (5, 2), the corner
        // shared by columns 4 and 5 and rows 1 and 2.
        Assert.That(At(4.5f, 1.5f), Is.EqualTo("MonsterHouse_1"), "a house stands in the middle of its four cells");

        static string? At(float x, float y) =>
            World
                .Current.FindAll<DrawnObject>()
                .FirstOrDefault(item => Vector2.Distance(item.Position2D, Board.MapGridToWorld(x + 0.5f, y + 0.5f)) < 0.01f)
                ?.GetTemplateName;
    }

    [TestCase("Dreamflower_1", "Dreamflower_1", typeof(DrawnObject))]
    [TestCase("MonsterHouse_1", "MonsterHouse_1", typeof(Component_MonsterHome))]
    [TestCase("Life_Orb_1_Root", "Life_Orb_1", typeof(DrawnObject))]
    [TestCase("Loot_Orb_1_Root", "Loot_Orb_1", typeof(LootOrb))]
    public void ARowWithoutATemplateFileGetsThePatternOfItsKind(string id, string inner, Type part)
    {
        var template = TemplateDB.GetTemplate(id)!;
        Assert.That(template, Is.SameAs(TemplateDB.GetTemplate(id)));
        Assert.That(template.Name, Is.EqualTo(id));
        // Single also fails if two children carry a DrawnObject.
        Assert.That(template.Children.Single(child => child.Get<DrawnObject>() is not null).Name, Is.EqualTo(inner));
        Assert.That(template.Children.SelectMany(child => child.Components).Any(part.IsInstanceOfType));
    }

    /// <summary>
    /// A missing template yields null, which is "not true" as well, so its id is listed as a
    /// failure. A sprite on a renderer named Shadow doesn't count as visible.
    /// </summary>
    [Test]
    public void EveryItemCanBeMadeAndSeen() =>
        Assert.That(
            MatchObjectDefinition.Definitions.Keys.Where(id =>
                TemplateDB
                    .GetTemplate(id)
                    ?.GetAllBelow<SpriteRenderer>(includeInactive: true)
                    .Exists(renderer => renderer.Sprite is not null && renderer.Name != "Shadow") != true
            ),
            Is.Empty
        );
}
