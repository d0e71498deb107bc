using Content;
using Content.Sounds;
using Content.Sprites;
using Content.Tables;
using Content.Texts;

if (args is not [var root, var output])
{
    Console.Error.WriteLine("Usage: Content PROJECT-ROOT OUTPUT");
    return 1;
}

Kind[] kinds =
[
    new("texts", ["content/texts", "src/Content/Texts"], TextTables.Make),
    new("parts/sounds", ["content/sounds", "src/Content/Sounds"], Studio.Make),
    new("sprites", ["content/sprites", "src/Content/Sprites", "src/Engine/Drawing/Atlas.cs"], SpriteSheets.Make),
    new("tables", ["content/tables", "src/Content/Tables", "src/Game/Foundation/Config"], GameTables.Make),
];

Directory.CreateDirectory(output);
// Two builds at once, say for debug and release, share the output.
using var busy = Busy.Wait(Path.Combine(output, "busy"));
var errors = kinds.AsParallel().SelectMany(kind =>
{
    try { kind.Refresh(root, output); }
    catch (AggregateException several) { return several.Flatten().InnerExceptions; }
    catch (ContentException one) { return [one]; }
    return (IReadOnlyList<Exception>)[];
}).ToList();
foreach (var error in errors) Console.WriteLine(error);
return errors.Count == 0 ? 0 : 1;
