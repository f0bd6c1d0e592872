using static SDL.SDL3;

namespace Zuvivi.Tests;

public class SoundTests : EngineTest
{
    private const int Rate = Mixer.Rate;

    // A tone that stands still: its samples tell the volume.
    private static Sound Flat(double seconds, short height = 16384, int rate = Rate, int channels = 1)
    {
        var samples = new short[(int)(seconds * rate) * channels];
        Array.Fill(samples, height);
        return Sound.FromSamples("flat", rate, channels, samples);
    }

    private static SoundPlayer NewPlayer(Sound clip) => new SceneObject("player").Add(new SoundPlayer { Clip = clip });

    private static float[] Mix(Mixer mixer, int frames = 480)
    {
        var output = new float[frames * 2];
        mixer.Mix(output);
        return output;
    }

    [TestCase(Rate, 1)]
    [TestCase(Rate / 2, 1)]
    [TestCase(Rate, 2)]
    public void VoicesAddUpAndEnd(int rate, int channels)
    {
        var mixer = new Mixer();
        var voices = new[]
        {
            new Voice(Flat(0.01, rate: rate, channels: channels), false, 0) { Volume = 0.5f },
            new Voice(Flat(1), false, 0) { Volume = 0.25f },
        };
        foreach (var voice in voices)
            mixer.Add(voice);
        var output = Mix(mixer);
        Assert.That((output[0], output[^1]), Is.EqualTo((0.375f, 0.375f)));
        Assert.That(Mix(mixer)[0], Is.EqualTo(0.125f));
        Assert.That((voices[0].IsOver, voices[1].IsOver, voices[1].Time), Is.EqualTo((true, false, 0.02f)));
    }

    [Test]
    public void VolumeChangesAreRampedAndTheOutputIsLimited()
    {
        var mixer = new Mixer();
        var loud = Enumerable.Range(0, 20).Select(_ => new Voice(Flat(1, short.MaxValue), false, 0) { Volume = 1 }).ToArray();
        foreach (var voice in loud)
            mixer.Add(voice);
        Assert.That(Mix(mixer), Is.All.InRange(0.9f, 1f));
        foreach (var voice in loud[1..])
            voice.Stop();
        loud[0].Volume = 0.5f;
        var output = Mix(mixer);
        for (int i = 2; i < output.Length; i++)
            Assert.That(Math.Abs(output[i] - output[i - 2]), Is.LessThan(0.05f));
        Assert.That(Mix(mixer)[^1], Is.EqualTo(0.5f).Within(0.001f));
    }

    [Test]
    public void ARestIsSilentAndTheTimeGoesOn()
    {
        var mixer = new Mixer();
        var voice = new Voice(Flat(2), false, 0) { Volume = 1 };
        mixer.Add(voice);
        mixer.IsResting = true;
        var outputs = Enumerable.Range(0, 50).Select(_ => Mix(mixer)).ToArray();
        Assert.That(
            (outputs[0][^1], outputs[^1].Max(), voice.Time),
            Is.EqualTo((0.5f, 0f, 0.5f)).Using<float>(static (a, b) => Math.Abs(a - b) < 0.02f)
        );
        mixer.IsResting = false;
        for (int i = 0; i < 50; i++)
            Mix(mixer);
        Assert.That(Mix(mixer)[^1], Is.EqualTo(0.5f));
    }

    [Test]
    public void ALoopBeginsWithoutAClickAndAHigherPitchEndsSooner()
    {
        var mixer = new Mixer();
        mixer.Add(new Voice(Flat(1), true, 0.015) { Volume = 1 });
        var begin = Enumerable.Range(0, 4).SelectMany(_ => Mix(mixer)).ToArray();
        Assert.That(begin.Zip(begin.Skip(2), static (a, b) => Math.Abs(a - b)).Max(), Is.LessThan(0.01f));
        Assert.That(begin[^1], Is.EqualTo(0.5f).Within(0.01f));

        mixer = new Mixer();
        var voice = new Voice(Flat(0.02), false, 0, pitch: 2) { Volume = 1, Pan = -0.5f };
        mixer.Add(voice);
        Assert.That(Mix(mixer)[..2], Is.EqualTo(new[] { 0.5f, 0.25f }), "left, right");
        Assert.That(voice.IsOver, Is.True);
    }

