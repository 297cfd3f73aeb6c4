namespace Lumo.Game.Core;

/// <summary>Names the part of the game that writes a line of the log.</summary>
public enum LogTags
{
    AbTesting, Attribution, AttributionHelper, AndroidHalyardNativeTools, AskLifeDialog, AssetBundleUtils,
    AudioManager, AvatarAnimation, BackendCaller, BackendRequestHandler, BaseModule, BaseVariantProcessor, WebClient,
    BuyCoinsDialog, HalyardBillingHelper, HalyardDateTime, HalyardNativeTools, HalyardPurchases, HalyardSceneManager,
    ChatTab, ChestHelper, CollectAnimation, ColoredBalloonItem, Command, ConnectToFacebookCommand, CreateTeamAction,
    DatabaseManager, DialogManager, DownloadManager, EasterEgg, EgoDialog, FBFriendsManager, FBImagesManager,
    FacebookExecutor, FacebookFriendDisplay, FacebookFriendsHelper, FacebookHelper, FacebookImageUtils,
    FbRequestManager, FetchRequestsProcessor, FocusListener, GameStarter, GameStateSyncCommand, GameStateSyncReply,
    GetFriendsHihgestLevelReply, GetFriendsScoresCommand, GetFriendsScoresReply, GetStarChestReply,
    GetStarChestStatusReply, Grid, HighScoresPanel, ImageLibrary, InitCommand, InitialManager, InventoryHelper,
    IosHalyardNativeTools, ItemGroup, JoinTeamAction, LeaveTeamAction, Level, LevelBuilder, LevelHelper, LevelLoader,
    LevelProgressReply, LifeSentCommand, LifeStatusHelper, LoadingScreenDisplayer, LogManager, LoginUtils, LostDialog,
    MapBuilder, MapTutorial, NativeToolsSupport, NetworkHelper, Notification, ObjectPool, OneAction,
    OpenStarChestReply, Particles, KovoAnalytics, PingCommand, PingReply, GetServerInfoReply, PreLevelDialog,
    QuitDialog, RequestToJoinEntry, ResetManager, SalesData, ScoreBarStar, SearchTeamAction, ShopPageController,
    ShuffleManager, SocialHelper, SocialLoading, SocialService, SocialSession, SocialTeamModule, SocketHelper,
    SolidColorItem, StencilMask, Support, SyncChestReply, SyncInventoryReply, TiledToItemType, LumoChestDialog,
    TopPanelGoalUi, Tutorial, UserIdHelper, UserModule, ValidatePaymentReply, VersionUpgrade, HelpEntry,
    FillInboxAction, CreateTeam, Badges, MyTeamTab, SearchTeamTab, SocialInboxMessage, ChatMessage, LifeRequest,
    FriendEntry, SocialChatModule, TeamInfoJoinDialog, EmojiHelper, MapAnimationController, MapUIAnimationController,
    LeaderboardPageController, LeaderBoardDao, AlternativeMap, InboxDao, WinDialog, FishItem, Cell,
    EpisodeUnlockedDialog, ChampionsLeague, CLRewardsDialog, GeneratorItem, BlasterItem, ItemPrefabLoader, Events,
    SpriteButtonListener, GamePlay, BarrelItem, DailyBonus, EventSender, NameChange, SyncFullCommand,
    RemoteConfigChecker, BadWordController, ChangeTeam, ConsentHelper, FireworkItem, BoosterManager,
}
