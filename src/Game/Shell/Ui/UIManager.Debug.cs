/*
 * Debug commands that open the registered screens in one sweep or close the front one, going
 * through the same Show and Close as the game.
 */
namespace Game.Shell.Ui;

/// <summary>The commands of the debug console.</summary>
public sealed partial class UIManager
{
    /// <summary>These screens need arguments that only their callers have.</summary>
    static readonly UIType[] skippedByShowAll =
    [
        UIType.NameSurvey,
        UIType.Trophy,
        UIType.Prompt,
        UIType.Calendar,
        UIType.Gallery,
        UIType.TransferUI,
        UIType.KeyExchange,
        UIType.QuestionUI,
        UIType.QuestionUI_US,
        UIType.Puzzle_Guide,
    ];

    public void ShowAll()
    {
        foreach (var type in screens.Keys)
        {
            // The name is logged as an error so that a skipped screen still leaves a trace in the
            // console.
            if (skippedByShowAll.Contains(type))
            {
                D.Error(type.ToString());
                continue;
            }
            try
            {
                Show(type, audioType: GameAudioType.AudioDlgShow);
            }
            catch (Exception e)
            {
                // Show enters the screen in showing before it runs ProcessShow, so a throw there
                // would leave it counted as open.
                Close(type);
                D.Error("{0}-----{1}", type, e);
            }
        }
    }

    /// <summary>Closes the front-most screen.</summary>
    public void PopUI()
    {
        if (showing.Count > 0)
            Close(FrontMost);
    }
}
