namespace Zuvivi.Scenes;

/// <summary>A flower for each effect, which it shows again and again.</summary>
internal sealed class EffectScene : Component
{
    private const float Turn = 3;
    private const int Columns = 6;

    private static readonly Dictionary<string, (string Name, Action<DrawnObject> Play)[]> All = new()
    {
        ["item-motions"] =
        [
            ("appear", static item => ObjectAnim.PlayNewObjectAppear(item)),
            ("grabbed", ObjectAnim.PlayGrabbed),
            ("at the edge", ObjectAnim.PlayHitBoundary),
            ("would merge", static item => Briefly(item, i => ObjectAnim.PlayPotentialMatch(i, i, null), ObjectAnim.StopPotentialMatch)),
            ("spawned", ObjectAnim.PlaySpawnedSomething),
            ("pushed", static item => Briefly(item, static i => ObjectAnim.PlayPushed(i, null), ObjectAnim.StopPushed)),
            ("tapped", ObjectAnim.PlayTapBehaviorJitter),
            ("targeted", static item => Briefly(item, ObjectAnim.PlayObjectTargettedByEnemy, ObjectAnim.Stop_ObjectTargettedByEnemy)),
            ("hit", ObjectAnim.PlayObjectHitByProjectile),
            ("fires", static item => ObjectAnim.PlayBeingFiredProjectile(item, s_first!)),
            ("enemy", ObjectAnim.PlayNewEnemyAppear),
            ("idle", static item =>
            {
                if (!item.m_baseAnimComponent.Exists())
                    item.m_baseAnimComponent = item.Object.Add(
                        new Component_BaseAnimTween
                        {
                            m_randomAnimDelayMax = 0.1f,
                            m_TweenPosY = 0.15f,
                            m_animTimePos = 1.2f,
                        }
                    );
            }),
        ],
        ["flashes"] =
        [
            ("white", Flasher.FlashWhite),
            ("hue", static item => Flasher.NudgeHue(item, flashAlso: false)),
            ("hue, bright", static item => Flasher.NudgeHue(item, flashAlso: true)),
            ("slow", static item => Flasher.Flash(item.Object, new HSV(180, 1, 3), new HSV(), 1.5f)),
        ],
        ["rising-texts"] =
        [
            ("points", static item => FloatingText.CreateObjectMatchedPointsText(25, FloatingTextManager.PointsAmountTemplates[0], item)),
            ("many points", static item =>
                FloatingText.CreateObjectMatchedPointsText(80000, FloatingTextManager.PointsAmountTemplates[0], item)
            ),
            ("coins", static item => FloatingText.CreateCurrencyFloatingText("+12", CurrencyID.Emblems, item.PositionTopCenter, 1)),
            ("stone", static item => FloatingText.CreateCurrencyFloatingText("+5", CurrencyID.Stone, item.PositionTopCenter, 3)),
            ("gems", static item => FloatingText.CreateCurrencyFloatingText("+1", CurrencyID.Premium, item.PositionTopCenter, 1)),
            ("energy", static item => FloatingText.CreateCurrencyFloatingText("+1", CurrencyID.Energy, item.PositionTopCenter, 1)),
            ("power", static item => FloatingText.CreateZuviviPowerUpAtLocation(item.PositionTopCenter, 40)),
            ("news", static item => FloatingText.CreateInfoText(LocalizedText.SummonedFromCamp, InfoTextColorID.Green, item)),
            ("trouble", static item => FloatingText.CreateInfoText(LocalizedText.Info_NotEnoughSpace, InfoTextColorID.Red, item)),
            ("speech", static item =>
                FloatingText.CreateOverheadSpeech(
                    LocalizedText.Quoted("Hello!"),
                    "FloatingTextPro_ShoutYelloPurple",
                    item.PositionTopCenter,
                    item.Root
                )
            ),
            ("three in a row", static item => FloatingText.CreateChainText("Misc/Combo_3B", 3, item.PositionTopCenter)),
            ("celebration", static item => FloatingText.CreateCelebrationText(item.PositionTopCenter)),
        ],
        ["small-things"] =
        [
            ("floats", static item => Once<Floating>(item, static floating => floating.SetStartPos(floating.Position))),
            ("jumps", static item => Once<HighLightJump>(item)),
            ("spirals", static item =>
                item.Root.GetOrAdd<Component_RotationCircle>().SetTarget(item.Root.Position + new Vector3(0.5f, 0.4f, 0))
            ),
            ("swells", static item => Once<SceneObjectTouchScale>(item).Pressed()),
            ("pulses", static item => Once<Component_SceneObjBaseAnimTween>(item, static pulse => pulse.m_TweenScale = 1.2f)),
            ("blinks", static item => Once<Component_Blinker>(item)),
            ("help arrow", static item =>
            {
                if (item.Object.Get<BouncingArrow>() is null)
                    item.Object.Add(
                        new BouncingArrow
                        {
                            ArrowType = HelpArrowTypeID.Friends,
                            ArrowObj = Globals.CreateFromTemplateAt("TapArrow_Root", item.PositionTopCenter),
                        }
                    );
                BouncingArrow.Enable(HelpArrowTypeID.Friends);
                DelayInvoke.DelayDo(static () => BouncingArrow.Disable(HelpArrowTypeID.Friends), Turn * 0.6f);
            }),
        ],
    };

