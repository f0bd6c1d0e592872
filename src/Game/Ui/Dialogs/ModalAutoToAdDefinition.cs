/*
 * Carries the data for the UIPanel_AutoToAd panel. Texts, callbacks and reward type go into
 * inherited properties that can still be changed, while the delay, tag, id and interval are fixed
 * at construction. It only stores the delay and starts no timer itself.
 */
namespace Zuvivi.Ui;

/// <summary>Offers an advert, which begins by itself after a while.</summary>
public sealed class ModalAutoToAdDefinition : ModalGeneric1ButtonDefinition
{
    public ModalAutoToAdDefinition(
        string headerText,
        string bodyText,
        float delaySeconds,
        Action? eventPlayerConfirmed,
        Action? eventCancelled,
        AdManager.ADTag aDTag,
        bool useIntervel,
        string adID,
        TimeSpan interval,
        ADRewardType aDRewardType
    )
        : base("UIPanel_AutoToAd")
    {
        // The builders change this object and return it, so the result can be dropped.
        // eventCancelled is stored as CloseCallback.
        this.SetTexts(headerText, bodyText).SetCallbacks(eventPlayerConfirmed, eventCancelled);
        (DelayTime, adRewardType, ADTag, this.useIntervel, this.adID, this.interval) = (
            delaySeconds,
            aDRewardType,
            aDTag,
            useIntervel,
            adID,
            interval
        );
    }

    /// <summary>Seconds until the advert begins.</summary>
    public float DelayTime { get; }

    /// <summary>
    /// Both labels are read when the definition is made, so a later change of language does not
    /// reach it.
    /// </summary>
    public string leftLabel { get; } = LocalizedText.Dialog_AutoToAd_NoThanks;

    public string rightLabel { get; } = LocalizedText.Dialog_AutoToAd_Play;

    public AdManager.ADTag ADTag { get; }

    /// <summary>The pause between adverts of this place counts.</summary>
    public bool useIntervel { get; }

    public string adID { get; }

    public TimeSpan interval { get; }
}
