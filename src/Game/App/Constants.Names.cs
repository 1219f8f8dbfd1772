namespace Tallowmere;

public static partial class Constants
{
    // What a screen may be handed: keys of UIScreen.Data.
    public const string DataValue = "Value";
    public const string DataCallback = "Callback";
    public const string DataName = "Title";
    public const string DataSubtitle = "Subtitle";
    public const string DataType = "Type";
    public const string DataMessage = "MessageData";
    public const string DataEndGameMessage = "EndGameMessageData";
    public const string DataGameReplayed = "GameReplayed";
    public const string DataIsCheckpoint = "IsCheckpoint";
    public const string DataContinue = "IsContinue";
    public const string DataAllowFastExit = "AllowFastExit";
    public const string DataExcludeFromPopTo = "ExcludeFromPopTo";
    public const string DataNegativeSet = "UseNegativeSet";
    public const string DataUnlockedAvatar = "UnlockedAvatar";
    public const string DataNewUnlockAvatar = "NewUnlockAvatar";
    public const string DataArgs = "LocalizedArgs";
    public const string DataDaily = "IsDaily";
    public const string DataDate = "Date";
    public const string DataDifficulty = "Difficulty";
    public const string DataID = "ID";
    public const string DataKey = "LocalizedKey";
    public const string DataLiteral = "LocalizedLiteral";
    public const string DataPuzzle = "Puzzle";

    // Where a rewarded advertisement was offered.
    public const string OriginTest = "Reward_Test_Ad";
    public const string OriginBonus = "Reward_Bonus_Ad";
    public const string OriginFixedBonus = "Reward_Fixed_Bonus_Ad";
    public const string OriginMessage = "Message_Rewarded";
    public const string OriginGame = "Game_Reward_Ad";
    public const string OriginFinish = "Finish_Reward_Ad";

    // What a notification carries, and the screens that it can open.
    public const string PushCoins = "COINS";
    public const string PushScreen = "SCREEN";
    public const string PushHint = "HINT";
    public const string PushFan = "FAN";
    public const string PushBomb = "BOMB";
    public const string PushScreenDailyChallenge = "daily_challenge";
    public const string PushScreenDailyReward = "daily_reward";
    public const string PushScreenCampaignGame = "game";
    public const string LocalPushReturnCompetitiveSuffix = "_Competitive";
    public const string LocalPushReturnBlocksSuffix = "_Blocks";
    public const string LocalPushReturnDragSuffix = "_Drag";
    public const string LocalPushReturnAvatarSuffix = "_Avatar";

    // Flags, numbers and triggers of animators.
    public const string BOOL_PLAY = "Play";
    public const string BOOL_HIDDEN = "Hidden";
    public const string BOOL_LOCKED = "Locked";
    public const string BOOL_POINTING = "Pointing";
    public const string BOOL_SELECTION = "Selection";
    public const string BOOL_OPEN = "Open";
    public const string BOOL_PRESSED = "Pressed";
    public const string BOOL_HIGHLIGHT = "Highlight";
    public const string FloatState = "State";
    public const string FLOAT_FILL = "Fill";
    public const string FLOAT_INTENSITY = "Intensity";
    public const string FLOAT_HOUR = "Hour";
    public const string FLOAT_STATE = "State";
    public const string FLOAT_SPEED = "Speed";
    public const string FLOAT_PRESS = "Press";
    public const string FLOAT_POSITION = "Position";
    public const string FLOAT_RATE = "Rate";
    public const string FLOAT_PROGRESS = "Progress";
    public const string FLOAT_EYES_H = "Eyes_H";
    public const string FLOAT_EYES_V = "Eyes_V";
    public const string TRIGGER_INSTANT = "Instant";
    public const string TRIGGER_SHAKE = "Shake";
    public const string TRIGGER_SPACER_R = "Spacer-R";
    public const string TRIGGER_SPACER_L = "Spacer-L";
    public const string TRIGGER_JUMP = "Jump";
    public const string TRIGGER_PLACE = "Place";
    public const string TRIGGER_HINT = "Hint";
    public const string TRIGGER_WIND = "Wind";
    public const string TRIGGER_BOMB = "Bomb";

    // States of animators.
    public const string ANIMATION_RIBBON_STANDBY = "Ribbon_Result_Standby";
    public const string ANIMATION_RIBBON_HIDDEN = "Hidden";
    public const string ANIMATION_WINDOW_STANDBY = "Window_D_Standby";
    public const string ANIMATION_WINDOW_HIDDEN = "Window_D_Hidden";
    public const string ANIMATION_GIFT_OPEN = "Gift_Standby_Open";
    public const string ANIMATION_GIFT_CLOSE = "Gift_Standby_Close";

    // Layers and tags of nodes.
    public const string IN_GAME_LAYER = "In-Game UI";
    /// <summary>What counts as user interface when one asks what lies under the pointer.</summary>
    public const string UI_LAYER = "In-Game UI";
    public const string UI_SORTING_LAYER = "UI";
    public const string GAME_BACKGROUND_LAYER = "2D Background";
    public const string GAME_EFFECTS_LAYER = "2D Game Effects";
    public const string OVERLAY_EFFECTS_LAYER = "Overlay Effects";
    public const string CellColliderTag = "CellCollider";
    public const string TAG_TOUCH = "Touch";
    public const string TAG_SELECT = "Select";
    public const string TAG_SHUFFLE = "Shuffle";
}
