namespace Zuvivi.Presentation;

/// <summary>Something that can be taken off what it belongs to.</summary>
public interface IDetachable
{
    void Detach();
}
