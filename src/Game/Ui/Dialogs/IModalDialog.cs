namespace Zuvivi.Ui;

/// <summary>A panel that is filled from the definition that opened it.</summary>
public interface IModalDialog
{
    void InitFromDefinition(ModalDialogDefinition definition);
}
