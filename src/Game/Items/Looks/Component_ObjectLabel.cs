namespace Zuvivi.Items;

/// <summary>The text over an item.</summary>
public class Component_ObjectLabel : Component
{
    private const float k_verticalSpacer = 0.05f;
    private const string Template = "FloatingTextPro_ObjectLabel1";

    private sealed class State
    {
        /// <summary>The enabled labels, oldest first.</summary>
        public readonly List<Component_ObjectLabel> Labels = [];
    }

    private Localization_TextObjectToggler? m_textObjectToggler;
    private SceneObject? text;
    private DrawnObject? m_owner;
    private WorldText? letters;
    private LanguageWatch language;

    private static List<Component_ObjectLabel> Labels => Session.Of<State>().Labels;

    /// <summary>False while it would overlap an older label.</summary>
    public bool IsShown => letters.OrNone() is { Enabled: true };

    /// <summary>What was set: a term, or a text that is none. The record keeps this, not the translation.</summary>
    public string localeKey { get; private set; } = "";

    public string Text
    {
        get => m_textObjectToggler.OrNone()?.GetText() ?? "";
        set
        {
            if (m_textObjectToggler.OrNone() is { } toggler)
                toggler.SetText(value);
            else
                GuiManager.ErrorMessage("Null Text Object Toggler in Component_ObjectLabel for text: " + value);
        }
    }

    /// <summary>Where the text ends, so that other marks can stand over it.</summary>
    public float Top => letters.OrNone() is { } shown ? shown.Bounds.Max.Y : float.MinValue;

    public static Component_ObjectLabel Create(DrawnObject item, string text)
    {
        var label = item.Object.Add<Component_ObjectLabel>();
        label.m_owner = item;
        label.text = Globals.CreateFromTemplate(Template);
        label.m_textObjectToggler = label.text?.GetBelow<Localization_TextObjectToggler>(includeInactive: true);
        label.letters = label.text?.GetBelow<WorldText>(includeInactive: true);
        label.SetLabel(text);
        label.SetPosition();
        return label;
    }

    public void SetLabel(string text)
    {
        language.HasChanged();
        localeKey = text;
        Text = LocalizedText.Get(text) is { Length: > 0 } translated ? translated : text;
    }

    /// <summary>Puts it over the item, whose motions it follows.</summary>
    public void SetPosition()
    {
        if (m_owner.OrNone() is not { } owner || !text.Exists())
            return;
        text.Position = new Vector3(owner.X, Globals.GetTotalBounds(owner.Object).Max.Y + k_verticalSpacer, owner.Z);
        text.SetParent(owner.m_localPositionAnimTarget);
    }

    /// <summary>Takes the text away with the component.</summary>
    public void Remove()
    {
        text.OrNone()?.Destroy();
        Destroy();
    }

    public SaveData_ObjectLabelComponent GetSaveDataObject() => new() { m_labelText = localeKey };

    protected override void OnEnabled() => Labels.Add(this);

    protected override void OnDisabled() => Labels.Remove(this);

    // Orbs land side by side or on top of each other, and overlapping texts can't be read.
    protected override void OnLateFrame()
    {
        if (language.HasChanged())
            SetLabel(localeKey);
        if (letters.OrNone() is { } own && own.Enabled == OverlapsOlderLabel(own))
            own.Enabled = !own.Enabled;
    }

    private bool OverlapsOlderLabel(WorldText own)
    {
        foreach (var other in Labels)
        {
            if (other == this)
                break;
            if (other.IsShown && AreaOf(other.letters!).Overlaps(AreaOf(own)))
                return true;
        }
        return false;
    }

    private static Rect AreaOf(WorldText label)
    {
        var box = label.Bounds;
        return new Rect(box.Min.X, box.Min.Y, box.Size.X, box.Size.Y);
    }
}
