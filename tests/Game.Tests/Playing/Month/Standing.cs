namespace Zuvivi.Tests.Playing;

/// <summary>How far a camp is at the end of a visit.</summary>
/// <param name="LastArea">The letter of the last fog area that was opened.</param>
/// <param name="PuzzlePieces">Those of the season's puzzle.</param>
/// <param name="BookEntries">All that the item book has, found or not.</param>
internal sealed record Standing(
    int Power,
    char LastArea,
    int Breeds,
    int Wishes,
    int Levels,
    int PassLevel,
    int PuzzlePieces,
    int BookEntries
)
{
    public static Standing Of(Month month) =>
        new(
            DrawnObject.TotalZuviviPower,
            month
                .Doors.Keys.Where(static door => door.StartsWith("area ", StringComparison.Ordinal) && door.Length == "area A".Length)
                .Select(static door => door[^1])
                .DefaultIfEmpty('-')
                .Max(),
            DrawnObject.GetAllDrawnObjects().OfType<Monster>().Where(static elf => !elf.InFog).DistinctBy(ElvesBook.GetBreedId).Count(),
            Game.DailyQuestManager?.GetNumOfHelp() ?? 0,
            LevelDataManager.GetNumLevelsWon(),
            BattlePassActivity.Instance.GetCurrentLevel(),
            Enumerable.Range(0, SeasonPuzzleMgr.MaxTaskAmount).Count(SeasonPuzzleMgr.Instance.GetTaskState),
            BookChains.OfGarden().Sum(static chain => BookChains.Members(chain).Count())
        );

    public override string ToString() => $"{Breeds} breeds, {Wishes} wishes met, pass level {PassLevel}, {PuzzlePieces} puzzle pieces";
}
