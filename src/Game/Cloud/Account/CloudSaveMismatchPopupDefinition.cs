namespace Zuvivi.Cloud;

/// <summary>Opens one of the dialogs about a cloud copy that differs from the local game.</summary>
public sealed class CloudSaveMismatchPopupDefinition : ModalDialogDefinition
{
    public CloudSaveMismatchPopupDefinition(Type type, QVCloudSaveMismatch? mismatch)
        : base(TemplateOf(type)) => Mismatch = mismatch;

    public CloudSaveMismatchPopupDefinition(Type type, ServerMessage msg)
        : base(TemplateOf(type)) => Msg = msg;

    public enum Type
    {
        SAVE_FOUND,
        LOCAL_CHOICE,
    }

    public QVCloudSaveMismatch? Mismatch { get; }

    public ServerMessage? Msg { get; }

    /// <summary>Part of the local game was lost, and the copy has it.</summary>
    public bool IsDamaged { get; init; }

    private static string TemplateOf(Type type) => type == Type.SAVE_FOUND ? "UIPanel_CloudDataSave" : "UIPanel_UploadToCloud";
}
