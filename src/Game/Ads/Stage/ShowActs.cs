namespace Zuvivi.Ads;

/// <summary>The repertoire of the intermission. Each act is a function of time, and has its punch line in the fourth second.</summary>
public static class ShowActs
{
    private const string Day = "show_day";
    private const string Dusk = "show_dusk";
    private const string Night = "show_night";
    private const string Idle = "idle";
    private const string Walk = "walk";
    private const string Work = "work";
    private const string Cheer = "cheer";
    private const string Held = "held";
    private const string Sleep = "sleep";

    private static readonly string[] fruit = ["Fruit_Pear", "Fruit_Plum", "Fruit_Grapes"];
    private static readonly string[] flowers = ["Dreamflower_1", "Dreamflower_2", "Dreamflower_3", "Dreamflower_4", "Dreamflower_5"];

    public static IReadOnlyList<ShowAct> All { get; } =
    [
        new("UI/Shows/Juggler", Day, Juggler),
        new("UI/Shows/Seesaw", Night, Seesaw),
        new("UI/Shows/Gardener", Day, Gardener),
        new("UI/Shows/Dance", Dusk, Dance),
        new("UI/Shows/Sleeper", Night, Sleeper),
        new("UI/Shows/Kite", Day, Kite),
        new("UI/Shows/Eggs", Dusk, Eggs),
        new("UI/Shows/Trampoline", Day, Trampoline),
        new("UI/Shows/Chests", Night, Chests),
    ];

    // Three fruits go round; a helper adds a melon, which is one too many.
    private static void Juggler(ShowStage stage, float t)
    {
        float drop = Part(t, 3.4f, 4f);
        float toss = Part(t, 2.6f, 3.4f);
        stage.Elf(70 + 16 * MathF.Sin(t * 4) * (1 - drop), 0, t < 3.4f ? Cheer : Idle, -1, size: 1 - 0.15f * Arc(Part(t, 3.4f, 3.7f)));
        stage.Elf(
            -230,
            t > 3.6f ? Hop(t, 30) : 0,
            t < 2.2f ? Idle
                : t < 2.8f ? Work
                : Cheer
        );
        for (int i = 0; i < fruit.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(Math.Min(t, 3.4f) * 5 + MathF.Tau * i / fruit.Length);
            stage.Prop(
                fruit[i],
                float.Lerp(70 + 115 * cos, 180 + 55 * i, drop),
                float.Lerp(175 + 115 * sin, -8, drop * drop),
                66,
                (1 - drop) * t * 200
            );
        }
        stage.Prop("Fruit_Melon", float.Lerp(-140, 70, toss), 150 * toss + 190 * Arc(toss), 96, -360 * toss + 9 * drop * MathF.Sin(t * 9));
        stage.Burst(3.4f, 70, 190);
        stage.Cue(3.4f, "SFX_Bundle_DropFromCarryHitGround_1");
    }

    // Each jump is higher, until one elf reaches the star.
    private static void Seesaw(ShowStage stage, float t)
    {
        float swing = MathF.Sin(MathF.Tau * (t - 0.4f) / 1.45f);
        float tilt = Math.Clamp(swing * 3, -1, 1);
        float height = 25 + 30 * Math.Min(t, 3.7f);
        float left = 48 - 36 * tilt + height * Math.Max(0, -swing);
        float right = 48 + 36 * tilt + height * Math.Max(0, swing);
        stage.Elf(-170, left, swing < 0 ? Cheer : Idle, 1, t is > 2.58f and < 3.3f ? -360 * Part(t, 2.58f, 3.3f) : 0);
        stage.Elf(170, right, swing > 0 ? Cheer : Idle, -1);
        stage.Prop("show_trestle", 0, -14, 62);
        stage.Prop("show_plank", 0, 28, 30, 12 * tilt);
        stage.Prop("show_star", 170, t < 3.66f ? 320 : right + 150, 70, 12 * MathF.Sin(t * 5));
        stage.Burst(3.66f, 170, 300);
        stage.Cue(3.66f, "SFX_StarImpact");
    }

    // A rain cloud waters the flower, then the gardener, who grows as well.
    private static void Gardener(ShowStage stage, float t)
    {
        float cloud = float.Lerp(90, -150, Ease(t, 2.9f, 3.4f));
        float growth = Part(t, 0.5f, 3) * (flowers.Length - 0.01f);
        stage.Elf(
            -150,
            0,
            t < 3.2f ? Work
                : t < 3.9f ? Held
                : Cheer,
            size: 0.85f + 0.65f * Ease(t, 3.6f, 4)
        );
        stage.Prop(flowers[(int)growth], 90, -14, 70 + 30 * growth + 16 * Arc(growth % 1));
        for (int i = 0; i < 5; i++)
        {
            float fall = (t * 1.7f + i * 0.37f) % 1;
            stage.Prop("show_drop", cloud - 56 + 28 * i, 290 - 150 * fall, t < 4 ? 30 : 0);
        }
        stage.Prop("scenery_cloud", cloud, 280 + 5 * MathF.Sin(t * 3), 96);
        stage.Burst(3.8f, -150, 130);
        stage.Cue(1.5f, "SFX_ObjectGrowsOrMiscAppears");
        stage.Cue(3.7f, "SFX_T2ZuviviAppear");
    }

