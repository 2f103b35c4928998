// The client as a program: from the command line to the last frame. What the player sees begins in boot/SceneProcess.h.
#include "boot/ContentPacks.h"
#include "boot/LogHandler.h"
#include "boot/StartOptions.h"
#include "engine/App.h"
#include "engine/Audio.h"
#include "engine/Background.h"
#include "engine/Clock.h"
#include "engine/Cores.h"
#include "engine/Device.h"
#include "engine/Display.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/FrameTimes.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/PackCache.h"
#include "engine/Preferences.h"
#include "engine/Random.h"
#include "engine/Sanitized.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/TextLanguage.h"
#include "engine/template/Templates.h"
#include "engine/ui/Stage.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/FieldView.h"
#include "game/Localization.h"
#include "game/SceneOrders.h"
#include "net/CNetEngineService.h"
#include "tools/UntranslatedTexts.h"
#include "tools/play/MessageWatch.h"
#include "tools/play/OtherLanguage.h"
#include "tools/play/ReadingWatch.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginBgEffects.h"

#include <chrono>
#include <cstring>
#include <thread>

#include <unistd.h>

// Read by the heap (jemalloc) when the program begins. What helpers draw outlives their work, so all of them share a
// few heaps.
extern "C" const char* malloc_conf;
const char* malloc_conf = "dirty_decay_ms:10000,muzzy_decay_ms:0,narenas:4";
extern "C" __attribute__((weak)) int mallctl(const char* name, void* last, size_t* lastSize, void* next, size_t size);

namespace {
// The screen sets the pace where the player wants that, but not while the battery is saved.
int PicturesPerSecond() {
    constexpr int LeastInPlay = 30; // fewer are asked for only to save the battery
    const DisplayState& display = Display();
    const int asked = Device().TargetFrameRate;
    if (display.VerticalSync > 0 && asked >= LeastInPlay) return std::max(display.Rate / display.VerticalSync, 1);
    return std::max(asked, 10);
}

// Frames as long as they really take, but no faster than the game asks for.
void RunFrames() {
    using Clock = std::chrono::steady_clock;
    constexpr double Longest = 0.25; // after a pause the game goes on where it was
    Clock::time_point last = Clock::now();
    while (!App::IsQuitting()) {
        double least = 1.0 / (Device().HurriesFrames ? 1000 : PicturesPerSecond());
        std::this_thread::sleep_until(
            last + std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(least)));
        Clock::time_point now = Clock::now();
        double length = std::chrono::duration<double>(now - last).count();
        last = now;
        Cores::ComeFirst();
        App::RunFrame(std::min(length, Longest));
    }
}

// As fast as the machine can, and the same each time: time passes only with the frames, also for the server and for
// what is done beside them.
void BeginFastTime(const StartOptions& options) {
    Clock::UseManual(options.Date != 0 ? options.Date : std::floor(Clock::UtcSeconds()));
    Random::SetSeed(1);
    CNetEngineService::SharesClock = true;
}
void RunFastFrames() {
    const double step = StartOptions::Current().Slow ? 1.0 / 10 : 1.0 / 30;
    while (!App::IsQuitting()) {
        Http::AwaitAnswers();
        AwaitBackgroundWork();
        App::RunFrame(step);
    }
}

