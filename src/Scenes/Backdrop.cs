namespace Zuvivi.Scenes;

/// <summary>What stands ready when a scene's method is called.</summary>
public enum Backdrop
{
    /// <summary>The whole game, in a new player's camp.</summary>
    Camp,

    /// <summary>A still piece of garden, the item definitions and the panel stack.</summary>
    Garden,

    /// <summary>Nothing: the scene builds all it shows.</summary>
    None,
}
