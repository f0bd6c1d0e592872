namespace Zuvivi.App;

public interface IValidatable
{
    bool Validate();
}
