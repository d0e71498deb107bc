using Engine.Hosting;
using Game;

namespace Vorlet;

/// <summary>
/// A message box in the game's own typefaces, because the system's may lack the letters of the player's language.
/// </summary>
static class NoticeWindow
{
    /// <summary>Blocks until the player closes the window. Returns false if it could not be shown.</summary>
    public static bool TryShow(string title, string message, Settings settings)
    {
        // The notice runs as a game of its own, which saves nothing: the player's folder may be another program's.
        var nowhere = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        var setup = new AppSetup { DataFolder = nowhere, Settings = settings };
        try
        {
            using var app = new App(setup);
            using var window = new Window(app, title, Sprites.AppIcon, 405, 720);
            app.Root.With(new Backdrop(Sprites.PageClassic), new Notice(title, message));
            window.Run();
            return app.Log.Errors.IsEmpty;
        }
        catch (Exception e)
        {
            Console.Error.WriteLine($"The message could not be shown in a window: {e.GetBaseException().Message}");
            return false;
        }
    }

    sealed class Notice : Dialog
    {
        public Notice(string title, string message)
            : base(title)
        {
            Close.Active = false;
            var ok = new UIButton(TextString.ui_common_ok, ButtonStyle.Primary) { actionClick = () => App.Quit() };
            AddRows(new Label(message) { Rich = false }, ok);
        }

        protected override void OnUpdate()
        {
            if (App.Pointer.BackKey)
                App.Quit();
        }
    }
}
