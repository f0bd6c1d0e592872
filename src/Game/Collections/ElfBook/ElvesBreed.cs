namespace Zuvivi.Collections;

/// <summary>A row of the breed table. Its id is the chain term of the breed's eggs and elves.</summary>
/// <param name="Code">Identifies the breed in backups; 0 for none.</param>
public sealed record ElvesBreed(
    string id,
    MonsterTypeID type,
    RarityID rarity,
    float MarketPrice,
    string shortNameKey,
    int sortOrder,
    int Code
)
{
    public static ElvesBreed Empty { get; } = new("", default, default, 0, "", 0, 0);

    public static bool Exists(string id) => ElvesBreedLoader.ElvesBreedsDict.ContainsKey(id);
}
