namespace Zuvivi.Collections;

/// <summary>Loads the breed tables and finds breeds by id and by code.</summary>
public static class ElvesBreedLoader
{
    public const string FILE_MAIN = "Breeds";
    public const string FILE_EVENT = "Breeds_Event";

    public static Dictionary<string, ElvesBreed> ElvesBreedsDict => Session.Of<State>().ById;

    public static Dictionary<int, string> breedCodeDict => Session.Of<State>().IdByCode;

    /// <returns>The breeds in table order. Of two rows with one id the first counts.</returns>
    public static ElvesBreed[] Load(params string[] sheets)
    {
        ElvesBreedsDict.Clear();
        breedCodeDict.Clear();
        List<ElvesBreed> breeds = [];
        foreach (var row in new ExcelTextDatabase(sheets).Rows)
        {
            var breed = new ElvesBreed(
                row["Breed Chain ID"],
                row["Type"].Enum<MonsterTypeID>(),
                row["Rarity"].Enum<RarityID>(),
                row["MarketPrice"].Float(),
                row["Short Name Key"],
                row["Sort Order"],
                row["Code"]
            );
            if (string.IsNullOrEmpty(breed.id) || !ElvesBreedsDict.TryAdd(breed.id, breed))
                continue;
            breeds.Add(breed);
            if (breed.Code != 0)
                breedCodeDict.TryAdd(breed.Code, breed.id);
        }
        return [.. breeds];
    }

    public static ElvesBreed GetBreed(string id) => ElvesBreedsDict.GetValueOrDefault(id, ElvesBreed.Empty);

    /// <summary>The sort order of the breed whose eggs a nest gives; null without one. A breed's nest and egg differ only in the ending of their ids.</summary>
    public static int? GetSortOrderOfNest(MatchObjectDefinition nest) =>
        MatchObjectDefinition.GetDefinition(nest.TemplateName.Replace("_Nest", "_0", StringComparison.Ordinal)) is { } egg
            ? ElvesBreedsDict.GetValueOrDefault(egg.m_locKey_Chain)?.sortOrder
            : null;

    private sealed class State
    {
        public readonly Dictionary<string, ElvesBreed> ById = [];
        public readonly Dictionary<int, string> IdByCode = [];
    }
}