// The player may choose how the window uses the screen.
void OfferDisplay(Screen& screen, bool isFull) {
    const Vector2 size = screen.DisplaySize();
    if (size.X <= 0) return;
    DisplayState& display = Display();
    if (const int rate = screen.DisplayRate(); rate > 0) display.Rate = rate;
    display.Width = static_cast<int>(size.X);
    display.Height = static_cast<int>(size.Y);
    display.Mode = isFull ? DisplayState::FullWindow : DisplayState::Windowed;
    display.Changer = [&screen](int width, int height, DisplayState::ScreenMode mode) {
        if (mode == DisplayState::FullScreen) return screen.TakeScreen(width, height);
        screen.SetFullScreen(mode == DisplayState::FullWindow);
        if (mode == DisplayState::Windowed) screen.SetSize(width, height);
    };
    display.WindowSize = [&screen] {
        const Vector2 now = screen.WindowSize();
        return std::pair(static_cast<int>(now.X), static_cast<int>(now.Y));
    };
}
// What was chosen in the settings of this device; the command line comes first.
void TakeUpDisplay(const StartOptions& options) {
    DisplayState& display = Display();
    if (!display.CanChange()) return;
    display.VerticalSync = Preferences().GetInt("PC_Vsync", 1);
    if (options.HasSize || options.FullScreen) return;
    const int width = Preferences().GetInt("ResolutionWidth"), height = Preferences().GetInt("ResolutionHeight");
    const bool fits = width > 0 && height > 0 && width <= display.Width && height <= display.Height;
    switch (Preferences().GetInt("ScreenMode", DisplayState::Windowed)) {
    case DisplayState::FullWindow: return display.Set(display.Width, display.Height, DisplayState::FullWindow);
    case DisplayState::FullScreen:
        return display.Set(fits ? width : display.Width, fits ? height : display.Height, DisplayState::FullScreen);
    default:
        if (fits) display.Set(width, height, DisplayState::Windowed);
    }
}

// Closed windows and pictures that weren't seen for long leave gaps in the heap. What stays free for ten seconds it
// gives back little by little, by threads of its own. These must not hold up a frame: they come later than the frames
// because the thread that begins them does.
void GiveBackMemory() {
    if (!mallctl) return; // that of a sanitizer keeps it all for a while
    std::thread([] {
        Cores::ComeLater();
        bool on = true;
        mallctl("background_thread", nullptr, nullptr, &on, sizeof on);
    }).join();
}

size_t HeapSize(const char* what) {
    size_t bytes = 0, length = sizeof bytes;
    mallctl(what, &bytes, &length, nullptr, 0);
    return bytes;
}
// The system takes its time for each new page, and a field that appears wants thousands. So what is free stays for what
// comes next, until the client has taken plenty: then all of it is given back at once.
void GiveBackAllThatIsFree() {
    constexpr size_t Plenty = 280 << 20, Much = 12 << 20;
    uint64_t now = 1; // else the sizes are those of the last time
    mallctl("epoch", nullptr, nullptr, &now, sizeof now);
    if (HeapSize("stats.resident") > std::max(Plenty, HeapSize("stats.active") + Much))
        mallctl("arena.4096.purge", nullptr, nullptr, nullptr, 0); // of all heaps
}
// To make a map takes much for a moment, so it is looked at all the time then, and what was drawn for the last map and
// its windows makes room.
void SaveMemory() {
    using Clock = std::chrono::steady_clock;
    App::OnDraw.Add([giving = std::shared_ptr<BackgroundWork>(), next = Clock::now()]() mutable {
        const bool isLoading = LoadingUIManager::IsLoadingProgressShown();
        PixelCache::Get().KeepLess(isLoading);
        if (!mallctl || (giving && !giving->IsDone()) || (!isLoading && Clock::now() < next)) return;
        giving = RunInBackground(GiveBackAllThatIsFree);
        next = Clock::now() + std::chrono::seconds(1);
    });
}

// Prepares on the loading screen what else would hold up the first windows; not before, or the title would come later.
void PrepareWindows(Stage& stage) {
    App::OnDraw.Add([&stage, hasBegun = false, isDone = false]() mutable {
        if (isDone || Device().HurriesFrames || !LoadingUIManager::IsLoadingProgressShown()) return;
        if (!hasBegun) Templates::ReadAhead();
        hasBegun = true;
        const FramePart part("preparing fonts and effects");
        isDone = !TextLanguage::PrepareFont() && !stage.PrepareEffects();
    });
}

// What a script has just seen stays, also when the client ends in the middle of it.
void KeepLastPicture(const std::string& path) {
    using Clock = std::chrono::steady_clock;
    static constexpr std::chrono::seconds Every(5);
    App::OnDraw.Add([path, next = Clock::now() + Every]() mutable {
        if (Clock::now() < next) return;
        const FramePart part(FramePart::OnlyScripts);
        Driver::TakePicture(path);
        next = Clock::now() + Every;
    });
}

