/*
 * Lets a caller pause, resume, cancel and query scheduled work.
 */
namespace Game.Foundation.Scheduling;

public interface ITask
{
    void Pause();
    void Resume();
    void Cancel();
    bool IsPaused();
    bool IsCanceled();
    bool IsFinished();
}
