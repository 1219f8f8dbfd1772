namespace Tallowmere;

// Each number is the CRC-32 of the name, so that a sound keeps its number wherever it stands in the list.

/// <summary>Effects, each the score of its name in <c>sounds/sfx</c>.</summary>
public enum SFXKeysEnum
{
    None = 0,
    Board_Appear_Group_01 = 2066346659,
    Board_Appear_Group_02 = -501177575,
    Board_Appear_Solo_01 = 1696423757,
    Board_Appear_Solo_02 = -65794313,
    BoardFinish = -1988335026,
    Button_Click_Buy = 1818099708,
    Button_Click_Generic = -1604685527,
    Button_Click_Locked = -62340037,
    Button_Click_Power = 1565126271,
    Coins = -817847087,
    Impact_Positive_01 = 1583687354,
    Impact_Positive_02 = -949192960,
    Letter_Correct = 1019258360,
    Power_Fire_Correct = 902292886,
    Power_Fire_Main = -539234157,
    Power_Hint = -280568799,
    Power_Wind_Cell = 2079181112,
    Power_Wind_Main = 256017342,
    Radiance_Appear = 935064374,
    Random_Bird_01 = -967687783,
    Word_Complete = 751904849,
    Word_Crossed_Out_01 = -889655379,
    Word_Crossed_Out_02 = 1408351767,
    Word_Laser = -1184660514,
    Word_Radiance_Motion = -524405376,
    Word_Radiance_Pop = 1032726867,
    Word_Shake = 606671696,
    Word_Vanish_01 = -1702962271,
    Word_Vanish_02 = 58165787,
}

/// <summary>Pieces of music, of which one plays at a time.</summary>
public enum MusicKeysEnum
{
    None = 0,
    Music_Game = -1737123335,
    Music_Home = -897014619,
    Music_Menus = 1386337236,
    Music_Victory = -930291640,
}

/// <summary>Backgrounds without a tune; several can be heard together.</summary>
public enum AmbientKeysEnum
{
    None = 0,
    Ambient_Night = -594834177,
    Ambient_Radiance_Light = -1484360836,
    Ambient_Soundscape = 1491450497,
}

/// <summary>Effects that climb with each step of the player.</summary>
public enum ContinuousSFXKeysEnum
{
    None = 0,
    Board_Click = 1595311576,
}

/// <summary>Groups of small sounds that are heard from time to time.</summary>
public enum SoundscapeKeysEnum
{
    None = 0,
    Group01 = -943663384,
    Group02 = 1590265682,
}