void FollowBattery() {
    using Clock = std::chrono::steady_clock;
    using Reading = std::pair<DeviceState::BatteryKind, float>;
    App::OnDraw.Add([next = Clock::now(), found = std::make_shared<Reading>(),
                     reading = std::shared_ptr<BackgroundWork>()]() mutable {
        if (reading && reading->IsDone()) {
            std::tie(Device().Battery, Device().BatteryLevel) = *found;
            reading = nullptr;
        }
        if (reading || Clock::now() < next) return;
        reading = RunInBackground([found] { *found = DeviceState::ReadBattery(); });
        next = Clock::now() + std::chrono::minutes(1);
    });
}

std::unique_ptr<Stage> OpenStage(const StartOptions& options) {
    try {
        return std::make_unique<Stage>(
            Screen::Options{options.Width, options.Height, "무림", options.Window, options.FullScreen});
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\nWithout a display the client runs with --headless.\n", error.what());
        return nullptr;
    }
}

// How often it is drawn, and who takes pictures of it.
void PrepareStage(Stage& stage, const StartOptions& options) {
    if (!options.Fast) {
        stage.Patience = 0.006; // what follows then takes some milliseconds more
        Cores::ComeFirst();
    } else if (!options.Window) {
        constexpr int OnlyWhenAsked = 0;
        stage.DrawnEvery = !options.Unseen ? 4 : IsSanitized ? 30 : OnlyWhenAsked;
    }
    OfferDisplay(stage.TheScreen, options.FullScreen);
    stage.OnDrawWorld.Add([](Painter& painter) { FieldView::Draw(painter); });
    Driver::TakePicture = [&stage](const std::string& path) {
        stage.Draw();
        return stage.TheScreen.SavePicture(path);
    };
    Driver::OnPicture = &ReadingWatch::LookAtPicture;
    if (options.Unseen) Driver::OnlyDraw = [&stage] { stage.Draw(); };
}

std::string DataFolder(const StartOptions& options) {
    return options.Data.empty() ? Files::DataFolder() : options.Data;
}

// Packs, texts, layouts and movements. Without packs of somebody else's the client makes its own; false when it can't.
bool FindContent(StartOptions& options) {
    if (options.Packs.empty() && options.Web.empty()) {
        // Who plays beside other clients, perhaps with other content, has a data folder of his own.
        options.Packs = (options.Data.empty() ? Files::CacheFolder() : options.Data) + "/own packs";
        if (!ContentPacks::Renew(options.Content, options.Packs)) return false;
    }
    PackCache::LocalFolder = options.Packs;
    Localization::Folder = options.Content + "/texts";
    Localization::TakeUpChoice();
    if (!options.Language.empty()) Localization::SetLanguage(options.Language);
    Templates::ReadFolder(options.Content + "/layout");
    AnimationTable::ReadFolder(options.Content + "/animations");
    return true;
}

// Tells how long frames take, but for those in which the player waits anyway.
void WatchFrameTimes() {
    FrameTimes::IsLoading = [] {
        constexpr int FirstSeen = 2; // nobody has waited for it in front of another picture
        return Clock::FrameNumber() <= FirstSeen || Device().HurriesFrames ||
               LoadingUIManager::IsLoadingProgressShown() || LoadingUIManager::IsLoadingScreenPlaying();
    };
    FrameTimes::Watch();
}

// None when it can't be read.
Ref<Driver> PlayScript(const StartOptions& options, const std::string& lastPicture) {
    const std::optional<std::string> script = Files::Read(options.Script);
    if (!script) {
        fmt::print(stderr, "The script {} can't be read.\n", options.Script);
        return nullptr;
    }
    Driver::Seed = options.Seed;
    LoginBgEffects::BeginAtOnce();
    if (!options.Fast) WatchFrameTimes();
    const Ref<Driver> driver = Driver::Play(*script, options.Script);
    driver->QuitWhenDone = true;
    driver->Object().AddComponent<MessageWatch>();
    driver->Object().AddComponent<ReadingWatch>();
    if (!options.Unseen) KeepLastPicture(lastPicture);
    if (!options.Language.empty()) OtherLanguage::Begin();
    return driver;
}

