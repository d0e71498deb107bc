namespace Game.Events;

/// <summary>How the events' screens name a level.</summary>
static class LevelTexts
{
    public static string Title(string number) => TextString.ui_event_end_level.Replace("{0}", number);

    /// <summary>The caption of the button that starts the player's next level.</summary>
    public static string PlayButton(ActivityPlayer player) =>
        player.IsComplete()
            ? TextString.ui_event_end_completed
            : TextString.ui_event_play_level.Replace(
                "{0}",
                $"{player.GetLevelConfig(player.GetCurrentLevelIndex()).id}"
            );
}
