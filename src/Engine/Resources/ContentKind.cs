namespace Zuvivi.Engine;

/// <summary>What a name in code stands for.</summary>
public enum ContentKind
{
    /// <summary>A row of the item, elf or enemy sheets.</summary>
    Item,

    /// <summary>An item or a loot table.</summary>
    Loot,

    /// <summary>Anything that can be made by name: a template, such as an effect, or an item.</summary>
    Template,

    /// <summary>A template of the interface; an item won't do.</summary>
    Panel,

    Picture,

    /// <summary>A sound, a song or a bundle of sounds.</summary>
    Sound,

    Level,

    /// <summary>A live event.</summary>
    Event,

    Term,

    /// <summary>No name, but what players read: a literal with words in it should be a term.</summary>
    Shown,

    /// <summary>For generic loaders: a template, picture or sound, as the method's type argument says.</summary>
    OfTypeArgument,

    /// <summary>Holds other text as well as names: the check doesn't follow strings through it.</summary>
    Mixed,
}
