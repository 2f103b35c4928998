// The client as a program, from the command line to the last frame. What the player sees begins in boot/SceneProcess.h.
#include "boot/ContentPacks.h"
#include "boot/LogHandler.h"
#include "boot/StartOptions.h"
#include "engine/App.h"
#include "engine/Audio.h"
#include "engine/Background.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Display.h"
#include "engine/Driver.h"
#include "engine/Files.h"
#include "engine/FrameTimes.h"
#include "engine/Heap.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/PackCache.h"
#include "engine/Preferences.h"
#include "engine/Random.h"
#include "engine/Sanitized.h"
#include "engine/ThreadTurns.h"
#include "engine/draw/PixelCache.h"
#include "engine/draw/TextLanguage.h"
#include "engine/template/Templates.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Stage.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/FieldView.h"
#include "game/Localization.h"
#include "game/SceneOrders.h"
#include "net/CNetEngineService.h"
#include "net/CXClient.h"
#include "tools/UntranslatedTexts.h"
#include "tools/play/MessageWatch.h"
#include "tools/play/OtherLanguage.h"
#include "tools/play/ReadingWatch.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginBgEffects.h"
#include "ui/settings/SettingCon_Environment.h"

#include <chrono>
#include <cstring>
#include <thread>

#include <unistd.h>

// Settings of the allocator (jemalloc), which it reads when the program starts. All threads share four heaps, because
// pictures that helper threads draw live longer than the work of those threads.
extern "C" const char* malloc_conf;
const char* malloc_conf = "dirty_decay_ms:10000,muzzy_decay_ms:0,narenas:4";

namespace {
// How many frames a second to draw: what the screen does if the player has chosen vertical sync, otherwise what the
// game asks for.
int PicturesPerSecond() {
    // The game only asks for fewer to save the battery, and then vertical sync doesn't count.
    constexpr int LeastInPlay = 30;
    const DisplayState& display = Display();
    const int asked = Device().TargetFrameRate;
    if (display.VerticalSync && asked >= LeastInPlay) return display.Rate;
    return std::max(asked, 10);
}

// Runs frames in real time, but no faster than the game asks for.
void RunFrames() {
    using Clock = std::chrono::steady_clock;
    constexpr double Longest = 0.25; // seconds: after a long pause the game goes on where it was
    Clock::time_point last = Clock::now();
    while (!App::IsQuitting()) {
        double least = 1.0 / (Device().HurriesFrames ? 1000 : PicturesPerSecond());
        std::this_thread::sleep_until(
            last + std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(least)));
        Clock::time_point now = Clock::now();
        double length = std::chrono::duration<double>(now - last).count();
        last = now;
        ThreadTurns::ComeFirst();
        DoublePress::LeftOut = static_cast<float>(std::max(length - Longest, 0.0));
        App::RunFrame(std::min(length, Longest));
    }
}

// For scripts: frames follow each other as fast as possible, and time passes only with them, for the server and
// background work as well. So a script gives the same result each time.
void BeginFastTime(const StartOptions& options) {
    Clock::UseManual(options.Date != 0 ? options.Date : std::floor(Clock::UtcSeconds()));
    Random::SetSeed(1);
    CNetEngineService::SharesClock = true;
    // The server is only asked once a frame, and a frame that waits for background work can take long on a busy
    // machine.
    CXClient::LongestSilence = std::chrono::hours(1);
}
void RunFastFrames() {
    const double step = StartOptions::Current().Slow ? 1.0 / 10 : 1.0 / 30;
    while (!App::IsQuitting()) {
        Http::AwaitAnswers();
        AwaitBackgroundWork();
        App::RunFrame(std::max(step, std::exchange(Driver::LongFrame, 0)));
    }
}

