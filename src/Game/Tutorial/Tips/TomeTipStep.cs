namespace Zuvivi.Tutorial;

/// <summary>One page of a tip.</summary>
/// <param name="GetPos">Where its icons stand, from their usual place.</param>
/// <param name="GetSize">The scale of its icons.</param>
public sealed record TomeTipStep(
    int PageNumber,
    string m_locKey_header,
    string m_locKey_body,
    string SpeakerTemplate,
    string FocalObjectTemplate,
    HelpArrowTypeID ArrowID,
    Vector2 GetPos,
    Vector2 GetSize
)
{
    /// <summary>What it speaks of besides its focal object, and must not cover either.</summary>
    public string OtherObjectTemplate { get; init; } = "";

    public string Header => m_locKey_header.Length > 0 ? LocalizedText.Get(m_locKey_header) : "";
    public string Text => m_locKey_body.Length > 0 ? LocalizedText.Get(m_locKey_body) : "";
    public bool HasSpeaker => SpeakerTemplate.Length > 0;
    public bool HasFocalObject => FocalObjectTemplate.Length > 0;
}
