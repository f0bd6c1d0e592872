namespace Zuvivi.Worlds;

/// <summary>A bar that follows something in the world and shows how far it is.</summary>
public partial class Component_ProgressMeter : Component
{
    private const float k_meterZAddition = -1;
    private const float AboveAnchor = 0.3f;
    private const float LeftForScores = 0.3f;

    private SceneObject? m_positionRelativeTo;
    private float m_verticalDisplacement;
    private Vector3 m_lastPosition;
    private Action<ProgressBar, Label?>? _callback;

    /// <summary>What makes the size of the UI's units that of the world.</summary>
    public static Vector3 k_UItoWorldProgressMeterScale => new(1 / 240f, 1 / 240f, 1);

    /// <summary>The same scale for widgets with text: it grows as the camera zooms out.</summary>
    public static Vector3 ReadableScale => (k_UItoWorldProgressMeterScale * ReadableText.Factor) with { Z = 1 };

    [SharesLife]
    public SceneObject? ProgressBar { get; private set; }

    [SharesLife]
    public ProgressBar? ProgressBarSlider { get; private set; }

    /// <summary>The first label in the bar, if one was asked for.</summary>
    [SharesLife]
    public Label? OptionalLabel { get; private set; }

    /// <summary>It shows a score of the leaf event and stands further left.</summary>
    public bool isScore { get; set; }

    /// <summary>The drawn size of its anchor object, which scales the bar's offset.</summary>
    public float SizeOfAnchor { get; set; } = 1;

    public void Init(SceneObject anchor, string templateName, float verticalDisplacement, bool searchForLabel)
    {
        if (Globals.CreateFromTemplate(templateName) is { } bar)
            Init(anchor, bar, verticalDisplacement, searchForLabel);
    }

    /// <summary>Puts a bar over an object.</summary>
    public void Init(SceneObject anchor, SceneObject bar, float verticalDisplacement, bool searchForLabel)
    {
        (m_positionRelativeTo, ProgressBar, m_verticalDisplacement) = (anchor, bar, verticalDisplacement);
        bar.SetActive(true);
        if (Board.InWorldUIRoot is { } root)
        {
            bar.SetParent(root, keepWorldPlace: false);
            bar.SetLayerOfTree(root.Layer);
        }
        bar.LocalPosition = Vector3.Zero;
        bar.LocalRotation = Quaternion.Identity;
        bar.LocalScale = k_UItoWorldProgressMeterScale;
        ProgressBarSlider = bar.GetBelow<ProgressBar>(includeInactive: true);
        OptionalLabel = searchForLabel ? bar.GetBelow<Label>(includeInactive: true) : null;
        Place();
    }

    /// <summary>A callback that gets the bar and its label every frame.</summary>
    public Component_ProgressMeter CallOnUpdate(Action<ProgressBar, Label?> callback)
    {
        _callback = callback;
        return this;
    }

    /// <summary>Shows a part of the whole.</summary>
    public void ShowProgress(float part)
    {
        if (ProgressBarSlider.Exists())
            ProgressBarSlider.Value = part;
    }

    /// <summary>Destroys the bar and the meter.</summary>
    public void DetachProgressBar()
    {
        if (!ProgressBar.Exists())
            return;
        ProgressBar.Destroy();
        Destroy();
    }

    /// <summary>Destroys only the meter.</summary>
    public virtual void Detach() => Destroy();

    protected override void OnFrame()
    {
        if (HasBar())
            _callback?.Invoke(ProgressBarSlider!, OptionalLabel.OrNone());
    }

    protected override void OnLateFrame()
    {
        if (HasBar())
            Place();
    }

    private bool HasBar()
    {
        if (ProgressBar.Exists() && ProgressBarSlider.Exists())
            return true;
        Destroy();
        return false;
    }

    private void Place()
    {
        if (!m_positionRelativeTo.Exists())
            return;
        var target =
            m_positionRelativeTo.Position
            + new Vector3(isScore ? -LeftForScores : 0, (m_verticalDisplacement + AboveAnchor) * SizeOfAnchor, k_meterZAddition);
        if (Vector3.Distance(target, m_lastPosition) <= 0.00001f)
            return;
        ProgressBar!.Position = m_lastPosition = target;
    }
}
