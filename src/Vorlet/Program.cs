using Engine.Hosting;
using Vorlet;

try
{
    var command = CommandLine.Parse(args, Launcher.Play);
    return command.Invoke(new() { EnableDefaultExceptionHandler = false });
}
catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}
catch (NoDisplayException e)
{
    Console.Error.WriteLine(
        $"Vorlet found no display to open its window on ({e.Message}). Without one, try --offscreen --script FILE."
    );
    return 1;
}
