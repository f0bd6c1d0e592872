namespace Zuvivi.Publisher;

/// <summary>One feature of the services: it registers its handlers in the service table.</summary>
internal interface IServiceFeature
{
    void AddTo(ServiceTable table);

    /// <summary>Called once in each frame, after the messages were handed over.</summary>
    void Tick() { }
}
