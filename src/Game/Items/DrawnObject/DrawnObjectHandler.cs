namespace Zuvivi.Items;

/// <summary>Hears of something that happened to an item.</summary>
public delegate void DrawnObjectHandler(DrawnObject item);
