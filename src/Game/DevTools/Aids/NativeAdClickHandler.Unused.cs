namespace Zuvivi.DevTools;

/// <summary>Takes a press and does nothing with it.</summary>
public sealed class NativeAdClickHandler : Component, IUiHandler;
