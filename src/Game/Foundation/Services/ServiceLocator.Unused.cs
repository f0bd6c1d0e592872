/*
 * Reads a service's status; one that is unregistered or no AbstractService counts as NOT_STARTED.
 */
namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class ServiceLocator
{
    public EnumServiceStatus GetServiceStatus(Type? type) =>
        HasService(type) && serviceDict[type!].getOriginalService() is AbstractService service
            ? service.Status
            : EnumServiceStatus.NOT_STARTED;
}
