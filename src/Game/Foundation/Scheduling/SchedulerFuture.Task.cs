/*
 * Holds one piece of scheduled work together with its delay and its state. The Set methods return
 * the task so that Schedule can chain them, and callers then get only the ScheduleTask handle.
 * SchedulerFuture calls Update once per pass and removes the task when that returns true.
 */
namespace Game.Foundation.Scheduling;

partial class SchedulerFuture
{
    public sealed class Task : ITask
    {
        Action? work;
        Component? target;
        double dueTime;
        double pausedAt;
        int frames;
        bool paused;
        bool cancelled;
        bool finished;

        public Task() => ScheduleTask = new(this);

        public ScheduleTask ScheduleTask { get; }

        static double Now => App.Current.Clock.Time;

        public Task SetTarget(Component? component)
        {
            target = component;
            return this;
        }

        public Task SetWork(Action? action)
        {
            work = action;
            return this;
        }

        public Task SetDelay(float seconds)
        {
            dueTime = Now + seconds;
            return this;
        }

        public Task SetDelay(int updates)
        {
            frames = updates;
            return this;
        }

        public void Pause()
        {
            if (paused)
                return;
            paused = true;
            pausedAt = Now;
        }

        public void Resume()
        {
            if (!paused)
                return;
            paused = false;
            // Moves the deadline by the length of the pause: due at 10, paused at 4 and resumed at
            // 7, the task becomes due at 13.
            dueTime += Now - pausedAt;
        }

        public void Cancel() => cancelled = true;

        public bool IsPaused() => paused;

        public bool IsCanceled() => cancelled;

        public bool IsFinished() => finished;

        /// <summary>Returns true when the task is over and can be removed.</summary>
        internal bool Update()
        {
            // Tested before the pause, so that a task cancelled while paused is still removed.
            if (cancelled)
                return true;
            if (paused)
                return false;
            // A positive frame count decides alone: with 2, the first call leaves 1 and the second
            // is ready. Otherwise the clock decides.
            var ready = frames <= 0 ? dueTime <= Now : frames-- == 1;
            if (target is { Destroyed: true })
                return true;
            if (ready)
                Execute();
            return ready;
        }

        void Execute()
        {
            try
            {
                work?.Invoke();
                // Stays false when the work throws, though the task is removed all the same.
                finished = true;
            }
            catch (Exception e)
            {
                FoundationHost.Current.ReportException(e);
            }
        }
    }
}
