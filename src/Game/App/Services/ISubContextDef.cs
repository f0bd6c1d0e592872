namespace Zuvivi.App;

/// <summary>Settings that a service brings and checks before it wakes.</summary>
public interface ISubContextDef
{
    void Init();

    bool Validate(out string reason);
}
