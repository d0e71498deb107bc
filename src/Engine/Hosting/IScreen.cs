namespace Engine.Hosting;

/// <summary>Draws a window's picture and shows it.</summary>
interface IScreen : IDisposable
{
    /// <summary>Showing waits for the monitor.</summary>
    bool Paced { get; }
    /// <summary>For a window of so many pixels.</summary>
    SKCanvas Canvas(int width, int height);
    void Show();
}
