namespace Zuvivi.Creatures;

/// <summary>Marks a button that casts a spell.</summary>
public sealed class Component_SpellButtonData : Component;
