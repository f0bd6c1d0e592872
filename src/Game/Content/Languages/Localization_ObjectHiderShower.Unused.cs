/*
 * Sets its object active or inactive by the current language, once on creation and, if polling is
 * on, again after a language change.
 */
namespace Zuvivi.Content;

/// <summary>Shows its object only in English, or only in the other languages.</summary>
public sealed class Localization_ObjectHiderShower : Component
{
    [Authored]
    public bool m_pollForLanguageUpdate { get; set; }

    [Authored]
    public bool m_showInEnglish { get; set; }

    /// <summary>
    /// With the defaults, true here and false for English, the object is hidden in English and
    /// shown elsewhere.
    /// </summary>
    [Authored]
    public bool m_showInNonEnglish { get; set; } = true;
    /// <summary>
    /// Must not become readonly: LanguageWatch is a struct that changes itself, and calls would
    /// then work on a copy and forget the last language.
    /// </summary>
    private LanguageWatch language;

    /// <summary>
    /// The watch has no language yet, so it reports a change and the first state gets set.
    /// </summary>
    protected override void OnCreated() => Check(language.HasChanged());

    protected override void OnFrame()
    {
        if (m_pollForLanguageUpdate)
            Check(language.HasChangedAfterFrame());
    }

    /// <summary>
    /// Without a change the object is left alone, so an active state set by other code lasts until
    /// the next one.
    /// </summary>
    private void Check(bool hasChanged)
    {
        if (hasChanged)
            Object.SetActive(LanguageManager.CurrentLanguageIsEnglish ? m_showInEnglish : m_showInNonEnglish);
    }
}
