/*
 * Names the events that EventBus delivers, so that senders and listeners agree on one text.
 * EventBus looks listeners up by the exact text, not by the constant, so two constants with equal
 * text are one event. The compiler does not check payloads: a listener receives an object, or null
 * when the sender passes none, and a failed cast is caught and logged by EventBus.Call while the
 * remaining listeners still run.
 */
namespace Game.Foundation.Messages;

/// <summary>
/// Event names. A trailing comment gives the type of the event's payload, to which listeners cast it.
/// </summary>
public static class EventDef
{
    public const string NewGame = "NewGame";
    public const string GameOver = "GameOver";
    public const string NoMoreMove = "NoMoreMove";
    public const string NewRecord = "NewRecord";
    public const string NewRound = "NewRound";
    public const string MoveToHolder = "MoveToHolder";
    /// <summary>
    /// The text differs from the constant's name, so use the constant and not a literal "Combo".
    /// </summary>
    public const string Combo = "NewCombo";
    public const string Score = "Score";
    public const string BEST_SCORE_UPDATE = "BestScoreUpdate";
    public const string ClearAll = "ClearAll";
    public const string Clear = "Clear";
    public const string RefreshGame = "RefreshGame";
    /// <summary>
    /// Has the same text as RefreshGame, so a call with either constant reaches the listeners of
    /// both. An object that registers for both keeps only its first handler.
    /// </summary>
    public const string RefreshGameHell = "RefreshGame";
    public const string GAME_MODE_CHANGED = "GameModeChanged";
    public const string BEHAVIOR_LEVEL_UP = "behavior_level_up";

    public const string UI_OPEN = "UIOpen"; // UIType
    public const string UI_CLOSE = "UIClose"; // UIType
    public const string Show_Float_Window_Reward = "show_float_window_reward";
    /// <summary>
    /// An int payload arrives boxed and must be cast to exactly int; casting it to long throws.
    /// </summary>
    public const string SURVEY_REFRESH = "Survey_Refresh"; // int

    public const string OnBeginDrag = "OnBeginDrag"; // BeginDragEvent
    public const string OnEndDrag = "OnEndDrag"; // EndDragEvent
    public const string OnFill = "OnFill"; // FillEvent
    public const string OnFillEnd = "OnFillEnd";
    public const string DraggableInitMessage = "DraggableInitMessage";

    public const string StarAdd = "StarAdd";
    public const string StarChanged = "StarChanged";
    public const string StarHolderUnlockAnim = "StarHolderUnlockAnim";
    public const string Star_Pot_Collect = "Star_Pot_Collect";
    public const string RotateAdded = "RotateAdded"; // int, how many
    /// <summary>
    /// This and the next two are separate events despite their common stem, because EventBus
    /// matches whole names and not prefixes.
    /// </summary>
    public const string START_ROTATE_UNLOCKED_FROM_STAR = "start_rotate_unlocked_from_star";
    public const string ROTATE_UNLOCKED_FROM_STAR = "rotate_unlocked_from_star";
    public const string ROTATE_UNLOCKED_FROM_STAR_FINISHED = "rotate_unlocked_from_star_finished";
    public const string Magnet_Success = "Magnet_Success";
    public const string Start_Magnet_Guide = "Start_Magnet_Guide";

    public const string HolderKeyAdd = "HolderKeyAdded"; // int, how many
    public const string OnKeyExchange = "OnKeyExchange"; // KeyChangedEvent
    public const string OnProcessUpdateGetKeyNum = "OnProcessUpdateGetKeyNum";
    /// <summary>
    /// Shares its name with the payload type; EventDef.ExchangeEvent is the string.
    /// </summary>
    public const string ExchangeEvent = "ExchangeEvent"; // ExchangeEvent
    public const string ExchangeKeyState = "ExchangeKeyState"; // ExchangeState

    public const string PUZZLE_UPDATE = "PuzzleUpdate";
    public const string PUZZLE_EXPIRED = "PuzzleExpired";
    public const string PUZZLE_SUCCEED = "PuzzleSucceed";
    public const string PUZZLE_FAILED = "PuzzleFailed";
    public const string PUZZLE_COLLECT_ITEM = "PuzzleCollectItem";
    public const string PUZZLE_TASK_CHANGED = "PuzzleTaskChanged";
    public const string PUZZLE_GUIDE_FLY = "PuzzleGuideFly";
    public const string REPLACE_ACTIVE_PUZZLE = "ReplaceActivePuzzle";
    /// <summary>
    /// Listeners must test the payload for null before they use it, since leaving the mode sends
    /// none.
    /// </summary>
    public const string PuzzleStateChange = "PuzzleStateChange"; // PuzzleData when one starts, nothing when the mode is left
    /// <summary>
    /// Not the same event as PUZZLE_SUCCEED, whose text differs; a listener to one does not hear
    /// the other.
    /// </summary>
    public const string OnPuzzleSuccess = "OnPuzzleSuccess";
    public const string OnPuzzleDataChange = "OnPuzzleDataChange"; // PuzzleData
    public const string OnPuzzleRewardVideoChange = "OnPuzzleRewardVideoChange"; // bool
    public const string PuzzleHintRefresh = "PuzzleHintRefresh";

    public const string OnPrizeReceived = "OnPrizeReceived";
    public const string StartChangePrizeWheel = "StartChangePrizeWheel";
    public const string ActivityReady = "ActivityReady"; // the running event can be played
    public const string MedalUpdate = "MedalUpdate";
    public const string EventMsgChange = "EventMsgChange"; // unread answers of the customer support
    public const string NewFragment = "NewFragment"; // bool
    public const string NewFragmentBag = "NewFragmentBag"; // bool

    /// <summary>
    /// These four are numbers and not event names, so they cannot be passed to Register or Call,
    /// which take a string.
    /// </summary>
    public const int Combo3 = 3;
    public const int Combo4 = 4;
    public const int Combo5 = 5;
    public const int Combo6 = 6;
}
