namespace Zuvivi.Collections;

/// <summary>Builds the creature book and its entries from the board.</summary>
public static class ElvesBookBuilder
{
    public static ElvesBook BuildBook(SaveData_ElvesBook? saveData) => new(GameData.breeds, GetAllObjs(), saveData);

    /// <summary>The living eggs that belong to a chain, then all elves.</summary>
    public static List<DrawnObject> GetAllObjs() =>
        [
            .. DrawnObject
                .Owned(CategoryID.Eggs)
                .Where(static egg => !egg.Dead && ElvesBook.GetBreedId(egg).Length > 0)
                .Union(Monster.Monsters),
        ];

    public static ElvesBookTab BuildBreed(ElvesBreed breed) => new(breed, GetEggTemplate(breed.id));

    public static ElvesBookItem? BuildItem(DrawnObject item) =>
        item is Monster elf ? BuildItemZuvivi(elf)
        : IsEgg(item) ? BuildItemEgg(item)
        : null;

    /// <summary>An elf without a name gets one here and keeps it.</summary>
    public static ElvesBookItem BuildItemZuvivi(Monster elf)
    {
        if (string.IsNullOrEmpty(elf.FirstName))
            elf.FirstName = ElfNames.Any();
        return new(elf.Definition!, ElvesBookItem.Type.Zuvivi)
        {
            guid = elf.GUID,
            name = elf.FirstName,
            zuviviEnergy = elf.m_workCapacityLeft,
        };
    }

    public static ElvesBookItem BuildItemEgg(DrawnObject egg) => new(egg.Definition!, ElvesBookItem.Type.Egg) { guid = egg.GUID };

    public static ElvesBookItem BuildItemEgg_ByDefinition_WithoutGUID(MatchObjectDefinition definition) =>
        new(definition, ElvesBookItem.Type.Egg);

    public static ElvesBookItem BuildItemElves_ByDefinition_WithoutGUID(MatchObjectDefinition definition) =>
        new(definition, ElvesBookItem.Type.Zuvivi);

    /// <summary>The first member of the breed's chain, or the egg that follows a fragment; empty when there is none.</summary>
    public static string GetEggTemplate(string breedId)
    {
        if (GetChain(breedId) is not { ChainSize: > 0 } chain)
            return "";
        if (chain.Chain[0] is { } first)
            return (first.HasCategory(CategoryID.EggsFragment) && chain.Chain[1] is { IsEgg: true } egg ? egg : first).TemplateName;
        MyDebug.LogErrorSp($"[{nameof(GetEggTemplate)}]error,breedId:{breedId}");
        return "";
    }

    internal static DiscoveryChain? GetChain(string breedId) => DiscoveryChain.DiscoveryChains[LanguageManager.GetEnglish(breedId)];

    internal static bool IsEgg(DrawnObject item) => item.Definition?.HasCategory(CategoryID.Eggs) == true;
}
