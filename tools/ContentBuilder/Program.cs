/*
 * Runs the content pipeline on the two folders given on the command line and prints each error it
 * returns. The exit code is 1 if there was any error, so that a calling build can stop.
 */
using System.CommandLine;
using ContentBuilder;

var root = new Argument<string>("ROOT") { Description = "The root of the repository" };
var output = new Argument<string>("OUTPUT") { Description = "The folder for the built content" };
var command = new RootCommand("Builds what the game loads from content/. Every build runs this.") { root, output };
command.SetAction(parsed =>
{
    var errors = new ContentPipeline(parsed.GetRequiredValue(root), parsed.GetRequiredValue(output)).Run();
    foreach (var error in errors)
        Console.WriteLine(error);
    return errors.Count == 0 ? 0 : 1;
});
return command.Parse(args).Invoke();
