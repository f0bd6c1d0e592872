namespace Zuvivi.Publisher;

/// <summary>One feature of the services: it adds what it answers to the table.</summary>
internal interface IServiceFeature
{
    void AddTo(ServiceTable table);

    /// <summary>Called once in each frame, after the messages were handed over.</summary>
    void Tick()
    {
    }
}
