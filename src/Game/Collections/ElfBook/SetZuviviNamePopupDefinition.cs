namespace Zuvivi.Collections;

/// <summary>Opens the panel in which a creature gets its name.</summary>
public sealed class SetZuviviNamePopupDefinition(bool isFirstZuvivi, Monster? zuvivi, Action<string>? callback)
    : ModalDialogDefinition("UIPanel_SetElvesName")
{
    public bool IsFirstZuvivi { get; } = isFirstZuvivi;

    public Monster? Zuvivi { get; } = zuvivi;

    public Action<string>? Callback { get; } = callback;
}
