using Game.BrickBoard.Control;
using Game.BrickBoard.Elements;
using Game.BrickBoard.Rules.Entities;
using Game.Modes.Boards;
using Game.Modes.Boards.Effects;
using Game.Props.Effects;

namespace Game.BrickBoard.Views;

/// <summary>
/// The brick board on a page: one pooled view, a cube, for each entity, with highlights and effects above them. Cells
/// are column and row, counted from the top left.
/// </summary>
public sealed class ChessBoard : Node
{
    public const float CellSize = BoardPanel.GridWidth;
    const float GraySecondsPerRow = .05f;

    public enum BoardLayer
    {
        Block = 0,
        Element = 1,
    }

    public sealed class GameBoardCubeData(Node cubeObj, IntVector2 size)
    {
        public Node CubeObj => cubeObj;
        public Node? ParentTrans => cubeObj.Parent;
        public ICubeAniController CubeAniController { get; } =
            cubeObj.Get<ICubeAniController>()
            ?? throw new InvalidOperationException($"Give the template {cubeObj.Name} an ICubeAniController.");

        /// <summary>The top left cell that the view covers.</summary>
        public IntVector2 Pos { get; internal set; }
        public IntVector2 Size => size;

        /// <summary>A movement that the board plays itself, not the cube's controller.</summary>
        internal Tween? Motion { get; set; }
    }

    /// <summary>A run of adjacent cleared lines.</summary>
    public readonly record struct ClearEffectInfo(int Start, int Count);

    readonly Node blockLayer = new() { Name = "blockParent" };
    readonly Node elementLayer = new() { Name = "elementParent" };
    readonly Node effectLayer = new() { Name = "effectParent", Anchor = Anchor.Fill };
    readonly Node tipMarks = new();
    readonly Node canPutMarks = new();
    readonly BoardRipples ripples = new();
    readonly FlowerComboEffect flowers = new();
    readonly Dictionary<int, GameBoardCubeData> cubes = [];

    public ChessBoard()
    {
        var theme = BoardTheme.Event;
        Size = new(GameController.BoardSize * CellSize);
        Touchable = false;
        this.With(
            new BoardBackground(theme, CellSize),
            new Image(theme.Frame) { Size = theme.Frame.Size, Position = new(0, -6) },
            blockLayer,
            elementLayer,
            effectLayer.With(tipMarks, canPutMarks, ripples, flowers)
        );
    }

    /// <summary>What a plain brick turns into while it is cleared.</summary>
    public Sprite ClearSprite { get; } = Sprites.TilePorcelain;

    /// <summary>The colours that cleared bricks can take on in a combo, in their order along a line.</summary>
    public IReadOnlyList<Sprite> ComboSprites { get; } =
    [.. Enumerable.Range(0, GameController.BoardSize).Select(static i => BoardTheme.Event.Tiles[i])];

    public IReadOnlyCollection<int> CubeIds => cubes.Keys;

    /// <summary>The centre of a view that covers <paramref name="cubeSize"/> cells to the right and downwards.</summary>
    public Vector2 GetLocalPosWithRowCol(IntVector2 cubePos, IntVector2 cubeSize) =>
        GetLocalPosWithRowColForEffect((Vector2)cubePos + ((Vector2)cubeSize - Vector2.One) / 2);

    /// <summary>The centre of a cell. Fractions give points between cells.</summary>
    public Vector2 GetLocalPosWithRowColForEffect(Vector2 cell) => BoardPanel.CellPosition(cell.Y, cell.X);

    /// <summary>The cell may lie outside the board.</summary>
    public IntVector2 GetRowColWithWorldPos(Vector2 worldPos)
    {
        if (WorldScale == 0)
            return new(-1, -1);
        var local = ToLocal(worldPos);
        return new(Nearest(local.X - Rect.Min.X), Nearest(Rect.Max.Y - local.Y));

        static int Nearest(float fromEdge) => (int)MathF.Round(fromEdge / CellSize - .5f);
    }

    public Node GetTargetParentTrans(BoardLayer layer) => layer == BoardLayer.Element ? elementLayer : blockLayer;

    /// <summary>Replaces the view that the entity had before.</summary>
    public void AddCube(Block block, Template cubeObj, IBoardView boardView)
    {
        RemoveCube(block.Id);
        var layer = GetTargetParentTrans(block.CfgId == Block.PlainCfgId ? BoardLayer.Block : BoardLayer.Element);
        var size = new IntVector2(block.SizeX, block.SizeY);
        var cube = new GameBoardCubeData(CreateCube(cubeObj, layer, block.Pos, size), size) { Pos = block.Pos };
        // An attachment may move onto this brick later, and must not be hidden by it.
        if (block is Brick)
            cube.CubeObj.MoveToBack();
        cubes[block.Id] = cube;
        cube.CubeAniController.Init(block, boardView);
    }

