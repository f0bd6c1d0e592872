namespace Zuvivi.Tests.Foundation;

public sealed class PoolTests : GameTest
{
    private sealed class Pooled : Component, IPoolCacheObject
    {
        public int Made;
        public int Used;
        public int Recycled;

        public void OnCacheInit() => Made++;

        public void OnCacheReuse() => Used++;

        public void OnCacheRecycle() => Recycled++;
    }

    private static SceneObject Template<T>(string name)
        where T : Component, new()
    {
        var template = SceneObject.NewTemplate(name);
        template.Add<T>();
        Resources.Put(name, template);
        return template;
    }

    [Test]
    public void CopiesAreBuiltAheadAndHandedOutInTheirOrder()
    {
        Template<Pooled>("thing");
        var list = new CacheObjList<Pooled>(new SceneObject("pools"), 2, 3);
        var first = list.PopGo("thing")!;
        Assert.That((list.GetTemplateCount("thing"), list.GetCacheCount("thing")), Is.EqualTo((2, 1)));
        var second = list.PopGo("thing")!;
        Assert.That((first.Made, first.Used, second.Object.Root.Name), Is.EqualTo((1, 1, "pools")));

        Assert.That((list.Recycle("thing", first), list.Recycle("thing", first), first.Recycled), Is.EqualTo((true, true, 1)));
        Assert.That(first.Object.Position, Is.EqualTo(UPoolCache.UnLookPosition));
        Assert.That(list.PopGo("thing"), Is.SameAs(first));
    }

    [Test]
    public void AFullListMakesLooseCopiesEvenWhenSomeAreFree()
    {
        Template<Pooled>("thing");
        var list = new CacheObjList<Pooled>(new SceneObject("pools"), 1, 2);
        list.PopGo("thing");
        list.PopGo("thing");
        list.RecycleAll();
        var loose = list.PopGo("thing")!;
        Assert.That(
            (loose.Made, loose.Object.Parent, list.Recycle("thing", loose), list.GetTemplateCount("thing")),
            Is.EqualTo((0, (SceneObject?)null, false, 2))
        );
    }

    [Test]
    public void SixHundredCellsGoThroughTheCacheAndComeBack()
    {
        Template<Cell>("Tile_Grass");
        var cells = Enumerable.Range(0, 600).Select(_ => UPoolCache.Instance.PopCell("Tile_Grass")!).ToList();
        Assert.That(cells.Distinct().Count(), Is.EqualTo(600));
        foreach (var cell in cells)
            cell.Object.Position = new Vector3(1, 2, 3);
        World.Current.LoadScene("");
        Session.Log.Expect("There is no scene");
        World.Current.RunFrame(0.02f);
        UPoolCache.Instance.SceneChangeCleanup();
        var kept = cells.Where(cell => cell.Exists()).ToList();
        // The last cell of a full list is never handed out, and what comes after it dies with its scene.
        Assert.That(kept, Has.Count.EqualTo(499));
        Assert.That(kept.Select(cell => cell.Object.Position).Distinct(), Is.EqualTo(new[] { UPoolCache.UnLookPosition }));
    }

    [Test]
    public void LifeParticlesOfThePoolComeBackAndOthersEnd()
    {
        Template<DrawnObject>("Life_Orb_1");
        var stranger = new SceneObject("Life_Orb_1").Add<DrawnObject>();
        stranger.m_root = stranger.Object;
        UPoolCache.Instance.PushLifeParticle(stranger);
        World.Current.RunFrame(0.02f);
        Assert.That(stranger.Exists(), Is.False);
    }

    [Test]
    public void AQueuePoolHandsOutTheLongestWaiting()
    {
        var container = new SceneObject("bars");
        var pool = new ObjectPool(container, SceneObject.NewTemplate("bar"), 2);
        var first = pool.Request();
        var second = pool.Request();
        var third = pool.Request();
        pool.Return(second);
        pool.Return(first);
        Assert.That((second.Active, third.Active, container.Children.Count), Is.EqualTo((false, true, 3)));
        Assert.That((pool.Request(), pool.Request()), Is.EqualTo((second, first)));
    }

    [Test]
    public void ThePoolManagerKnowsWhereThingsBelong()
    {
        var pools = Vosk.Pool.PoolManager.GetInstance()!;
        var template = SceneObject.NewTemplate("bar");
        Assert.That(pools.GetPoolObject(template, registerPool: false), Is.Null);
        var bar = pools.GetPoolObject(template)!;
        pools.StoreObject(bar);
        Assert.That((bar.Active, pools.GetPoolObject(template)), Is.EqualTo((false, bar)));
        var stranger = new SceneObject("stranger");
        pools.StoreObject(stranger, destoryWhenNotPoolObj: false);
        pools.StoreObject(stranger);
        World.Current.RunFrame(0.02f);
        Assert.That(stranger.IsDestroyed);
    }
}
