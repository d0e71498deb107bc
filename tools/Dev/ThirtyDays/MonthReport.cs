/*
 * Lives through the days of the month in order on one playthrough, prints a row of memory figures
 * for each evening, then lists the faults. Live calls Measure back before the game is left for the
 * night, so the figures cover a game that is still open. The faults from play and from the closing
 * checks share the diary's list, which decides the exit code.
 */
using Engine.Hosting;

namespace Dev.ThirtyDays;

/// <summary>Plays the whole month and prints what happened.</summary>
static class MonthReport
{
    /// <summary>Returns the exit code: 1 if anything went wrong.</summary>
    public static int Run(int seed, string language, string? pictureFolder)
    {
        NativeHeap.ReturnLargeBlocks();
        using var playthrough = new Playthrough(seed, language, pictureFolder);
        var diary = playthrough.Diary;
        var evenings = new List<Footprint>();
        Console.WriteLine("day  components  live MB  all MB  first reached");
        // All stops at the first day for which Live returns false. The closing checks are then
        // skipped, as they need the whole month: Growth takes a maximum over the evenings between
        // the first seven and the last seven, which fails if there are none.
        if (Day.Month.All(day => playthrough.Live(day, app => Measure(app, day.Number))))
        {
            diary.Faults.AddRange(Footprint.Growth(evenings));
            foreach (var station in Enum.GetValues<Station>().Except(diary.Stations.Keys))
                diary.Faults.Add($"Never reached: {station}.");
        }
        diary.Faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{diary.Faults.Count} faults");
        return Math.Min(diary.Faults.Count, 1);

        void Measure(App app, int day)
        {
            var evening = Footprint.Of(app, day);
            evenings.Add(evening);
            var reached = diary.Stations.Where(each => each.Value == day).Select(static each => each.Key);
            Console.WriteLine(
                $"{day, 3}  {evening.Components, 10}  {evening.Megabytes, 7:0.0}  {evening.ProcessMegabytes, 6:0}  "
                    + $"{string.Join(", ", reached)}"
            );
        }
    }
}
