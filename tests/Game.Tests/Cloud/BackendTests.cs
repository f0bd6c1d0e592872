namespace Zuvivi.Tests.Cloud;

public sealed class BackendTests
{
    [TestCase("Mock", true)]
    [TestCase("Gamesparks", false)]
    public void AnAccountSaveEndsOnlyWithTheMockBackend(string adapter, bool answers)
    {
        using var host = new HeadlessHost();
        Context.GetInstance().CreateContext(GameBackendServiceUtils.ContextName, true);
        Context.GetInstance().PutData(GameBackendServiceUtils.ContextName, "gameBackendAdapter", adapter);
        Context.GetInstance().PutData(GameBackendServiceUtils.ContextName, "enabledModules", GameBackendService.EnabledModules);
        var manager = new QVCloudSaveManager();
        var results = new List<object>();
        manager.Initialize(() => results.Add("ready"));
        manager.SetPending(["a"]);
        manager.Save(new() { ["a"] = "text" }, false, saved => results.Add(saved));
        manager.Activate("token", (result, _) => results.Add(result));
        Assert.That(results, Is.EqualTo(answers ? ["ready", true, QVCloudSaveManager.Result.Mismatch_Found] : new object[] { "ready" }));
        Assert.That((manager.didLastSyncFail, manager.isSyncing), Is.EqualTo((!answers, !answers)));
    }
}
