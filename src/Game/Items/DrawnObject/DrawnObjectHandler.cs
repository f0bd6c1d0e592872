namespace Zuvivi.Items;

/// <summary>A listener for item events.</summary>
public delegate void DrawnObjectHandler(DrawnObject item);
