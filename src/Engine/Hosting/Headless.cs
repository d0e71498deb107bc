namespace Engine.Hosting;

/// <summary>Plays a game without a window: a hand for the pointer, a clock turned by hand, and pictures.</summary>
public class Headless(App app) : IDisposable
{
    const float Step = 1 / 60f;

    public App App => app;

    public void Run(float seconds)
    {
        app.Enter();
        for (var n = Math.Max(1, (int)MathF.Round(seconds / Step)); n > 0; n--) app.Frame(Step);
    }

    public T One<T>() where T : class => app.Root.Find<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name} on the stage.");

    public List<T> All<T>() where T : class
    {
        var found = new List<T>();
        app.Root.FindAll(found);
        return found;
    }

    public void Tap(Node node)
    {
        app.Pointer.Press(node.ToWorld(node.Rect.Center));
        Run(2 * Step);
        app.Pointer.Release(node.ToWorld(node.Rect.Center));
        Run(2 * Step);
    }

    public void Hold(Vector2 from, Vector2 to)
    {
        app.Pointer.Press(from);
        for (var i = 1; i <= 12; i++)
        {
            Run(Step);
            app.Pointer.Move(Vector2.Lerp(from, to, i / 12f));
        }
        Run(Step);
    }

    public void Release()
    {
        app.Pointer.Release(app.Pointer.Position);
        Run(Step);
    }

    public void Back()
    {
        app.Pointer.BackKey = true;
        Run(Step);
    }

    public void Picture(string path, int width = 540, int height = 960)
    {
        using var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        app.Resize(width, height);
        app.Stage.Draw(canvas);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>As though the process had ended here.</summary>
    public void Dispose() => app.Dispose();
}
