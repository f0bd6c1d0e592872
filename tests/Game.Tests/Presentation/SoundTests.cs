using Zuvivi.Tests.Worlds;

namespace Zuvivi.Tests.Presentation;

/// <summary>Which sound plays, how long, and how one piece of music follows another.</summary>
public sealed class SoundTests : GameTest
{
    private static List<Component_PlayingAudio> Effects =>
        World.Current.FindAll<Component_PlayingAudio>().FindAll(static player => !player.IsMusic);

    private static List<Sound> Clips(int count) =>
        [.. Enumerable.Range(1, count).Select(static i => Sound.FromSamples($"{i}", 100, 1, new short[50 * i]))];

    [TestCase(BundlePlayTypeID.Sequential, "1 2 3 1 2")]
    [TestCase(BundlePlayTypeID.BasedOnItemLevel, "1 2 3 1 2")]
    public void BundlesTakeTurns(BundlePlayTypeID type, string expected)
    {
        List<Sound> bundle = Clips(3);
        List<Sound> other = [.. bundle];
        AudioBundle.GetClip(other, BundlePlayTypeID.Sequential);
        Assert.That(
            string.Join(' ', Enumerable.Range(1, 5).Select(level => AudioBundle.GetClip(bundle, type, level)!.Name)),
            Is.EqualTo(expected)
        );
        AudioBundle.ResetSequentialPlayIndicesForAllBundles();
        Assert.That(AudioBundle.GetClip(bundle, type, 1)!.Name, Is.EqualTo("1"));
    }

    [Test]
    public void EverySoundSlotHasItsSounds()
    {
        var places = typeof(AudioManager)
            .GetProperties()
            .Where(static place => place.PropertyType == typeof(Sound) || place.PropertyType == typeof(List<Sound>))
            .ToList();
        Assert.That(places, Has.Count.EqualTo(258));
        Assert.That(places.Where(static place => place.GetValue(null) is null).Select(static place => place.Name), Is.Empty);
        Assert.That(AudioManager.SFX_Bundle_PageFlipSound, Has.Count.GreaterThan(1));
        Assert.That(AudioManager.GetClipByVariableName("sfx_tilekilled"), Is.Null);
    }

    [Test]
    public void WhatAClickOrAMergeGivesIsHeard()
    {
        LootTable.LoadLootTables();
        MatchRecipe.LoadRecipes();
        Meadow.Open("..");
        var items = MatchObjectDefinition.Definitions.Values;
        Assert.That(
            items
                .Where(static item => item.TapBehavior is { CreateOnTap: not null, AudioClip: null })
                .Select(static item => item.TemplateName),
            Is.Empty
        );
        Assert.That(
            items.Where(static item =>
                item.TapBehavior is { AudioClip: null } && item.TemplateName.Contains("_Find_", StringComparison.Ordinal)
            ),
            Is.Empty
        );
        foreach (string name in new[] { "Magic_Coin_2_Root", "Stone_Brick_2_Root", "Premium_2_Root" })
            Assert.That(MatchObjectDefinition.GetDefinition(name)!.SFX_UniqueAppearByMatchingSound, Is.Not.Null, name);
        Assert.That(
            AudioManager.SFX_Bundle_Match3_Object!,
            Has.Count.GreaterThanOrEqualTo(items.Where(static item => item.Matchable).Max(static item => item.ItemLevel) + 1)
        );
    }

    [Test]
    public void EffectsEndByThemselvesAndLoopsWithTheirObject()
    {
        Meadow.Open("..");
        Meadow.Run(3);
        var clip = Clips(1)[0];
        var source = new SceneObject("Source");
        AudioManager.PlayAt(clip, new Vector3(3, 4, 9));
        Assert.That(Effects.Single().Position, Is.EqualTo(new Vector3(3, 4, 0)));
        int first = AudioManager.LoopAt(clip, source);
        int second = AudioManager.LoopAt(clip, source);
        Assert.That((first, second), Is.EqualTo((2, 3)));
        Meadow.Run(0.6f);
        Assert.That((Effects.Count, Effects[0].Volume), Is.EqualTo((2, Component_PlayingAudio.k_MASTER_BASELINE_VOLUME)));
        Game.PausedByPlayer = true;
        Meadow.Run(0.1f);
        Assert.That(Effects[0].Volume, Is.Zero);
        AudioManager.StopLoop(first);
        source.Destroy();
        Meadow.Run(0.1f);
        Assert.That(Effects, Is.Empty);

        AudioManager.IsSoundOn = false;
        AudioManager.PlayAt(clip, Vector3.Zero);
        Assert.That((AudioManager.LoopAt(clip, View), Effects.Count), Is.EqualTo((-1, 0)));
    }

