namespace Zuvivi.Foundation;

/// <summary>A service's settings, validated before it is initialised.</summary>
public interface ISubContextDef
{
    void Init();

    bool Validate(out string reason);
}
