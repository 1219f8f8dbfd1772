using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Gallery;

/// <summary>Plays every way in which one picture makes room for another one.</summary>
internal static class TransitionsPage
{
    private static readonly Walk Campaign = new();
    private static int _missions;

    public static void Build(Node parent)
    {
        var app = parent.App;
        if (app.Scenes.FindFirst<TransitionController>() == null)
        {
            if (!QualityManager.Instantiated)
                app.Templates.Make<QualityManager>("Managers/QualityManager").Initialize();
            if (!ImagesProvider.Instantiated)
                app.Templates.Make("Managers/ImagesProvider");
            app.Templates.Make(nameof(ScreenCapture));
            app.Templates.Make(nameof(OverlayNotificationsController));
            app.Templates.Make<TransitionController>(nameof(TransitionController)).Campaign = Campaign;
        }
        var grid = new Node("Grid", parent).Stretch();
        grid.Add<Grid>(it => (it.Columns, it.CellSize, it.Spacing, it.Align) = (2, new(480, 110), 30, new(0.5f, 1)));

        Play("Cover", ButtonColor.Green, () => Cover(withBackground: false));
        Play("Level", ButtonColor.Green, () => Cover(withBackground: true));
        Play("Way home", ButtonColor.Green, () => Cover(withBackground: false, fromLevel: true));
        Play("Category", ButtonColor.Gold, () => Dispatcher.Dispatch(new ChangeBackgroundEvent(++Campaign.Level, null, ShowMessage: false)));
        Play("Blend", ButtonColor.Gold, () =>
        {
            Campaign.Level++;
            Dispatcher.Dispatch(new DynamicBackgroundSwitchedEvent());
        });
        Play("Background on", ButtonColor.Leaf, () => Dispatcher.Dispatch(new BackgroundVisiblityChangedEvent(true)));
        Play("Background off", ButtonColor.Leaf, () => Dispatcher.Dispatch(new BackgroundVisiblityChangedEvent(false)));
        Play("Won", ButtonColor.Coral, () => Dispatcher.Dispatch(new ShowFinishTransitionEvent()), () => Dispatcher.Dispatch(new HideFinishTransitionEvent()));
        Play("Menu", ButtonColor.Violet, () =>
        {
            Dispatcher.Dispatch(new ScreenshotShowEvent(ScreenCaptureType.FullScreen));
            Dispatcher.Dispatch(new SendTransitionToCustomForegroundEvent(10));
            Dispatcher.Dispatch(new ShowMenuTransitionEvent());
        }, () =>
        {
            Dispatcher.Dispatch(new HideMenuTransitionEvent());
            Dispatcher.Dispatch(new ScreenshotHideEvent());
        });
        Play("Window", ButtonColor.Violet, () => Dispatcher.Dispatch(new ScreenshotShowEvent(ScreenCaptureType.GameBoard)),
            () => Dispatcher.Dispatch(new ScreenshotHideEvent()));
        Play("Mission", ButtonColor.Blue, () => Dispatcher.Dispatch(new ShowOverlayNotificationEvent(NextMission())));
        Play("Ad break", ButtonColor.Blue, () => MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.UIAdLoading_v2, null)!.Get<AdBreakOverlay>()!
            .Show("A little break", "We’ll be right back", 2, null));
        Play("Weak machine", ButtonColor.White, () => QualityManager.Instance.SetQualityLevel(QualityLevel.Very_Low));
        Play("Strong machine", ButtonColor.White, () => QualityManager.Instance.SetQualityLevel(QualityLevel.High));

        void Play(string name, ButtonColor color, Action action, Action? end = null)
        {
            var button = Kit.TextButton(grid, name.Replace(" ", ""), name, color, 42);
            button.AddOnClickListener(() =>
            {
                action();
                if (end != null)
                    app.Timers.After(3, end);
            });
        }

        void Cover(bool withBackground, bool fromLevel = false)
        {
            Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
            Dispatcher.Dispatch(new ShowTransitionEvent(fromLevel));
            app.Timers.After(0.6f, () =>
            {
                if (withBackground)
                {
                    Dispatcher.Dispatch(new InitializeShuffleGameEvent());
                    Dispatcher.Dispatch(new SendTransitionToBackgroundEvent());
                }
                Dispatcher.Dispatch(new HideTransitionEvent(withBackground));
            });
        }
    }

    private static ActiveDailyMission NextMission()
    {
        _missions++;
        var types = Enum.GetValues<DailyMissionType>();
        var type = types[_missions % (types.Length - 1)];
        var rewards = Enum.GetValues<RewardType>();
        return new ActiveDailyMission
        {
            ID = _missions,
            Type = type,
            LocalizationKey = DailyMissionVisuals.Of(type).Text,
            TargetValue = 40,
            CurrentProgress = 40,
            WordLength = 7,
            WordStart = 'F',
            RewardType = rewards[_missions % rewards.Length],
            RewardAmount = 25,
            IsCompleted = true,
        };
    }

    /// <summary>A campaign whose every level has a place of its own.</summary>
    private sealed class Walk : ICampaignPlaces
    {
        public int Level { get; set; }

        public bool InSearchCampaignMode => true;

        public WSSubChapter GetCurrentSubChapter() => GetSubChapterForLevel(Level);

        public WSSubChapter GetSubChapterForLevel(int levelIndex) => new("1", new WSTitle(""), levelIndex, levelIndex, $"{1 + levelIndex % 50}_1");
    }
}
