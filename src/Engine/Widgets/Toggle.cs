namespace Zuvivi.Engine;

/// <summary>A switch that shows one of two objects.</summary>
public sealed class Toggle : Component, IUiHandler
{
    private bool isOn;

    [Authored]
    public bool IsOn
    {
        get => isOn;
        set => Turn(value);
    }

    /// <summary>Shown while it is on.</summary>
    [Authored] public SceneObject? OnLook { get; set; }

    /// <summary>Shown while it is off.</summary>
    [Authored] public SceneObject? OffLook { get; set; }

    /// <summary>Of the toggles with the same number below one parent only one is on; 0 for one that stands alone.</summary>
    [Authored] public int Group { get; set; }

    [Authored] public string Sound { get; set; } = "";

    /// <summary>False for a switch that the player can't turn.</summary>
    [Authored] public bool IsEnabled { get; set; } = true;

    public event Action<bool>? Changed;

    public void Turn(bool on)
    {
        if (isOn == on)
            return;
        isOn = on;
        Show();
        if (on && Group != 0 && Object is { ActiveInHierarchy: true, Parent: { } parent })
            foreach (var other in parent.GetAllBelow<Toggle>(includeInactive: true))
                if (other != this && other.Group == Group)
                    other.Turn(false);
        Changed?.Invoke(on);
    }

    void IUiHandler.OnUiClick()
    {
        if (!IsEnabled || Group != 0 && isOn)
            return;
        UiSounds.Play(Sound);
        Turn(!isOn);
    }

    protected override void OnCreated() => Show();

    private void Show()
    {
        OnLook.OrNone()?.SetActive(isOn);
        OffLook.OrNone()?.SetActive(!isOn);
    }
}
