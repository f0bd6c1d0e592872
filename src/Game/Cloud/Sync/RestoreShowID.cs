namespace Zuvivi.Cloud;

/// <summary>Who asked for a comparison with the cloud copy, and so what follows it.</summary>
public enum RestoreShowID
{
    ShowNone,

    /// <summary>A sign-in: everything is uploaded, or the copy is offered.</summary>
    ShowButton,

    /// <summary>The player wants to see the copy.</summary>
    ShowDialog,
    Reload,
    AutoSave,
}