    [Test]
    public void ASoundIsNotDoubledAndFadesWithDistance()
    {
        Meadow.Open("..");
        Meadow.Run(0.1f);
        Sound clip = Clips(12)[^1];
        Sound other = Clips(1)[0];
        Vector2 middle = CameraManager.ScreenCenterWorldCoords;
        Vector2 size = CameraManager.ScreenSizeInWorldCoords;
        AudioManager.PlayAt(clip, new Vector3(middle.X + size.X, middle.Y, 0));
        Assert.That(Effects, Is.Empty, "half a picture beyond the edge");
        AudioManager.PlayAt(clip, new Vector3(middle.X, middle.Y + size.Y * 0.75f, 0));
        float full = Component_PlayingAudio.k_MASTER_BASELINE_VOLUME;
        Assert.That(Effects.Single().Volume, Is.EqualTo(full / 2).Within(0.01f));

        for (int i = 0; i < 30; i++)
            AudioManager.PlayAt(clip, new Vector3(middle, 0));
        Assert.That(Effects.Single().Volume, Is.EqualTo(full), "the nearest counts");
        AudioManager.PlayAt(other, new Vector3(middle, 0));
        Meadow.Run(clip.Length / 6);
        AudioManager.PlayAt(clip, new Vector3(middle, 0));
        Assert.That(Effects, Has.Count.EqualTo(2));

        var versions = Clips(5);
        for (int i = 0; i < 30; i++)
            AudioManager.PlayAt(versions, BundlePlayTypeID.Random, new Vector3(middle, 0));
        Assert.That(Effects, Has.Count.EqualTo(3));
    }

    [Test]
    public void SongsTakeTurnsAndTheGardenIsHeardWhileTheyPause()
    {
        Meadow.Open("..");
        var (music, player, songs) = (MusicManager.Instance!, MusicManager.AudioPlayer!, Clips(3));
        (music.MUSIC_Home, music.VOLUME_Home) = (songs, [0.8f, 0.7f, 0.6f]);
        music.RequestTrack(songs[1], 0.7f, false, 0, 0, false, 0);
        Meadow.Run(140);
        Assert.That(music.CurrentMusicTrack, Is.SameAs(songs[1]));
        Meadow.Run(11);
        Assert.That((music.CurrentMusicTrack, player.BaselineVolume), Is.EqualTo((songs[2], 0.6f)));
        Meadow.Run(170);
        Assert.That(music.CurrentMusicTrack, Is.SameAs(songs[0]), "after the last comes the first");

        Assert.That(music.m_garden!.IsPlaying, Is.False);
        player.Pause(fadeOut: false);
        Meadow.Run(5);
        Assert.That((music.m_garden.IsPlaying, music.m_garden.Volume), Is.EqualTo((true, 0.8f)));
        player.UnPause(fadeIn: false);
        Meadow.Run(5);
        Assert.That(music.m_garden.IsPlaying, Is.False);
        music.RequestTrack(songs[1], 0, false, 0, 0, false, 0);
        Meadow.Run(5);
        Assert.That(music.m_garden.IsPlaying, Is.True, "no elf is about when the game starts");
    }

    [Test]
    public void MusicFadesBetweenTracks()
    {
        Meadow.Open("..");
        var (music, player, clips) = (MusicManager.Instance!, MusicManager.AudioPlayer!, Clips(2));
        music.RequestTrack(clips[0], 0.8f, false, 0, 0, false, 0);
        player.FadeToSoft(1);
        Meadow.Run(1.1f);
        Assert.That(player.Volume, Is.EqualTo(0.2f).Within(0.001f));
        player.FadeIn(1, forceToNoVolumeFirst: false);
        Meadow.Run(1.1f);
        Assert.That((player.Volume, player.AudioState), Is.EqualTo((0.8f, AudioStateID.PlayingNormally)));

        music.RequestTrack(clips[1], 0.5f, true, 1, 3, false, 1);
        Meadow.Run(0.5f);
        Assert.That(
            (music.CurrentMusicTrack, player.Volume),
            Is.EqualTo((clips[0], 0.4f)).Using<float>((a, b) => MathF.Abs(a - b) < 0.02f)
        );
        Meadow.Run(0.7f);
        Assert.That((music.CurrentMusicTrack, player.Volume), Is.EqualTo((clips[1], 0.5f)));
        MusicManager.MusicToggled(false);
        Assert.That(music.CurrentMusicSource!.Mute, Is.True);
    }

    private static SceneObject View => CameraManager.Instance!.Object;
}
