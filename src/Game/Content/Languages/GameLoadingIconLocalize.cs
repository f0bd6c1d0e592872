namespace Zuvivi.Content;

/// <summary>Places the logo on the loading screen. The English one stands a little higher.</summary>
public sealed class GameLoadingIconLocalize : Component
{
    private const float HeightShare = 0.3f;
    private const float EnglishRise = 30;

    protected override void OnStarted()
    {
        float height = MathF.Ceiling(Object.GetAbove<UiRoot>()?.Height ?? 0);
        bool isTranslated = !LanguageManager.CurrentLanguageIsEnglish && Language.OfCode(LanguageManager.CurrentLanguageCode) is not null;
        Object.LocalPosition = new Vector3(0, HeightShare * height + (isTranslated ? 0 : EnglishRise), 0);
    }
}
