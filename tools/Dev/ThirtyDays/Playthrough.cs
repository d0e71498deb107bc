using Game;
using Game.Events.Guides;
using Game.Events.Medals;
using Game.Progression.Trophies;
using Game.Surveys.Dialogs;
using Game.Surveys.Rating;
using Game.Tutorials;
using Vorlet;

namespace Dev.ThirtyDays;

/// <summary>A fresh install, played day after day by the <see cref="Bot"/> while the checks look on.</summary>
public sealed class Playthrough : IDisposable
{
    readonly Installation installation;
    readonly Bot bot;
    readonly Errands errands;
    readonly Ledger ledger;
    readonly PopupWatch popups;

    public Playthrough(int seed, string language = "en", string? pictureFolder = null)
    {
        Diary = new(pictureFolder);
        installation = new(seed, language);
        var moves = new BoardMoves(installation, seed);
        bot = new(installation, moves, Diary, seed);
        errands = new(installation, bot, moves, Diary, new(seed));
        ledger = new(Diary);
        popups = new(Diary);
        installation.Launched += Watch;
        installation.Ending += Check;
        bot.Looked += NoteStations;
        bot.Looked += new CounterWatch(Diary).Look;
        bot.Looked += _ => Check();
    }

    /// <summary>Raised for each run before its first frame.</summary>
    public event Action<HeadlessGame>? Launched;

    public Diary Diary { get; }

    /// <summary>Returns false if the bot got stuck, after which no other day can follow.</summary>
    /// <param name="atBedtime">Called on the home page, before the game is left for the night.</param>
    public bool Live(Day day, Action<App>? atBedtime = null)
    {
        Diary.Day = day.Number;
        installation.Begin(day);
        bot.KillsLeft = day.Kills;
        try
        {
            errands.Run(day);
        }
        catch (StuckException e)
        {
            Diary.Fault(e.Message);
            return false;
        }
        Check();
        Diary.Picture($"evening-{day.Number}");
        atBedtime?.Invoke(installation.Game.App);
        installation.EndDay();
        return true;
    }

    void Watch(HeadlessGame game)
    {
        Diary.Game = game;
        game.PointerKind = Diary.Day % 2 == 0 ? PointerKind.Touch : PointerKind.Mouse;
        popups.OnNewRun(game.App);
        game.App.Root.Add(new EachFrame(popups.Look));
        Launched?.Invoke(game);
    }

    void Check()
    {
        while (installation.Game.App.Log.Errors.TryDequeue(out var error))
            Diary.Fault(error.ToString());
        ledger.Check();
    }

    void NoteStations(Node front)
    {
        if (GuideManager.Instance.IsAllCompleted)
            Diary.Reach(Station.Guides);
        if (MedalManager.Instance.GetCollectedMedals().Count > 0)
            Diary.Reach(Station.EventMedal);
        if (RateLogic.RateIsShowed()) // the next game may begin before the bot looks
            Diary.Reach(Station.Rating);
        Station? seen = front switch
        {
            NewTrophyUI => Station.Trophy,
            SurveyFinishUI => Station.Survey,
            ActivityTimeOverUI => Station.EventEnd,
            _ => null,
        };
        if (seen is { } station)
            Diary.Reach(station);
    }

    public void Dispose() => installation.Dispose();

    sealed class EachFrame(Action look) : Component
    {
        protected override void OnLateUpdate()
        {
            if (GameManager.Exists)
                look();
        }
    }
}