    private static DrawnObject? s_first => World.Current.FindFirst<EffectScene>()?.items[0];

    private readonly List<DrawnObject> items = [];
    private readonly Timer next = new(0.2f);
    private (string Name, Action<DrawnObject> Play)[] effects = [];

    [Scene("item-motions", Backdrop.None)]
    public static void ItemMotions() => Show("item-motions");

    [Scene("flashes", Backdrop.None)]
    public static void Flashes() => Show("flashes");

    [Scene("rising-texts", Backdrop.None)]
    public static void RisingTexts() => Show("rising-texts");

    [Scene("small-things", Backdrop.None)]
    public static void SmallThings() => Show("small-things");

    private static void Show(string name) => new SceneObject("Effects").Add(new EffectScene { effects = All[name] });

    protected override void OnCreated()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsMain = true;
        camera.Size = 3.2f;
        camera.LayerMask = Layers.Mask("Default");
        camera.Background = Color.FromBytes(0x6f, 0xb7, 0x5c);
        camera.Position = new Vector3(0, 0, -10);
        AssetMap.Load();
        HomeScene.LoadItems();
        new SceneObject("Texts").Add(
            new FloatingTextManager
            {
                Points = [Look("Points1")],
                Chains = [Look("Chain1"), Look("Chain2"), Look("Chain3"), Look("Chain4"), Look("Chain5")],
            }
        );
        for (int i = 0; i < effects.Length; i++)
        {
            var at = new Vector3((i % Columns - (Columns - 1) / 2f) * 1.8f, 0.9f - i / Columns * 2.6f, 0);
            var item = DrawnObject.Create("Dreamflower_3")!;
            item.SetRootPosition(at);
            items.Add(item);
            var label = new SceneObject(effects[i].Name) { Position = at - new Vector3(0, 0.5f, 0) }.Add<WorldText>();
            (label.Text, label.FontSize) = (effects[i].Name, 0.2f);
        }

        static SceneObject Look(string name) => Resources.Load<SceneObject>("FloatingTextPro_" + name)!;
    }

    protected override void OnFrame()
    {
        if (!next.IsUpdateDone(Session.Clock.FrameTime))
            return;
        next.Set(Turn);
        for (int i = 0; i < items.Count; i++)
            effects[i].Play(items[i]);
    }

    private static void Briefly(DrawnObject item, Action<DrawnObject> begin, Action<DrawnObject> end)
    {
        begin(item);
        DelayInvoke.DelayDo(() => end(item), Turn * 0.6f);
    }

    private static T Once<T>(DrawnObject item, Action<T>? setUp = null)
        where T : Component, new()
    {
        if (item.Object.Get<T>() is { } known)
            return known;
        var made = item.Object.Add<T>();
        setUp?.Invoke(made);
        return made;
    }
}
