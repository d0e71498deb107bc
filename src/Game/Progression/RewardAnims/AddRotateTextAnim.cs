/*
 * Shows a gain of rotate items as a short timeline: the old count with the gain beside it, a
 * half-second hold, a half-second fade, then the new count. Play takes the gain from the manager,
 * while ShowGain needs no manager.
 */
using Game.Props.Rotate;

namespace Game.Progression.RewardAnims;

/// <summary>Shows the gain beside the old count, and the new count once the gain has faded.</summary>
public sealed class AddRotateTextAnim(Text rotateAddedText, params Text[] rotateCountTexts) : TimelineAnimation
{
    public override void Play()
    {
        // The cleanup also runs when the step is stopped, so a broken-off fade still ends with the
        // new count.
        if (Parameter<IAddRotateTextParameter>() is { } parameter)
            PlayTimeline(
                ShowGain(parameter.GetReceivedRotateCount(), rotateAddedText, rotateCountTexts),
                cleanUp: () => ShowTotal(rotateAddedText, rotateCountTexts)
            );
    }

    /// <summary>The items must have been added already.</summary>
    public static Sequence ShowGain(int added, Text gain, Text[] counters) =>
        new Sequence(gain)
            .Append(() =>
            {
                // ItemCount already includes the gain: with 12 items after winning 5, the counters
                // show 7 first and 12 at the end.
                ShowCount(counters, RotateManager.Instance.ItemCount - added);
                gain.Value = $"+{added}";
                AudioPlayer.PlayAudio(GameAudioType.AudioRotateAdd);
            })
            .AppendDelay(.5f)
            .Append(gain.FadeTo(0, .5f))
            .Append(() => ShowTotal(gain, counters));

    static void ShowTotal(Text gain, Text[] counters)
    {
        gain.Value = "";
        gain.Alpha = 1;
        ShowCount(counters, RotateManager.Instance.ItemCount);
    }

    static void ShowCount(Text[] counters, int count)
    {
        foreach (var counter in counters)
            counter.Value = $"{count:N0}";
    }
}