// What the program ends with.
constexpr int Fine = 0, Failed = 1, Misused = 2;

int WriteUntranslated(const StartOptions& options) {
    const std::optional<int> count = UntranslatedTexts::Write(options.Content, "Japanese", options.Untranslated);
    if (count) fmt::print("{} texts\n", *count);
    App::End();
    return count ? Fine : Failed;
}

void PrepareDevice(const StartOptions& options) {
    // Without a window sounds are only made where somebody names a driver for them, such as "dummy".
    if (options.Sound && (options.Window || std::getenv("SDL_AUDIODRIVER"))) Audio::OpenDevice();
    Device().AddressOpener = options.Window ? DeviceState::OpenInBrowser : [](const std::string& address) {
        Log::Info("A browser would open {}", address);
        return true;
    };
}

int complaints = 0; // of the log; a script that causes one has found a fault

void OpenFirstScene(const StartOptions& options) {
    LoadingUIManager::ShowsFilms = options.Window && options.Script.empty(); // elsewhere they only cost time
    SceneObject::Create("Log")->AddComponent<LogHandler>();
    Log::Entries.Add([](const LogEntry& entry) { complaints += entry.Kind != LogKind::Log; });
    Scenes::Load(options.Scene.empty() ? SceneName::Update : options.Scene);
    App::RunFrame(0);
}

// Whether its script has done what it says; if not, why, and what was seen last.
bool HasSucceeded(const Driver& driver, const std::string& lastPicture) {
    const std::string& why = driver.Failure();
    if (why.empty() && complaints == 0) return true;
    fmt::print(stderr, "{}\n", why.empty() ? fmt::format("{} warnings or errors in the log", complaints) : why);
    if (Driver::TakePicture(lastPicture)) fmt::print(stderr, "What was seen last: {}\n", lastPicture);
    return false;
}

int Run(int count, char** arguments) {
    StartOptions& options = StartOptions::Current();
    if (const std::optional<StartOptions::Refusal> refusal = options.Read(count, arguments)) {
        std::fputs(refusal->Text.c_str(), refusal->IsMistake ? stderr : stdout);
        return refusal->IsMistake ? Misused : Fine;
    }
    if (!options.MakePacks.empty()) {
        const bool written = ContentPacks::Write(options.Content, options.MakePacks);
        App::End();
        return written ? Fine : Failed;
    }
    if (options.Fast) BeginFastTime(options);
    const std::unique_ptr<Stage> stage = OpenStage(options);
    if (!stage) return Failed;
    PrepareStage(*stage, options);
    OpenStores(DataFolder(options));
    TakeUpDisplay(options);
    PrepareDevice(options);
    if (!FindContent(options)) return Failed;
    SaveMemory();
    if (!options.Fast) PrepareWindows(*stage);
    if (!options.Fast) FollowBattery(); // pictures of scripts are the same on all machines
    if (!options.Untranslated.empty()) return WriteUntranslated(options);

    OpenFirstScene(options);
    const std::string lastPicture = DataFolder(options) + "/last.png";
    const Ref<Driver> driver = options.Script.empty() ? nullptr : PlayScript(options, lastPicture);
    if (!driver && !options.Script.empty()) return Misused;
    if (options.Fast)
        RunFastFrames();
    else
        RunFrames();

    SaveStores();
    const int result = !driver || HasSucceeded(*driver, lastPicture) ? Fine : Failed;
    if (options.Unseen && !IsSanitized) { // the machine takes it all apart at once
        std::fflush(nullptr);
        std::_Exit(result);
    }
    App::End();
    return result;
}
} // namespace

int main(int count, char** arguments) {
    GiveBackMemory();
    const int result = Run(count, arguments);
    // The window and the stores are closed by now. A script would only begin again.
    if (App::IsRestarting() && StartOptions::Current().Script.empty()) {
        execv("/proc/self/exe", arguments);
        fmt::print(stderr, "The client can't start anew: {}\n", std::strerror(errno));
        return Failed;
    }
    return result;
}
