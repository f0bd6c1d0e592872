namespace Zuvivi.Foundation;

/// <summary>Small helpers over scene objects.</summary>
[Pending]
public static class Tools;
