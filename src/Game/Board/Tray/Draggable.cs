using Game.Ads;
using Game.Foundation;
using Game.Foundation.Config;
using Game.Shell.Audio;
using Game.Shell.Kit;

namespace Game.Board.Tray;

/// <summary>The piece itself: small in its zone, full size and above the finger while it is dragged.</summary>
public sealed class Draggable : Node
{
    public const float Cell = 96;
    /// <summary>Seconds.</summary>
    public const float RotateDuration = .18f;
    const float Rest = .4f;
const float Born = .3f;
const float Grow = .12f;
const float FlyBack = .2f;
    /// <summary>From the finger to the piece's lower edge. A mere tap in a zone does not reach the board.</summary>
    const float Clearance = 20;

    sealed class Listeners { public Action<Draggable>? ClickDown; }
    static readonly PerRun<Listeners> listeners = new(static () => new());

    /// <summary>Any piece was taken into the hand.</summary>
    public static event Action<Draggable>? OnDraggableClickDown
    {
        add => listeners.Value.ClickDown += value;
        remove => listeners.Value.ClickDown -= value;
    }

    // What is dealt grows in, what is in the hand is large and lifted, what turns turns: each has a node of its own and none disturbs another.
    readonly Node born = new();
readonly Node hand = new() { Scale = new(Rest) };
readonly Node turn = new();
    readonly Silhouette shadow;
    Vector2 startedAt;

    public Draggable(BlockShapeConfig row)
    {
        Name = row.id.ToString(System.Globalization.CultureInfo.InvariantCulture);
        BlockShape = new(row, this);
        BlockViews = Array.ConvertAll(BlockShape.offsetList, offset => new BlockView { Position = BlockShape.PlaceOf(offset) });
        shadow = new(Array.ConvertAll(BlockViews, static cell => SKRect.Create(cell.Position.X - Cell / 2, -cell.Position.Y - Cell / 2, Cell, Cell)), 25, 32) { Color = Look.Shadow, Alpha = 0 };
        Add(born).Add(hand).Add(turn).Add(shadow);
        foreach (var cell in BlockViews) turn.Add(cell);
        ClearHint(canPut: true);
    }

    public BlockShape BlockShape { get; }
    public BlockView[] BlockViews { get; }
    /// <summary>Runs once, when this piece is taken.</summary>
    public Action? onDragClickDown { get; set; }
    Vector2 Lift => new(0, BlockShape.Height * Cell / 2 + Clearance);

    /// <summary>The middle of the anchor's cell, on the canvas.</summary>
    public Vector2 AnchorPosition => PlaceInHand(Vector2.Zero);
    /// <summary>Where a cell lies on the canvas as soon as the piece has grown into the hand.</summary>
    public Vector2 PlaceInHand(Vector2 offset) => ToWorld(Lift + BlockShape.PlaceOf(offset));

    public void ClearHint(bool canPut) => ProcessBlockState(canPut);

    public void ProcessBlockState(bool canPut)
    {
        foreach (var cell in BlockViews) cell.SetPutState(canPut ? BlockView.EBlockState.CanPut : BlockView.EBlockState.CanNotPut);
    }

    /// <summary>Marks the cells that would lie on a full row or column.</summary>
    public void SetClearHint(IntVector2 pos, bool[] xs, bool[] ys)
    {
        for (var i = 0; i < BlockViews.Length; i++)
        {
            var (row, column) = pos + ColumnFirst.ToCell(new IntVector2(BlockShape.offsetList[i]));
            if (row < xs.Length && column < ys.Length) BlockViews[i].SetPutState(xs[row] || ys[column] ? BlockView.EBlockState.Hint : BlockView.EBlockState.Normal);
        }
    }

    public void PlayBornAnim(float delay)
    {
        born.Scale = default;
        born.ScaleTo(1, Born, Ease.OutBack).After(delay);
    }

    public void ShowAtOnce()
    {
        App.Tweens.Kill(born);
        born.Scale = Vector2.One;
    }

    public void EnterRotate() => turn.TurnTo(-90, RotateDuration, Ease.OutQuad, from: 0);

    public void ExitRotate()
    {
        App.Tweens.Kill(turn);
        turn.Rotation = 0;
    }

    public void EnterDrag(Vector2 point)
    {
        ShowAtOnce();
        hand.Position += Position - point;                                   // it comes to the finger from where it lay
        startedAt = Position = point;
        PlayDragTween();
    }

    void PlayDragTween()
    {
        App.Tweens.Kill(this);
        hand.ScaleTo(1, Grow);
        hand.MoveTo(Lift, Grow);
        shadow.Position = new(0, -36);
        shadow.FadeTo(.53f, Grow);
        try
        {
            listeners.Value.ClickDown?.Invoke(this);
            onDragClickDown?.Invoke();
            onDragClickDown = null;
        }
        catch (Exception e) { D.Error("A piece was taken: {0}", e); }
    }

    /// <summary>Runs a little ahead of the finger, so that the far rows are near.</summary>
    public void TickDrag(Vector2 point, Vector4 offsetLimit, float offsetMutiper)
    {
        var lead = Vector2.Clamp(point - startedAt, new(offsetLimit.X, offsetLimit.Z), new(offsetLimit.Y, offsetLimit.W)) * offsetMutiper;
        var height = Position.Y;
        Position = point + lead;
        // It does not sink into an advertisement.
        if (GameAdManager.Instance.AdAllowed && GetBottomY() < GameAdManager.Instance.GetBannerInteractiveHeight()) Position = new(Position.X, height);
    }

    /// <summary>The lower edge, counted from the foot of the canvas.</summary>
    float GetBottomY() => ToWorld(new(0, Clearance)).Y + App.Root.Size.Y / 2;

    public void BackToZone()
    {
        this.MoveTo(Vector2.Zero, FlyBack);
        Shrink();
    }

    void Shrink()
    {
        hand.ScaleTo(Rest, FlyBack);
        hand.MoveTo(Vector2.Zero, FlyBack);
        shadow.FadeTo(0, FlyBack);
    }

    public void MoveToHolder(Node holder)
    {
        MoveUnder(holder);
        BackToZone();
        SetGaps(false);
        AudioPlayer.PlayAudio(GameAudioType.AudioHolder);
    }

    /// <summary>Out of the hand; by force also home at once.</summary>
    public void ClearDragEnd(bool force)
    {
        if (force)
        {
            foreach (var node in (ReadOnlySpan<Node>)[this, hand, shadow]) App.Tweens.Kill(node);
            Position = default;
hand.Position = default;
hand.Scale = new(Rest);
shadow.Alpha = 0;
        }
        SetGaps(false);
    }

    public void SetGaps(bool dragged)
    {
        foreach (var cell in BlockViews) cell.SetDragState(dragged);
    }

    public void ResetBlockView()
    {
        foreach (var cell in BlockViews) cell.Reset();
    }

    /// <summary>Puts something to collect on the cell with that offset, column first.</summary>
    public void AppendBlockItem(int x, int y, BlockView.EBlockType blockType)
    {
        var i = Array.FindIndex(BlockShape.offsetList, offset => MathF.Abs(offset.X - x) < 1 && MathF.Abs(offset.Y - y) < 1);
        if (i >= 0) BlockViews[i].SetBlockType(blockType);
    }
}
