namespace Zuvivi.Presentation;

/// <summary>A hat for December.</summary>
public sealed class ChristmasHat : Component
{
    private const int DECEMBER = 12;

    protected override void OnStarted()
    {
        if (TimeUtils.LocalNow.Month != DECEMBER)
            Object.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (Get<SpriteRenderer>() is { } hat)
            hat.Enabled = false;
    }
}
