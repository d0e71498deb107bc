/*
 * Parses a text drawing of a 10 by 10 board into cells, each a brick with an optional attachment,
 * and writes them as JSON in one of two forms. The constructor does all the checking: the shape of
 * the drawing, the marks of large bricks, the edges and full lines. An instance that exists
 * therefore holds a valid board. Each cell is two letters, the brick and then its attachment, and
 * a line "form grid" selects the older form.
 */
using System.Text.Json;
using Game.Foundation.Config.Tables;

namespace ContentBuilder.Events;

/// <summary>A level's map as it is authored: a picture of the board. <c>content/events/levels.md</c> has the legend.</summary>
sealed class LevelPicture
{
    public const string Extension = ".level";
    const int Side = 10;
    const char Empty = '.';

    /// <summary>The further cells of a brick that is larger than one.</summary>
    const char Covered = '+';

    /// <summary>The older form of a map counts attachments from this entity row.</summary>
    const int ObstacleRowOffset = 10;

    // csharpier-ignore
    static readonly Dictionary<char, int> bricks = new()
    {
        ['#'] = 1, ['1'] = 3, ['2'] = 4, ['3'] = 5, ['4'] = 6, ['5'] = 7, ['6'] = 8,
        ['s'] = 2, ['S'] = 9, ['W'] = 21, ['T'] = 22, ['Q'] = 23, ['j'] = 26, ['i'] = 27, ['J'] = 28,
        ['r'] = 10, ['k'] = 24, ['f'] = 25, ['t'] = 30, ['L'] = 31, ['l'] = 32, ['c'] = 34, ['h'] = 36,
    };

    // csharpier-ignore
    static readonly Dictionary<char, int> attachments = new()
    {
        ['\''] = 11, ['"'] = 12, ['*'] = 13, ['b'] = 15, ['B'] = 16, ['o'] = 17, ['O'] = 18, ['~'] = 19,
    };

    readonly string file;
    /// <summary>
    /// One entry for each brick, at its first cell, in reading order. Empty and covered cells have
    /// none.
    /// </summary>
    readonly List<Cell> cells = [];
    readonly bool inGridForm;

    sealed record Cell(int X, int Y, BlockEntityCfg Brick, BlockEntityCfg? Attachment)
    {
        public IEnumerable<BlockEntityCfg> Entities => Attachment == null ? [Brick] : [Brick, Attachment];

        /// <summary>
        /// The far ends are exclusive: a brick of width 2 at X = 3 covers 3 and 4, but not 5.
        /// </summary>
        public bool Covers(int x, int y) => x >= X && x < X + Brick.sizeX && y >= Y && y < Y + Brick.sizeY;
    }

    public LevelPicture(string file, IReadOnlyDictionary<int, BlockEntityCfg> entities)
    {
        this.file = file;
        var lines = File.ReadAllLines(file);
        inGridForm = lines.Contains("form grid");
        // Lines are numbered before blank lines and comments are dropped, so that an error names
        // the line in the file and not the row of the board.
        var rows = lines.Index().Where(static line => line.Item is not ("" or "form grid" or ['/', '/', ..])).ToList();
        if (rows.Count != Side || rows.Exists(static row => row.Item.Length > 2 * Side))
            throw new ContentException(file, 1, $"A board has {Side} rows of {Side} cells, each two letters wide");
        // Trailing spaces may be left out, so a row whose last brick has no attachment can have 19
        // letters; padding gives them back.
        foreach (var (y, (index, row)) in rows.Index())
            ReadRow(row.PadRight(2 * Side), y, line: index + 1, entities);
        // The marks cannot show this, because ReadRow never visits cells beyond the board. A brick
        // of width 3 at X = 8 would end at 11.
        if (cells.Exists(static cell => cell.X + cell.Brick.sizeX > Side || cell.Y + cell.Brick.sizeY > Side))
            throw new ContentException(file, 1, "A large brick reaches over the edge");
        var all = Enumerable.Range(0, Side);
        // For each a this tests column a first and then row a.
        if (all.Any(a => all.All(b => IsFilled(a, b)) || all.All(b => IsFilled(b, a))))
            throw new ContentException(file, 1, "The level starts with a full line");
    }

    public IEnumerable<BlockEntityCfg> Entities => cells.SelectMany(static cell => cell.Entities);

    void ReadRow(string row, int y, int line, IReadOnlyDictionary<int, BlockEntityCfg> entities)
    {
        for (var x = 0; x < Side; x++)
        {
            var brick = row[2 * x];
            var attachment = row[2 * x + 1];
            // Cells are read from left to right and top to bottom, so a brick is known before its
            // further cells are reached. For a 2 by 2 brick at (0, 0), the cells (1, 0), (0, 1)
            // and (1, 1) must have the mark; a mark that no earlier brick covers is refused as
            // well.
            if (IsFilled(x, y) != (brick == Covered))
                throw new ContentException(
                    file,
                    line,
                    $"'{Covered}' marks the further cells of a large brick, and no others"
                );
            // An attachment on an empty or covered cell gets in here too, and then fails, because
            // the legend of bricks has neither letter. So an attachment can stand only on the
            // first cell of a brick.
            if (brick is not (Empty or Covered) || attachment != ' ')
                cells.Add(new(x, y, Entity(bricks, brick), attachment == ' ' ? null : Entity(attachments, attachment)));
        }

        BlockEntityCfg Entity(Dictionary<char, int> legend, char letter) =>
            legend.TryGetValue(letter, out var id)
                ? entities[id]
                : throw new ContentException(file, line, $"The legend has no '{letter}' for this place in a cell");
    }

    bool IsFilled(int x, int y) => cells.Exists(cell => cell.Covers(x, y));

    /// <summary>The map as the game loads it.</summary>
    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(inGridForm ? AsGrid() : AsList());

    /// <summary>
    /// Index counts along the rows: X = 3, Y = 2 gives 23. Obstacle is 1 for entity 11, and 0
    /// without an attachment, since subtracting from null gives null, which ?? replaces.
    /// </summary>
    object AsGrid() =>
        new
        {
            Row = Side,
            Column = Side,
            Grid = cells.Select(static cell => new
            {
                Index = cell.Y * Side + cell.X,
                Element = cell.Brick.id,
                Obstacle = cell.Attachment?.id - ObstacleRowOffset ?? 0,
            }),
        };

    /// <summary>
    /// A brick and its attachment become two entries at the same position, the brick first.
    /// </summary>
    object AsList() =>
        new
        {
            Blocks = cells.SelectMany(
                static cell => cell.Entities,
                static (cell, entity) =>
                    new
                    {
                        CfgId = entity.id,
                        BlockType = entity.block_type,
                        PosX = cell.X,
                        PosY = cell.Y,
                    }
            ),
        };
}
