namespace Zuvivi.Content;

/// <summary>
/// A text in the world that shows a term with untranslated parts round it, follows the language and can be recoloured.
/// Its first text object is the text itself, two more can be its coloured companions.
/// </summary>
public sealed partial class Localization_TextObjectToggler : Component
{
    public const string k_REPLACE_NUMBER_SIGN = "{#}";
    private const string TextLayer = "Floating Text";

    /// <summary>Another way to draw the text; it stays hidden.</summary>
    [Authored(Optional = true)]
    public SceneObject? m_sdfText { get; set; }

    [Authored(Optional = true)]
    public WorldText[] m_plainTextObjs { get; set; } = [];

    [Authored]
    public bool m_pollForLanguageUpdate { get; set; }

    private LanguageWatch language;
    private string m_locKey = "";
    private string m_unlocalizedPrepend = "";
    private string m_unlocalizedAppend = "";
    private string m_unlocalizedReplace = "";
    private InfoTextColorID colorID = InfoTextColorID.White;
    private Color[]? defaultColors;
    private Color? defaultOutline;

    public bool IsPlainTextMeshActive => Main is { } text && text.Object.Active;

    private WorldText? Main => m_plainTextObjs.Length > 0 ? m_plainTextObjs[0].OrNone() : null;

    /// <summary>Shows a term. Each "{#}" in it becomes the replacement.</summary>
    public void SetText_ByLocKey(string locKey, string prepend = "", string append = "", string replace = "", bool isShowLockKey = true)
    {
        m_locKey = locKey;
        if (locKey.Length == 0)
            return;
        (m_unlocalizedPrepend, m_unlocalizedAppend, m_unlocalizedReplace) = (prepend, append, replace);
        ShowTerm(isShowLockKey);
    }

    /// <summary>Shows a text as it is. The term shown before comes back when the language changes.</summary>
    public void SetText(string text, string prepend = "", string append = "")
    {
        if (Main?.Text == text)
            return;
        (m_unlocalizedPrepend, m_unlocalizedAppend) = (prepend, append);
        Show(prepend + text + append);
    }

    public string GetText() => Main?.Text ?? "";

    public SceneObject? GetActiveTextSceneObject() => IsPlainTextMeshActive ? Main!.Object : null;

    /// <summary>Gives the text and its two companions a look; White is the one they came with.</summary>
    public void SetColor(InfoTextColorID color)
    {
        if (color == colorID)
            return;
        colorID = color;
        defaultColors ??= [.. m_plainTextObjs.Select(text => text.Color)];
        (Color Text, Color Companions)? colors = color switch
        {
            InfoTextColorID.Blue => (Color.FromBytes(171, 231, 255), Color.FromBytes(0, 4, 75)),
            InfoTextColorID.Green => (Color.FromBytes(94, 255, 140), Color.FromBytes(0, 13, 6)),
            InfoTextColorID.Red => (Color.FromBytes(255, 178, 166), Color.FromBytes(58, 6, 14)),
            _ => null,
        };
        for (int i = 0; i < m_plainTextObjs.Length; i++)
            m_plainTextObjs[i].Color =
                colors is not var (text, companions) ? defaultColors[i]
                : i == 0 ? text
                : companions;
        // A text without companions draws its own outline, which takes their colour.
        if (m_plainTextObjs is [var only])
        {
            defaultOutline ??= only.EffectColor;
            only.EffectColor = colors?.Companions ?? defaultOutline.Value;
        }
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < m_plainTextObjs.Length; i++)
        {
            m_plainTextObjs[i].SortingLayer = TextLayer;
            m_plainTextObjs[i].OrderInLayer = i == 0 ? 2 : 1;
        }
        Check(language.HasChanged());
    }

    protected override void OnFrame()
    {
        if (m_pollForLanguageUpdate)
            Check(language.HasChangedAfterFrame());
    }

    private void Check(bool hasChanged)
    {
        if (!hasChanged)
            return;
        m_sdfText.OrNone()?.SetActive(false);
        for (int i = 0; i < m_plainTextObjs.Length; i++)
            m_plainTextObjs[i].Object.SetActive(i == 0);
        if (m_locKey.Length > 0)
            ShowTerm(true);
    }

    private void ShowTerm(bool isTermShown)
    {
        string text = m_unlocalizedPrepend + (isTermShown ? LocalizedText.Get(m_locKey) : "") + m_unlocalizedAppend;
        Show(m_unlocalizedReplace.Length > 0 ? text.Replace(k_REPLACE_NUMBER_SIGN, m_unlocalizedReplace, StringComparison.Ordinal) : text);
    }

    private void Show(string text)
    {
        foreach (var target in m_plainTextObjs)
            target.Text = text;
    }
}
