/*
 * Draws the collected pieces of an unfinished picture from a fixed pool of Fragment nodes, so that
 * leafing through pictures creates no new ones. Show hides the whole pool, loads the picture, and
 * for each unlocked cell cuts out its part and lets the Fragment place itself. The index in the
 * pool is the cell's number.
 */
using Game.Shell.Assets;

namespace Game.Progression.Jigsaw;

/// <summary>Shows the unlocked fragments of the current picture in their places.</summary>
public sealed class FragmentGenerator : Node
{
    public const int CAPACITY = 20;

    readonly Fragment[] fragments = new Fragment[CAPACITY];

    public FragmentGenerator()
    {
        for (var i = 0; i < CAPACITY; i++)
            fragments[i] = Add(new Fragment { Active = false });
    }

    public void HideAll()
    {
        foreach (var fragment in fragments)
            fragment.Active = false;
    }

    public void Show(int id)
    {
        HideAll();
        if (!JigsawHandler.GetJigsawConfigById(id, out var config))
            return;
        if (ResourceManager.Instance.LoadSpriteFromBundleSync(JigsawHandler.ResPath(config)) is not { } picture)
            return;
        // These flags belong to the current picture, whatever id was passed, so the id has to be
        // that of the current picture. JigsawUI keeps to this by calling Show only for an
        // incomplete one.
        var unlocked = JigsawManager.Instance.GetAllFragmentStatus();
        for (var sort = 0; sort < Math.Min(unlocked.Length, CAPACITY); sort++)
        {
            if (!unlocked[sort])
                continue;
            fragments[sort].Active = true;
            fragments[sort].Init(config.pic_columns, config.pic_rows, Cut(picture, config, sort), sort);
        }
    }

    static Sprite Cut(Sprite picture, JigsawConfig config, int sort)
    {
        var cell = picture.Size / new Vector2(config.pic_columns, config.pic_rows);
        var (row, column) = Math.DivRem(sort, config.pic_columns);
        // The cell is offset from the sprite's own source rectangle, which need not start at (0,
        // 0). The copy made by "with" leaves the loaded picture unchanged.
        var whole = picture.Source;
        return picture with
        {
            Source = SKRect.Create(whole.Left + column * cell.X, whole.Top + row * cell.Y, cell.X, cell.Y),
        };
    }
}
