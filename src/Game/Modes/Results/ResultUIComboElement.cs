/*
 * Shows one combo size and its count on a tile that appears in two stages: Init fills in the texts
 * and hides the background, then Show activates it with a pop. The motions run on the inner hook,
 * so the tile's own node keeps its place.
 */
using Game.Props.Effects;

namespace Game.Modes.Results;

/// <summary>A tile that shows how often one size of combo was made.</summary>
public sealed class ResultUIComboElement : Node
{
    readonly Node hook = new();
    readonly Surface bgImage = new(Panel.Style(36)) { Size = new(240, 132), BlocksPointer = false };
    readonly Label countText = new("", Theme.ButtonFont) { Position = new(0, 20) };
    readonly Caption comboText = new("") { Position = new(0, -32) };
    readonly ImageFlowlight flowlight = new(SKColors.White.WithAlpha(200));

    public ResultUIComboElement()
    {
        Size = bgImage.Size;
        Add(hook.With(bgImage.With(flowlight, countText, comboText)));
    }

    public void Init(int combo, int count)
    {
        bgImage.Active = false;
        comboText.Value = $"Combo{combo}";
        countText.Value = $"{count}";
        StopFlowlight();
    }

    public void Show()
    {
        bgImage.Active = true;
        hook.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
        StopFlowlight();
    }

    public void Jump() => hook.JumpTo(default, 140, .5f);

    /// <summary>
    /// Call it after Show, which sets the time back to zero.
    /// </summary>
    public void PlayFlowlight(float value) => flowlight.moveTime = value;

    public void StopFlowlight() => flowlight.moveTime = 0;
}
