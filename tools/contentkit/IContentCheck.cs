namespace Zuvivi.Tools.Contents;

/// <summary>A feature's own check of its content. Every class that implements this is found and run.</summary>
internal interface IContentCheck
{
    void Run(GameContent content, FaultList faults);
}