    // A line dance with a wave, which ends as a pyramid.
    private static void Dance(ShowStage stage, float t)
    {
        float close = Ease(t, 3.1f, 3.7f);
        float sway = 70 * MathF.Sin(t * 3.2f) * (1 - close);
        for (int i = -1; i <= 1; i++)
        {
            float y = Hop(t + 0.15f * i, 40) * (1 - close) + (i == 0 ? 135 * close + 60 * Arc(close) : 0);
            stage.Elf(
                sway + i * float.Lerp(170, 66, close),
                y,
                close < 1 ? Walk : Cheer,
                MathF.Cos(t * 3.2f) > 0 || close > 0 ? 1 : -1,
                i == 0 && close > 0 ? 360 * close : 10 * MathF.Sin(t * 6.4f) * (1 - close)
            );
        }
        for (int i = 0; i < 4; i++)
        {
            float rise = (t * 0.6f + i * 0.29f) % 1;
            stage.Prop(
                "show_note",
                -270 + 180 * i + 18 * MathF.Sin(t * 4 + i),
                170 + 150 * rise,
                60 * MathF.Sqrt(Arc(rise)),
                14 * MathF.Sin(t * 5 + i)
            );
        }
        stage.Burst(3.7f, 0, 250);
        stage.Cue(3.7f, "SFX_SpecialMatch1");
    }

    // One elf wakes another with a clock, and takes the warm place.
    private static void Sleeper(ShowStage stage, float t)
    {
        float sneak = Part(t, 0.3f, 1.9f);
        float fright = Part(t, 2.4f, 3.3f);
        float steal = Part(t, 2.9f, 3.6f);
        float x = -260 + 170 * sneak + 170 * steal;
        stage.Elf(
            80 + 170 * fright,
            170 * Arc(fright),
            t < 2.4f ? Sleep
                : t < 3.3f ? Held
                : Idle,
            -1,
            -360 * fright
        );
        stage.Elf(
            x,
            sneak < 1 ? Hop(t, 10) : 0,
            sneak < 1 || steal is > 0 and < 1 ? Walk
                : steal < 1 ? Cheer
                : Sleep
        );
        bool rings = t is > 2 and < 2.9f;
        stage.Prop(
            "icon_clock",
            -190 + 170 * sneak,
            rings ? 50 + Hop(t * 4, 14)
                : t < 2 ? 40
                : -6,
            rings ? 96 : 70,
            rings ? 22 * MathF.Sin(t * 45) : 0
        );
        for (int i = 0; i < 2 && t is < 2.3f or > 3.7f; i++)
        {
            float rise = (t * 0.8f + i * 0.5f) % 1;
            stage.Prop("icon_sleep", 110 + 40 * rise, 150 + 90 * rise, 64 * Arc(rise));
        }
        stage.Prop("icon_help", 250, 185, 64 * Ease(t, 3.8f, 4));
        stage.Cue(2.05f, "SFX_WakeZuvivis");
    }

    // The kite lifts its elf; a friend grabs hold and is lifted too.
    private static void Kite(ShowStage stage, float t)
    {
        float x = -170 + 330 * Ease(t, 0.3f, 4.8f);
        float lift = 95 * Ease(t, 1.4f, 2.6f) + 35 * Ease(t, 3.4f, 4.2f);
        float swing = 12 * MathF.Sin(t * 4) * Part(t, 1.4f, 2);
        float grab = Ease(t, 2.8f, 3.3f);
        stage.Elf(
            x + swing,
            lift,
            t < 1.5f ? Walk
                : t < 3.5f ? Held
                : Cheer,
            1,
            swing,
            0.85f
        );
        stage.Elf(
            float.Lerp(-290 + 90 * t, x - 20 + 2 * swing, grab),
            grab * (lift - 100) + 40 * Arc(grab),
            grab < 1 ? Walk : Held,
            1,
            2 * swing * grab,
            0.85f
        );
        stage.Prop("show_kite", x + 50, lift + 60, 200, -8 - swing / 2);
        for (int i = 0; i < 4; i++)
        {
            float way = (t * 0.45f + i * 0.27f) % 1;
            stage.Prop(
                "fx_leaf_1",
                -350 + 700 * way,
                90 + 70 * i + 24 * MathF.Sin(t * 4 + i),
                30,
                t * 260,
                Color.FromBytes(0x7c, 0xc9, 0x4a)
            );
        }
        stage.Cue(1.5f, "SFX_Bundle_HarvestSwoop_1");
        stage.Cue(3.3f, "SFX_CaptureFloatingThing");
    }

