namespace Zuvivi.Collections;

/// <summary>One breed in the creature book.</summary>
public sealed partial class ElvesBookTab(ElvesBreed breed, string template)
{
    public ElvesBreed breed { get; } = breed;

    /// <summary>The breed's egg.</summary>
    public string template { get; } = template;

    public bool isDiscovered { get; set; }

    public bool isSeen { get; set; }

    public string breedId => breed.id;

    public RarityID rarity => breed.rarity;

    public int order => breed.sortOrder;

    public string breedName => LocalizedText.Get(breed.shortNameKey);

    public bool IsInElfManual => MatchObjectDefinition.GetDefinition(template) is { InElfManual: true };
}