// Lets the settings change how the window uses the screen.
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
// Applies the screen settings that are saved on this device, unless the command line says otherwise.
void TakeUpDisplay(const StartOptions& options) {
    using Saved = SettingCon_Environment;
    DisplayState& display = Display();
    if (!display.CanChange()) return;
    display.VerticalSync = Preferences().GetInt(Saved::PREFS_VSYNC, 1) == 1;
    if (options.HasSize || options.FullScreen) return;
    const int width = Preferences().GetInt(Saved::PREFS_WIDTH), height = Preferences().GetInt(Saved::PREFS_HEIGHT);
    const bool fits = width > 0 && height > 0 && width <= display.Width && height <= display.Height;
    switch (Preferences().GetInt(Saved::PREFS_MODE, DisplayState::Windowed)) {
    case DisplayState::FullWindow: return display.Set(display.Width, display.Height, DisplayState::FullWindow);
    case DisplayState::FullScreen:
        return display.Set(fits ? width : display.Width, fits ? height : display.Height, DisplayState::FullScreen);
    default:
        if (fits) display.Set(width, height, DisplayState::Windowed);
    }
}

// Watches the memory some times a second. While a map loads, which needs much for a moment, nothing that is free is
// kept, and the cache also drops more of its old pictures.
void SaveMemory() {
    using Clock = std::chrono::steady_clock;
    App::OnDraw.Add([giving = std::shared_ptr<BackgroundWork>(), next = Clock::now(), wasLoading = false]() mutable {
        const bool isLoading = LoadingUIManager::IsLoadingProgressShown();
        PixelCache::Get().KeepLess(isLoading);
        if (isLoading != std::exchange(wasLoading, isLoading))
            RunInBackground([isLoading] { Heap::GiveBackAtOnce(isLoading); });
        if ((giving && !giving->IsDone()) || Clock::now() < next) return;
        giving = RunInBackground(&Heap::GiveBackPlenty);
        next = Clock::now() + std::chrono::milliseconds(50);
    });
}

// Prepares fonts and effects while the loading screen is shown, so that the first windows open without a delay. Earlier
// it would delay the title screen.
void PrepareWindows(Stage& stage) {
    App::OnDraw.Add([&stage, hasBegun = false]() mutable {
        if (Device().HurriesFrames || !LoadingUIManager::IsLoadingProgressShown()) return;
        if (!hasBegun) Templates::ReadAhead();
        hasBegun = true;
        const FramePart part("preparing fonts and effects");
        if (!TextLanguage::PrepareFont()) stage.PrepareEffects();
    });
}

// Saves a picture every five seconds, so that there is one of the last moments even if the client crashes during a
// script.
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

// How often a stage without a window is drawn while time passes fast: see Stage::DrawnEvery.
int DrawnEvery(const StartOptions& options) {
    constexpr int EachFourth = 4, NowAndThen = 30, OnlyWhenAsked = 0;
    if (options.WritesPictures) return EachFourth;
    return IsSanitized ? NowAndThen : OnlyWhenAsked; // sanitizers are to see how frames are drawn, too
}
// Decides how often the stage is drawn, and connects the script driver to it.
void PrepareStage(Stage& stage, const StartOptions& options) {
    if (!options.Fast) {
        stage.Patience = FrameBudget::Patience;
        stage.Rate = &PicturesPerSecond;
        ThreadTurns::ComeFirst();
    } else if (!options.Window) {
        stage.DrawnEvery = DrawnEvery(options);
    }
    OfferDisplay(stage.TheScreen, options.FullScreen);
    stage.OnDrawWorld.Add([](Painter& painter) { FieldView::Draw(painter); });
    Driver::TakePicture = [&stage](const std::string& path) {
        stage.Draw();
        return stage.TheScreen.SavePicture(path);
    };
    Driver::OnPicture = &ReadingWatch::LookAtPicture;
    if (!options.WritesPictures) Driver::OnlyDraw = [&stage] { stage.Draw(); };
}

