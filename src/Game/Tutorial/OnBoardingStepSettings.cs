using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tallowmere;

/// <summary>What a step of the tutorial says and shows, from <c>config/tutorial.json</c>.</summary>
public sealed record OnBoardingStepSettings : OnBoardSubStep
{
    private const string File = "config/tutorial.json";

    private static readonly JsonSerializerOptions Options = new()
    {
        Converters = { new JsonStringEnumConverter() }, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public OnBoardingManager.STEP_V2 Step { get; init; }

    public OnBoardingMessage Message { get; init; } = OnBoardingMessage.Notice;

    /// <summary>For balloons and windows.</summary>
    public LocalizationKeyEnum MessageTitle { get; init; }

    /// <summary>Ends the text with a coin.</summary>
    public bool AddCoinIcon { get; init; }

    /// <summary>Has a button for what is new, which whoever starts the step hands over.</summary>
    public bool ShowCustomButton { get; init; }

    /// <summary>What the step says one after the other. Without any, it says one thing.</summary>
    public List<OnBoardSubStep> SubSteps { get; init; } = [];

    /// <summary>A hand points at the button to press.</summary>
    public bool ShowHand { get; init; }

    /// <summary>The hand presses, too.</summary>
    public bool ShowPointer { get; init; }

    /// <summary>Units from the fingertip to the middle of what it points at.</summary>
    public float HandOffsetX { get; init; }
    public float HandOffsetY { get; init; }

    /// <summary>Seconds of one press, or from one place to the next.</summary>
    public float HandSpeed { get; init; } = 0.5f;

    /// <summary>Seconds of rest in between.</summary>
    public float HandInterval { get; init; } = 0.3f;

    /// <summary>Degrees, against the clock.</summary>
    public float HandRotation { get; init; }

    public bool LoopMovement { get; init; } = true;

    /// <summary>Without a readable file there are no lessons.</summary>
    public static List<OnBoardingStepSettings> Load(Content content)
    {
        try
        {
            return JsonSerializer.Deserialize<List<OnBoardingStepSettings>>(content.Text(File) ?? "[]", Options)!;
        }
        catch (JsonException error)
        {
            App.Current.Log.Error($"The tutorial can't be read: {error.Message}");
            return [];
        }
    }
}
