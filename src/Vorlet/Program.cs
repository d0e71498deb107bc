using Engine.Hosting;

var data = args is ["--data", var folder] ? folder : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData), "Vorlet");
using var app = new App(new() { DataFolder = data, Seed = Environment.TickCount });
app.Log.Written += static line => Console.Error.WriteLine(line);
using var window = new Window(app, "Vorlet", 540, 960);
window.Run();
