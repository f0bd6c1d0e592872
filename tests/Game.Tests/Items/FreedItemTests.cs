namespace Zuvivi.Tests.Items;

/// <summary>What the dead land has covered comes back with it.</summary>
public sealed class FreedItemTests : GameTest
{
    [Test]
    public void AnItemHasItsColoursBackOnceItsLandLives()
    {
        Garden.Open("....", ".1..");
        var item = Garden.Put("Stone", 1, 0);
        var living = Garden.Put("Stone", 3, 0);
        Garden.Run(0.5f);
        var own = living.Get<SpriteRenderer>()!.Color;
        Assert.That((item.Dead, item.Get<SpriteRenderer>()!.Color == own), Is.EqualTo((true, false)));

        Garden.Board.GetCellByBoardIndex(1, 0)!.DeathComponent!.HitByInfiniteHeal();
        Garden.Run(6);
        Assert.That((item.Dead, item.Get<SpriteRenderer>()!.Color), Is.EqualTo((false, own)));
    }
}
