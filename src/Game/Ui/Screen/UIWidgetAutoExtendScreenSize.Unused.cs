namespace Zuvivi.Ui;

/// <summary>Makes a widget as large as any screen, about the middle.</summary>
public sealed class UIWidgetAutoExtendScreenSize : Component
{
    private const float halfWidth = 1920;
    private const float halfHeight = 1080;

    protected override void OnStarted() => Object.Get<Widget>()?.SetRect(-halfWidth, -halfHeight, halfWidth * 2, halfHeight * 2);
}
