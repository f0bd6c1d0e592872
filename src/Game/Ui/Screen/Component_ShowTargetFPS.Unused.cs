namespace Zuvivi.Ui;

/// <summary>Marks the label for the frame rate. It keeps the text of its template.</summary>
public sealed class Component_ShowTargetFPS : Component
{
    protected override void OnStarted()
    {
        if (Object.Get<Label>() is not null)
            return;
        Session.Log.Warning("UtilityFramesPerSecond needs a Text component!");
        Enabled = false;
    }
}
