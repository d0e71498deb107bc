/*
 * Prepares the process, runs the server or the game as the arguments say, and turns expected
 * failures into a message and an exit code.
 */
using Engine.Hosting;
using Vorlet;

// Has to precede the next line, which already takes hold of Console.Error.
ParentTerminal.Join();
Console.SetError(new ForgivingWriter(Console.Error));
NativeHeap.ReturnLargeBlocks();
Launcher.ReadAhead();
try
{
    var command = CommandLine.Parse(
        args,
        options => options.Serve ? ServerProgram.Run(options).GetAwaiter().GetResult() : Launcher.Play(options)
    );
    // With the default handler on, exceptions would not reach the catch blocks below.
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
