namespace Zuvivi.Engine;

/// <summary>
/// An operation of a component that a template names, for a control to call: click="#Window.UIPanel_Mail.Close".
/// </summary>
public sealed class BoundCall(Component target, string operation) : ILinked
{
    private Action? call;

    public Component Target { get; } = target;

    public string Operation { get; } = operation;

    public void Invoke()
    {
        if (Target.Exists())
            (call ??= AuthoredShape.Of(Target.GetType()).Bind(Target, Operation))?.Invoke();
    }

    object ILinked.Relink(Func<IMortal?, IMortal?> link) => new BoundCall((Component)link(Target)!, Operation);

    public override string ToString() => $"{Target}.{Operation}";
}
