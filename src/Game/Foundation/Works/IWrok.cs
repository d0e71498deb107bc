/*
 * Defines a step that WorkController starts, then polls through IsFinished before starting the
 * next.
 */
namespace Game.Foundation.Works;

public interface IWrok
{
    void StartWork();
    void StopWork();
    void SkipWork();
    void PauseWork();
    void ResumeWork();
    void Interrupt();
    bool IsFinished();
}