    public Node CreateCube(Template go, Node parent, IntVector2 pos, IntVector2 size)
    {
        var cube = GameObjectPool.Instance.SpawnSync(go, parent);
        cube.Position = GetLocalPosWithRowCol(pos, size);
        return cube;
    }

    public GameBoardCubeData? GetCube(int cubeId) => cubes.GetValueOrDefault(cubeId);

    public void RemoveCube(int cubeId)
    {
        if (!cubes.Remove(cubeId, out var cube) || cube.CubeObj.Destroyed)
            return;
        cube.Motion?.Kill();
        cube.CubeAniController.Clear();
        GameObjectPool.Instance.Despawn(cube.CubeObj);
    }

    public void ClearBoard()
    {
        foreach (var id in cubes.Keys.ToArray())
            RemoveCube(id);
    }

    /// <summary>Only notes the cell: the cube's controller moves the view.</summary>
    public void UpdateBlockPos(int id, IntVector2 pos) => cubes[id].Pos = pos;

    /// <summary>Squashes the cubes of a dropped piece, and sends a ripple out from its centre.</summary>
    public void PlayLanding(List<Block> piece)
    {
        var sum = Vector2.Zero;
        foreach (var block in piece)
        {
            var cube = cubes[block.Id];
            sum += cube.CubeObj.Position;
            cube.Motion = cube.CubeObj.ScaleTo(Vector2.One, PieceLanding.SettleSeconds, from: PieceLanding.Squashed);
        }
        ripples.PlayLanding(sum / piece.Count);
    }

    /// <summary>Greys the cubes row by row, from the top.</summary>
    public void SetGray()
    {
        foreach (var cube in cubes.Values)
            cube.CubeAniController.SetGray(true, GraySecondsPerRow * cube.Pos.y);
    }

    public bool CheckAllAnimFinish()
    {
        foreach (var cube in cubes.Values)
            if (cube.CubeAniController.CheckHasAnim() || cube.Motion is { Over: false })
                return false;
        return true;
    }

    /// <summary>Null hides the highlights.</summary>
    public void SetChessBoardCanPut(List<IntVector2>? cells) =>
        SetChessBoardEffect(cells, ChessBoardEffectStateId.CanPut, canPutMarks);

    /// <summary>Null hides the highlights.</summary>
    public void SetChessBoardTip(List<IntVector2>? cells) =>
        SetChessBoardEffect(cells, ChessBoardEffectStateId.Tip, tipMarks);

    void SetChessBoardEffect(List<IntVector2>? cells, ChessBoardEffectStateId state, Node marks)
    {
        while (marks.Children.Count < cells?.Count)
            marks.Add(new ChessBoardEffect());
        for (var i = 0; i < marks.Children.Count; i++)
        {
            var mark = (ChessBoardEffect)marks.Children[i];
            var isUsed = i < cells?.Count;
            if (isUsed)
                mark.UpdatePos(GetLocalPosWithRowColForEffect(cells![i]));
            mark.SetShow(isUsed ? state : ChessBoardEffectStateId.None);
        }
    }

    /// <summary>Sweeps along the cleared columns and rows. Both lists are sorted on the way.</summary>
    public void PlayClearEffect(List<int> clearX, List<int> clearY)
    {
        PlayMultiClearEffect(CheckClearEffectInfo(clearX), isHorizontal: true);
        PlayMultiClearEffect(CheckClearEffectInfo(clearY), isHorizontal: false);
    }

    /// <summary>Sorts the lines and cuts them into runs.</summary>
    public static List<ClearEffectInfo> CheckClearEffectInfo(List<int> clearLine)
    {
        clearLine.Sort();
        List<ClearEffectInfo> runs = [];
        foreach (var line in clearLine)
            if (runs is [.., var last] && last.Start + last.Count == line)
                runs[^1] = last with { Count = last.Count + 1 };
            else
                runs.Add(new(line, 1));
        return runs;
    }

    /// <param name="isHorizontal">True when the lines lie side by side, that is, for columns.</param>
    public void PlayMultiClearEffect(List<ClearEffectInfo> effectInfo, bool isHorizontal)
    {
        foreach (var run in effectInfo)
            ripples.PlaySweep(run.Start, run.Count, rows: !isHorizontal);
    }

    /// <summary>Only three to eight lines have a flower effect.</summary>
    public void PlayComboFlowerAni(int comboCount) => flowers.PlayEffect(CoolEffectType.Combo3 + (comboCount - 3));
}