    [TestCase(false)]
    [TestCase(true)]
    public void ASongThatIsReadWhileItPlaysSoundsTheSame(bool repeats)
    {
        var random = new Random(1);
        var samples = new short[11 * Rate];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = (short)random.Next(-9999, 9999);
        var streamed = new Sound(
            "song",
            Rate,
            1,
            samples.Length,
            () => samples,
            (frame, to) => samples.AsSpan(frame, to.Length).CopyTo(to)
        );
        Assert.That(streamed.IsStreamed, Is.True);
        var mixers = new[] { streamed, Sound.FromSamples("song", Rate, 1, samples) }
            .Select(song =>
            {
                var mixer = new Mixer();
                mixer.Add(new Voice(song, repeats, 0, pitch: 1.01f) { Volume = 1 });
                return mixer;
            })
            .ToArray();
        for (int i = 0; i < 12 * Rate / 4800; i++)
            Assert.That(Mix(mixers[0], 4800), Is.EqualTo(Mix(mixers[1], 4800)));
    }

    [Test]
    public void PlaybackAdvancesWithoutADevice()
    {
        var (once, again) = (NewPlayer(Flat(0.5)), NewPlayer(Flat(0.5)));
        again.Repeat = true;
        again.Mute = true;
        once.Play();
        again.PlayDelayed(0.25f);
        Clock.TimeScale = 0;
        Frames(8, 1 / 16f);
        Assert.That((once.IsPlaying, again.IsPlaying, again.Time), Is.EqualTo((false, true, 0.25f)));
        again.Pause();
        Frames(8, 1 / 16f);
        Assert.That((again.IsPlaying, again.Time), Is.EqualTo((false, 0.25f)));
        again.Resume();
        Frames(8, 1 / 16f);
        Assert.That((again.IsPlaying, again.Time), Is.EqualTo((true, 0.25f)), "it came round");
        again.SetActive(false);
        Assert.That(again.IsPlaying, Is.False);
    }

    [Test]
    public void ADeviceThatVanishesWhileMinimizedIsOpenedAsSoonAsItIsBack()
    {
        UseDriver("dummy");
        Assert.That(SoundOutput.Open(), Is.True);
        Assert.That(() => Rest(true), Is.False.After(20_000, 20), "once the sound has faded out");
        UseDriver("gone");
        Assert.That(Rest(false), Is.False);
        UseDriver("dummy");
        Assert.That(Rest(false), Is.False, "not in each frame");
        Frames(110, 0.1f);
        Assert.That(Rest(false), Is.True);

        static bool Rest(bool rests)
        {
            SoundOutput.Rest(rests);
            return SoundOutput.IsOpen;
        }

        // The environment may name another one.
        static void UseDriver(string name) => SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, name, SDL.SDL_HintPriority.SDL_HINT_OVERRIDE);
    }

    [TestCase(1, 16, 8, ExpectedResult = "2 frames: 256 -2")]
    [TestCase(2, 16, 8, ExpectedResult = "2 frames: 256 -2 3 4")]
    [TestCase(2, 16, 999, ExpectedResult = "2 frames: 256 -2 3 4", Description = "cut off")]
    [TestCase(1, 8, 8, ExpectedResult = "x isn't of 16 bit.")]
    [TestCase(6, 16, 8, ExpectedResult = "x holds no sound of one or two channels.")]
    public string WavFilesAreRead(short channels, short bits, int length)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF\0\0\0\0WAVEjunk\x3\0\0\0abc\0fmt \x10\0\0\0\x1\0"u8);
        writer.Write(channels);
        writer.Write(Rate);
        writer.Write(0);
        writer.Write((short)0);
        writer.Write(bits);
        writer.Write("data"u8);
        writer.Write(channels == 1 ? length / 2 : length);
        foreach (short sample in new short[] { 256, -2, 3, 4 }.Take(2 * channels))
            writer.Write(sample);
        var bytes = file.ToArray();
        try
        {
            var sound = WavReader.Read("x", bytes, bytes.Length, () => bytes);
            return $"{sound.Frames} frames: {string.Join(' ', sound.Samples)}";
        }
        catch (InvalidDataException e)
        {
            return e.Message;
        }
    }

    [Test]
    public void AFadeEndsAtItsVolume()
    {
        var player = NewPlayer(Flat(9));
        player.Play();
        player.FadeTo(0, 1);
        Frames(8, 1 / 16f);
        Assert.That(player.Volume, Is.EqualTo(0.5f).Within(0.01f));
        Frames(9, 1 / 16f);
        Assert.That((player.Volume, player.IsPlaying), Is.EqualTo((0, true)));
    }
}
