namespace Game.Foundation.Config.Tables;

public enum EGuideType
{
    None = 0,
    DragToBoard = 1,
    DragToHolder = 2,
    Rotate = 3,
    OpenRotate = 4,
    HighLight = 10,
    LoadMask = 11,
    PopDialog = 100,
    UnLockRotate = 102,
    OpenBox = 201,
    StarCheat = 300,
    ApplyStar = 301,
}

/// <summary>A step of the scripted guides. A row may omit the fields that its step does not use.</summary>
[ConfigBin]
public sealed partial class GuideConfig : TableVO
{
    public required int next_id;

    /// <summary>An <see cref="EGuideType"/>.</summary>
    public required int guide_type;

    /// <summary>The piece can only be dropped on <see cref="drag_to"/>.</summary>
    public bool is_force;
    public bool is_finger;

    /// <summary>Whether new pieces are dealt for the step.</summary>
    public bool if_refresh;
    public string record_tag = "";
    public bool is_condition;
    public bool is_combine;
    public int[] playground = [];
    public int[] blocks = [];

    /// <summary>Reward markers on cells, as in <c>3,4,1;3,5,2</c>.</summary>
    public string block_reward = "";

    /// <summary>The slot whose piece is to be dragged.</summary>
    public int drag_target;
    public int[] drag_to = [];
    public string head_tip_start = "";
    public string head_tip_end = "";
    public int rotate_id;
    public int rotate_target;
    public string click_tip = "";
    public bool high_state;
    public int high_layer;

    /// <summary>Parts of screens, as in <c>NormalPlayPage,BlockBoard_Holder;HomePage,HomePage_PUZZLE_BTN</c>.</summary>
    public string high_targets = "";
    public bool mask_state;
    public int mask_bg_type;
    public int mask_tip_type;
    public string mask_tip = "";
    public bool skip_state;
    public int holder_from_slot;
    public int key_fly_row;
    public int key_fly_column;
    public int box_type;
    public string box_tip = "";
}

/// <summary>A step of the very first game.</summary>
[ConfigBin]
public class NewGuideConfig : TableVO
{
    public required string dialog_start;
    public required string dialog_end;
    public required string title;
    public required int next_id;

    /// <summary>The pieces offered, with commas between them.</summary>
    public required string block_id;
    public required int drag_target;
    public required string drop_to;
    public required int if_clean;
    public required int size;
    public required string playground;
    public required int if_refresh;
    public required string record_tag;
}

[ConfigBin]
public sealed class NewGuideWithRotateConfig : NewGuideConfig
{
    public required int if_rotate;
    public required int rotated_id;
}
