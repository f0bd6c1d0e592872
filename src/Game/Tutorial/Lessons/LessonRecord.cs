namespace Zuvivi.Tutorial;

/// <summary>Which lessons are still to come, in the preferences and in the cloud copy.</summary>
public sealed partial class LessonRecord : SingletonClass<LessonRecord>
{
    public const string SaveKey = "Tutor_";
    public const string FirstPlayKey = "_game_firstplay_fortutor";

    private const string LastTutorKey = "_coralune_lastTutorName";
    private const string RepeatedTutorKey = "_repeated_tutor_name";
    private const string TextLeftKey = "_game_tutor_text_left";

    private static readonly string[] names = Enum.GetNames<TutorStep>();
    private static readonly string[] keys = Array.ConvertAll(names, static name => SaveKey + name);

    private readonly Dictionary<string, bool> tempTutorStepStates = [];
    private int newPlayerValue = -1;

    public bool IsNewPlayer { get; private set; }

    /// <summary>A new camp, whose first lesson hasn't been seen yet.</summary>
    public bool IsWelcoming => IsNewPlayer && IsPending(LessonTable.Rows[0].Step);

    /// <summary>The camp began in this run of the program.</summary>
    public bool IsFirstVisit { get; private set; }

    /// <summary>The lesson that gave way in the middle of its last text, or empty.</summary>
    internal string TextLeft
    {
        get => Preferences.GetText(TextLeftKey);
        set => Preferences.SetText(TextLeftKey, value);
    }

    /// <summary>For tests, scenes and scripts: this run starts no lesson, tip or level opener by itself.</summary>
    public bool IsSwitchedOff { get; set; }

    public bool loadCloadTutorDataSuccess { get; private set; }

    /// <summary>How often the player merged or sent an elf after the first lessons.</summary>
    public int tutorAfterFreshManCount { get; set; }

    public float countDownTimer { get; private set; } = 12;

    // A player who never was new has no pending lessons, also before the first check has stored that.
    private static int StateWhenAbsent => Preferences.GetInt(FirstPlayKey) > 0 ? 1 : 0;

    /// <summary>The lesson is still to come, or runs for the first time.</summary>
    public bool IsPending(TutorStep step) =>
        tempTutorStepStates.TryGetValue(names[(int)step], out bool isPending)
            ? isPending
            : Preferences.GetInt(keys[(int)step], StateWhenAbsent) > 0;

    public void UpdateTutorState(TutorStep step, bool state) => UpdateTutorState(names[(int)step], state);

    /// <param name="state">True for pending.</param>
    public void UpdateTutorState(string name, bool state)
    {
        Preferences.SetInt(SaveKey + name, state ? 1 : 0);
        tempTutorStepStates[name] = state;
    }

    /// <summary>If the program ends now, this lesson was interrupted.</summary>
    internal void NoteStart(TutorStep step) => Preferences.SetText(LastTutorKey, step.ToString());

    /// <summary>No lesson runs any more that the end of the program could interrupt.</summary>
    internal void NoteEnd() => Preferences.Delete(LastTutorKey);

    /// <summary>Reads once in a run whether the player is new, and which lesson the end of the last run has interrupted.</summary>
    public bool CheckNewPlayer()
    {
        if (newPlayerValue >= 0)
            return IsNewPlayer;
        newPlayerValue = Preferences.GetInt(FirstPlayKey);
        IsNewPlayer = newPlayerValue > 0;
        if (IsNewPlayer)
            ResumeInterrupted(Preferences.GetText(LastTutorKey));
        else
            MarkAllDone();
        return IsNewPlayer;
    }

    /// <summary>Decides, once the saves are loaded, who gets lessons.</summary>
    public void PrepareForFirstScene(bool hasSavedCamp)
    {
        IsFirstVisit = !hasSavedCamp;
        // A camp without any lesson state was saved before lessons existed, or has lost its preferences.
        if (IsSwitchedOff || hasSavedCamp && GuidePlayManager.IsGuideStep(GuidePlayManager.GUIDE_START_PLAYANIMATION))
        {
            Preferences.SetInt(FirstPlayKey, 0);
        }
        else if (!hasSavedCamp && Preferences.GetInt(FirstPlayKey) > 0)
        {
            // The program ended before the camp's first save: the lessons begin again with the camp.
            Array.ForEach(keys, Preferences.Delete);
            Preferences.Delete(LastTutorKey);
            Preferences.Delete(RepeatedTutorKey);
        }
        CheckNewPlayer();
    }

    /// <summary>After a restore only the friend lessons stay pending, unless the cloud copy brought states of its own.</summary>
    public void DisableAllTutor()
    {
        IsNewPlayer = false;
        if (loadCloadTutorDataSuccess)
            return;
        foreach (string name in names.Where(static name => !name.StartsWith("Tip_Friend", StringComparison.Ordinal)))
            UpdateTutorState(name, false);
    }

    /// <summary>The player has merged something, or sent an elf.</summary>
    public void CountAction()
    {
        if (!TutorRunQuery.IsAfterFirstLessons)
            return;
        tutorAfterFreshManCount++;
        ResetCountDownTimer();
    }

    public void ResetCountDownTimer() => countDownTimer = 10;

    /// <summary>The cloud copy: 1 for pending, 0 for done, by name.</summary>
    public Dictionary<string, int> GetSaveData() =>
        names.ToDictionary(static name => name, static name => Preferences.GetInt(SaveKey + name, StateWhenAbsent));

    /// <summary>Every lesson that a cloud copy lists counts as done, whatever its value.</summary>
    public void ParseSaveData(string? json)
    {
        if (string.IsNullOrEmpty(json))
            return;
        foreach (string name in names.Intersect(Json.ReadDict(json).Keys))
            UpdateTutorState(name, false);
        loadCloadTutorDataSuccess = true;
    }

    // It is taught once more. Should it be interrupted again, it counts as done: that is the way out of a lesson that can't be finished.
    private void ResumeInterrupted(string lesson)
    {
        NoteEnd();
        if (!Enum.TryParse(lesson, out TutorStep step) || !IsPending(step) || LessonTable.Find(lesson) is { IsNeverSkipped: true })
            return;
        if (Preferences.GetText(RepeatedTutorKey) == lesson)
            UpdateTutorState(step, false);
        else
            Preferences.SetText(RepeatedTutorKey, lesson);
    }

    /// <summary>From now on nobody is taught.</summary>
    internal void EndAll()
    {
        (IsNewPlayer, IsSwitchedOff) = (false, true);
        MarkAllDone();
    }

    internal void MarkAllDone()
    {
        foreach (string name in names)
            UpdateTutorState(name, false);
    }
}