// Finds the content packs, texts, layouts and animations. If the command line names no packs, the client makes its own
// from the content folder. False when that fails.
bool FindContent(StartOptions& options) {
    if (options.Packs.empty() && options.Web.empty()) {
        // A client with a data folder of its own may have other content, so it gets packs of its own.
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

// Logs how long frames take, except while the player sees nothing but a loading screen.
void WatchFrameTimes() {
    FrameTimes::IsLoading = [] {
        constexpr int FirstSeen = 2; // before these frames the player hasn't seen anything yet
        return Clock::FrameNumber() <= FirstSeen || Device().HurriesFrames || LoadingUIManager::HidesGame();
    };
    FrameTimes::Watch();
}

// Starts the script of the command line; null when it can't be read.
Ref<Driver> PlayScript(const StartOptions& options, const std::string& lastPicture) {
    const std::optional<std::string> script = Files::Read(options.Script);
    if (!script) {
        fmt::print(stderr, "The script {} can't be read.\n", options.Script);
        return nullptr;
    }
    Driver::Seed = options.Seed;
    Driver::PressesTwice = options.Twice;
    LoginBgEffects::BeginAtOnce();
    if (!options.Fast) WatchFrameTimes();
    const Ref<Driver> driver = Driver::Play(*script, options.Script);
    driver->QuitWhenDone = true;
    driver->Object().AddComponent<MessageWatch>();
    driver->Object().AddComponent<ReadingWatch>();
    if (options.WritesPictures) KeepLastPicture(lastPicture);
    if (!options.Language.empty()) OtherLanguage::Begin();
    return driver;
}

// The exit codes of the program.
constexpr int Fine = 0, Failed = 1, Misused = 2;

int WriteUntranslated(const StartOptions& options) {
    const std::string language = options.Language.empty() ? "Japanese" : options.Language;
    const std::optional<int> count = UntranslatedTexts::Write(options.Content, language, options.Untranslated);
    if (count) fmt::print("{} texts\n", *count);
    App::End();
    return count ? Fine : Failed;
}

void PrepareDevice(const StartOptions& options) {
    // Without a window there is only sound if the environment names a driver for it, such as "dummy".
    if (options.Sound && (options.Window || std::getenv("SDL_AUDIODRIVER"))) Audio::OpenDevice();
    Device().AddressOpener = options.Window ? DeviceState::OpenInBrowser : [](const std::string& address) {
        Log::Info("A browser would open {}", address);
        return true;
    };
}

int complaints = 0; // warnings and errors in the log; a script that causes any has failed

void OpenFirstScene(const StartOptions& options) {
    // Scripts and clients without a window skip films.
    LoadingUIManager::ShowsFilms = options.Window && options.Script.empty();
    SceneObject::Create("Log")->AddComponent<LogHandler>();
    Log::Entries.Add([](const LogEntry& entry) { complaints += entry.Kind != LogKind::Log; });
    Scenes::Load(options.Scene.empty() ? SceneName::Update : options.Scene);
    App::RunFrame(0);
}

// Whether the script has done everything that it says. If not, prints the reason and saves a last picture.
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
    OpenStores(options.DataFolder());
    TakeUpDisplay(options);
    PrepareDevice(options);
    if (!FindContent(options)) return Failed;
    SaveMemory();
    if (!options.Fast) PrepareWindows(*stage);
    if (!options.Fast) FollowBattery(); // scripts must give the same pictures on all machines
    if (!options.Untranslated.empty()) return WriteUntranslated(options);

    OpenFirstScene(options);
    const std::string lastPicture = options.DataFolder() + "/last.png";
    const Ref<Driver> driver = options.Script.empty() ? nullptr : PlayScript(options, lastPicture);
    if (!driver && !options.Script.empty()) return Misused;
    if (options.Fast)
        RunFastFrames();
    else
        RunFrames();

    SaveStores();
    const int result = !driver || HasSucceeded(*driver, lastPicture) ? Fine : Failed;
    // Where only the result counts, nothing is taken apart, unless a sanitizer checks that, too.
    if (!options.WritesPictures && !IsSanitized) {
        std::fflush(nullptr);
        std::_Exit(result);
    }
    App::End();
    return result;
}
} // namespace

int main(int count, char** arguments) {
    Heap::GiveBackLater();
    const int result = Run(count, arguments);
    // The window and the stores are closed by now, so the client can replace itself. With a script it doesn't: the
    // script would begin again.
    if (App::IsRestarting() && StartOptions::Current().Script.empty()) {
        execv("/proc/self/exe", arguments);
        fmt::print(stderr, "The client can't start anew: {}\n", std::strerror(errno));
        return Failed;
    }
    return result;
}
