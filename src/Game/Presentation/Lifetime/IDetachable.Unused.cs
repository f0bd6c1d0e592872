namespace Zuvivi.Presentation;

/// <summary>Something that can be detached from its owner.</summary>
public interface IDetachable
{
    void Detach();
}
