namespace Zuvivi.Ui;

/// <summary>Base of panels and of the richer pieces in them: a template's name, and whether it was set up.</summary>
public abstract class UIBase : Component
{
    public bool IsInit { get; set; }

    /// <summary>The template that it was made from; it finds open and kept panels.</summary>
    public string _templateName { get; protected set; } = "";

    /// <summary>Sets it up, once.</summary>
    public virtual void InitPanel() => IsInit = true;

    /// <summary>Fills it anew, each time it opens.</summary>
    public virtual void OnRefresh() { }

    public virtual void SetUIInfo(string name) => _templateName = name;
}
