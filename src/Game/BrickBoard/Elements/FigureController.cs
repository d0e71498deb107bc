using Game.BrickBoard.Elements.Figures;

namespace Game.BrickBoard.Elements;

/// <summary>An entity view that plays the clips of a figure.</summary>
public abstract class FigureController : BaseAniController
{
    protected FigureController(FigureView ske) => Ske = Add(ske);

    public FigureView Ske { get; }

    public override void Clear()
    {
        base.Clear();
        Ske.Stop();
    }

    /// <summary>Plays a clip once and then goes on.</summary>
    public void PlayOnce(string clip, Action then, float speed = 1) => After(Ske.Play(clip, speed), then);

    /// <summary>The full name of one of the figure's clips.</summary>
    protected string ClipName(string motion) => $"{Ske.ElementName}_{motion}";

    /// <summary>Plays the sound that is named after one of the figure's clips, if the task may be heard.</summary>
    protected void Sound(CubeAniTask task, string motion)
    {
        if (task.withAudio)
            BlocksAudioHelper.PlayBlockAudio(ClipName(motion));
    }
}
