using System.Diagnostics;

namespace Zuvivi.DevTools;

/// <summary>Loads a list of scenes, the next one at each press of N, and shows how long each took.</summary>
public sealed class PerfTest_LoadScene : Component
{
    private readonly Stopwatch _stopwatch = new();
    private int _sceneIndex = -1;

    [Authored]
    public string[] _sceneList { get; set; } = [];

    [Authored]
    public Label _textStopwatchLabel { get; set; } = null!;

    [Authored]
    public Label _textStopwatch { get; set; } = null!;

    [Authored]
    public Label _textButton { get; set; } = null!;

    private int NextIndex => (_sceneIndex + 1) % _sceneList.Length;

    [Authored]
    public void GoToNextScene()
    {
        _sceneIndex = NextIndex;
        Session.Log.Info("Loading scene: " + _sceneList[_sceneIndex]);
        _stopwatch.Restart();
        World.Current.LoadScene(_sceneList[_sceneIndex]);
    }

    protected override void OnStarted()
    {
        _textStopwatchLabel.Text = _textStopwatch.Text = "";
        _textButton.Text = ShortName(NextIndex);
    }

    protected override void OnFrame()
    {
        if (_stopwatch.IsRunning && World.Current.SceneName == _sceneList[_sceneIndex])
        {
            _stopwatch.Stop();
            Session.Log.Info($"  >> scene load time: {_stopwatch.ElapsedMilliseconds}");
            _textStopwatchLabel.Text = $"Time to load {ShortName(_sceneIndex)}:";
            _textStopwatch.Text = NumberText.Of($"{_stopwatch.ElapsedMilliseconds} ms");
            _textButton.Text = ShortName(NextIndex);
        }
        if (Input.WasKeyPressed(Key.N))
            GoToNextScene();
    }

    private string ShortName(int index) => _sceneList[index].Replace("perftest_", "", StringComparison.Ordinal);
}