    // Two elves roll three eggs together, and a third elf hatches.
    private static void Eggs(ShowStage stage, float t)
    {
        float push = Ease(t, 0.4f, 2.2f);
        float back = Ease(t, 2.9f, 3.3f);
        float born = Part(t, 3.1f, 3.9f);
        float gap = 190 - 130 * push;
        for (int side = -1; side <= 1; side += 2)
            stage.Elf(
                side * (gap + 95 + 70 * back),
                t > 3.9f ? Hop(t, 26) : 50 * Arc(back),
                t < 2.2f ? Walk
                    : t < 3.1f ? Idle
                    : Cheer,
                -side
            );
        if (born > 0)
            stage.Elf(0, 170 * Arc(born), Cheer, 1, 360 * born, Math.Min(1, 0.3f + born * 2));
        float merge = Ease(t, 2.8f, 3.1f);
        for (int i = -1; i <= 1 && born == 0; i++)
            stage.Prop(
                "Mystery_Egg_1",
                i * gap * (1 - merge),
                -8,
                96 + 40 * merge,
                i * 360 * push + (t > 2.2f ? 12 * MathF.Sin(t * 30 + i) : 0)
            );
        stage.Burst(3.1f, 0, 90);
        stage.Cue(3.1f, "SFX_MonsterCreated");
    }

    // Three elves somersault over a mushroom, one after the other; the last stays on top.
    private static void Trampoline(ShowStage stage, float t)
    {
        const float Top = 85;
        float squash = 0;
        for (int i = 0; i < 3; i++)
        {
            float start = 0.5f + 0.9f * i;
            float up = Part(t, start, start + 0.6f);
            float down = Part(t, start + 0.6f, start + 1.5f);
            bool isLast = i == 2;
            stage.Elf(
                (-140 - 80 * i) * (1 - up) + (isLast ? 0 : 290 - 120 * i) * down,
                Top * (up - (isLast ? 0 : down)) + 90 * Arc(up) + 150 * Arc(down),
                up == 0 ? Idle
                    : down < 1 ? Held
                    : Cheer,
                1,
                -360 * down * (isLast ? 2 : 1),
                0.85f
            );
            squash += Arc(Part(t, start + 0.52f, start + 0.8f));
            stage.Cue(start + 0.6f, "SFX_SuperTap");
        }
        stage.Prop("Mushroom_3", 0, -22, 140 - 30 * squash);
        stage.Burst(3.8f, 0, 190);
    }

    // An elf dives into one chest; the conjurer swaps the chests, and two elves come out.
    private static void Chests(ShowStage stage, float t)
    {
        float dive = Part(t, 0.6f, 1.3f);
        float swap = Ease(t, 1.6f, 3.1f) * MathF.Tau;
        float jump = Part(t, 3.4f, 4f);
        float x = 190 * MathF.Cos(swap);
        stage.Elf(0, 16, t is > 1.4f and < 3.3f ? Work : Cheer, t < 2.3f ? -1 : 1);
        if (dive < 1)
            stage.Elf(-310 + 120 * dive, 150 * Arc(dive) + 10 * dive, dive > 0 ? Held : Idle, 1, -180 * dive, 0.85f - 0.6f * dive * dive);
        for (int side = -1; side <= 1; side += 2)
        {
            if (jump > 0)
                stage.Elf(side * 190, 85 * jump + 120 * Arc(jump), Cheer, -side, side * 360 * jump, Math.Min(0.85f, 0.3f + jump));
            stage.Prop(
                side < 0 ? "Ad_Chest_A_T2" : "Ad_Chest_C_T2",
                side * x,
                -20 + 200 * Math.Max(0, side * MathF.Sin(swap)),
                130,
                t is > 3.1f and < 3.4f ? 9 * MathF.Sin(t * 50) : 0
            );
            stage.Burst(3.4f, side * 190, 110);
        }
        stage.Cue(3.4f, "SFX_OpenChest_HighLevel");
    }

    /// <summary>How much of the span between two moments has passed, from 0 to 1.</summary>
    private static float Part(float t, float from, float to) => Math.Clamp((t - from) / (to - from), 0, 1);

    private static float Ease(float t, float from, float to) => (1 - MathF.Cos(MathF.PI * Part(t, from, to))) / 2;

    /// <summary>The height of a throw: 0 at both ends, 1 halfway.</summary>
    private static float Arc(float way) => 4 * way * (1 - way);

    private static float Hop(float t, float height) => height * MathF.Abs(MathF.Sin(t * 6.4f));
}
