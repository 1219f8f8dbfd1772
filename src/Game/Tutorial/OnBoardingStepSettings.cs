using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tallowmere;

/// <summary>What a step of the tutorial says and shows, from <c>config/tutorial.json</c>.</summary>
public sealed record OnBoardingStepSettings : OnBoardSubStep
{
    private const string File = "config/tutorial.json";

    public OnBoardingManager.STEP_V2 Step { get; set; }

    public OnBoardingMessage Message { get; set; } = OnBoardingMessage.Notice;

    /// <summary>For balloons and windows.</summary>
    public LocalizationKeyEnum MessageTitle { get; set; }

    /// <summary>Ends the text with a coin.</summary>
    public bool AddCoinIcon { get; set; }

    /// <summary>Has a button for what is new, which whoever starts the step hands over.</summary>
    public bool ShowCustomButton { get; set; }

    /// <summary>What the step says one after the other. Without any, it says one thing.</summary>
    public List<OnBoardSubStep> SubSteps { get; set; } = [];

    /// <summary>A hand points at the button to press.</summary>
    public bool ShowHand { get; set; }

    /// <summary>The hand presses, too.</summary>
    public bool ShowPointer { get; set; }

    /// <summary>Units from the fingertip to the middle of what it points at.</summary>
    public float HandOffsetX { get; set; }
    public float HandOffsetY { get; set; }

    /// <summary>Seconds of one press, or from one place to the next.</summary>
    public float HandSpeed { get; set; } = 0.5f;

    /// <summary>Seconds of rest in between.</summary>
    public float HandInterval { get; set; } = 0.3f;

    /// <summary>Degrees, against the clock.</summary>
    public float HandRotation { get; set; }

    public bool LoopMovement { get; set; } = true;

    /// <summary>Without a readable file there are no lessons.</summary>
    public static List<OnBoardingStepSettings> Load(Content content)
    {
        try
        {
            return JsonSerializer.Deserialize(content.Text(File) ?? "[]", TutorialJson.Default.ListOnBoardingStepSettings)!;
        }
        catch (JsonException error)
        {
            App.Current.Log.Error($"The tutorial can't be read: {error.Message}");
            return [];
        }
    }
}

/// <summary>Reads the tutorial with code that is there already, as the game opens no sooner than it is read.</summary>
[JsonSourceGenerationOptions(UseStringEnumConverter = true, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
[JsonSerializable(typeof(List<OnBoardingStepSettings>))]
internal sealed partial class TutorialJson : JsonSerializerContext;
