#include "engine/FrameTimes.h"

#include "engine/Clock.h"

#include <cstdlib>
#include <ctime>

#include <fcntl.h>
#include <sys/resource.h>
#include <unistd.h>

namespace {
// All times are in seconds, but for texts, which tell milliseconds.
constexpr double Thousand = 1000;
constexpr double WorthAName = 0.0005;    // of shorter parts only the kind is noted, not the name
constexpr double MostWhileLoading = 0.1; // ten pictures a second still look like movement
constexpr std::array<double, 3> Limits{FrameBudget::Length, 2 * FrameBudget::Length, 0.1};

// --- What the system tells

double ReadClock(clockid_t clock) {
    timespec now{};
    clock_gettime(clock, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
}

// Seconds that the main thread has waited for a core so far, because other programs or threads used them all. 0 where
// the system doesn't say.
double KeptWaiting() {
    // Belongs to the first thread that calls this, the main one.
    static const int file = open("/proc/thread-self/schedstat", O_RDONLY | O_CLOEXEC);
    std::array<char, 96> text{};
    if (file < 0 || pread(file, text.data(), text.size() - 1, 0) <= 0) return 0;
    char* rest = nullptr; // points behind the first number, which says how long the thread ran
    std::strtoull(text.data(), &rest, 10);
    return static_cast<double>(std::strtoull(rest, nullptr, 10)) * 1e-9;
}

// Pages of memory that the system has given to the program. It does so when a page is first written to, which can take
// as long as real work. A thousand pages are four megabytes.
struct NewPages {
    long Main = 0, All = 0;
    long FromDisk = 0; // pages that the main thread had to wait for, such as code that hadn't run for a while
    static NewPages Now() {
        rusage main{}, all{};
        getrusage(RUSAGE_THREAD, &main);
        getrusage(RUSAGE_SELF, &all);
        return {main.ru_minflt, all.ru_minflt, main.ru_majflt};
    }
};

// --- The frame that is measured now

double frameBegan = 0; // in seconds of Clock::ExactRealTime, also when nothing is measured
struct MeasuredFrame {
    bool IsWatched = false; // FrameTimes::IsWatched when the frame began; a script may change that meanwhile
    bool IsLoading = false; // so the frame that brings the loading screen counts as one of the game
    // The values when the frame began.
    NewPages Pages;
    double Kept = 0; // result of KeptWaiting
    FrameTimes::Seconds Clocks;
    // What scripts have used since the frame began. It is subtracted at the end.
    FrameTimes::Seconds ForScripts;
    double KeptInScripts = 0;
};
MeasuredFrame measured;
// What came late, see FrameTimes::NoteWait.
struct Waits {
    int Count = 0, Long = 0; // Long: for more than a tenth of a second
    double Longest = 0;
};
Waits waits;
FramePart* innermost = nullptr; // the innermost part that is running now

// The time of all parts in this frame that have the same name, without the parts inside them.
struct Entry {
    std::string_view What;
    std::string Of;
    int Count;
    FrameTimes::Seconds Took;
};
std::vector<Entry> entries;

void Note(std::string_view what, std::string of, const FrameTimes::Seconds& took) {
    auto same = std::ranges::find_if(entries, [&](const Entry& one) { return one.What == what && one.Of == of; });
    if (same == entries.end()) same = entries.insert(same, {what, std::move(of), 0, {}});
    ++same->Count;
    same->Took = same->Took + took;
}

std::string Reasons(FrameTimes::Measure by) {
    constexpr size_t Most = 6;
    std::ranges::sort(entries, [by](const Entry& a, const Entry& b) { return a.Took[by] > b.Took[by]; });
    std::string text;
    for (size_t i = 0; i < std::min(entries.size(), Most) && entries[i].Took[by] >= WorthAName; ++i) {
        const Entry& one = entries[i];
        text += fmt::format("{}{:.1f} {}", text.empty() ? "" : ", ", one.Took[by] * Thousand, one.What);
        if (!one.Of.empty()) text += " " + one.Of;
        if (one.Count > 1) text += fmt::format(" ({} times)", one.Count);
    }
    return text;
}

void TellOfLate(const FrameTimes::Seconds& took, double kept, bool isLoading) {
    const NewPages pages = NewPages::Now();
    const long own = pages.Main - measured.Pages.Main, others = pages.All - measured.Pages.All - own;
    fmt::print("{:.1f} s: a frame of {:.1f} ms, {:.1f} of work, {:.1f} without a core{}: {}; {} new pages of memory, "
               "{} of others, {} read from disk\n",
               Clock::ExactRealTime(), took[FrameTimes::Passed] * Thousand, took[FrameTimes::Worked] * Thousand,
               kept * Thousand, isLoading ? ", while loading" : "", Reasons(FrameTimes::Passed), own, others,
               pages.FromDisk - measured.Pages.FromDisk);
    std::fflush(stdout); // so that the text appears in the right order among the lines of the log
}

// --- All frames so far

struct Tally {
    int Frames = 0;
    std::array<int, Limits.size()> Over{}, OnlyKept{}; // OnlyKept: late only because the thread had no core
    double Longest = 0;
    std::string Why;
};
Tally tallies[2][FrameTimes::Measures]; // the first index is 1 for loading screens, 0 for the game itself
} // namespace

void FrameTimes::Watch(bool on) {
    isWatched = on;
    for (auto& group : tallies)
        for (Tally& tally : group) tally = {};
}

double FrameTimes::SinceBegan() {
    return Clock::ExactRealTime() - frameBegan;
}
double FrameTimes::Left(double length) {
    const double least = Clock::FrameTime() / 5; // if frames are slow anyway, a little more work in them matters less
    return std::max(length - SinceBegan(), least);
}

double FrameBudget::TimeToWait(const AtLeast& atLeast, double patience, double toDraw) {
    const double now = FrameTimes::SinceBegan(), left = patience - now;
    const double inTime = patience + ForPixels - toDraw - now; // if it waited longer, its pixels would make it late
    if (inTime < atLeast.WhenLate) return atLeast.WhenLate;
    if (left < atLeast.Usually) return std::min(atLeast.Usually, inTime); // its patience has ended, or will soon
    return std::min(left, inTime);
}

// The main thread itself draws new texts. A few are drawn even if the time for them is over, as they might otherwise
// take long to appear.
bool FrameBudget::HasTimeForText(size_t drawn, double patience) {
    const double now = FrameTimes::SinceBegan();
    if (drawn == 0 || now < patience) return true;
    if (drawn >= FewTexts) return false;
    if (now > Length) return true; // it is late anyway, and a few more do no harm
    return now < patience + ForFewTexts;
}

std::string FrameTimes::Complaint(double most, Measure by) {
    for (const bool isLoading : {false, true}) {
        const Tally& tally = tallies[isLoading][by];
        if (tally.Longest > (isLoading ? std::max(most, MostWhileLoading) : most))
            return fmt::format("one{} has taken {:.1f}: {}", isLoading ? " of a loading screen" : "",
                               tally.Longest * Thousand, tally.Why);
    }
    return "";
}

void FrameTimes::NoteWait(const char* what, double seconds) {
    if (!isWatched || measured.IsLoading) return;
    constexpr double Soon = 0.1;
    ++waits.Count;
    waits.Long += seconds > Soon;
    waits.Longest = std::max(waits.Longest, seconds);
    if (seconds > Soon && TellsOver > 0)
        fmt::print("{:.1f} s: {} that came {:.0f} ms late\n", Clock::ExactRealTime(), what, seconds * Thousand);
}

std::string FrameTimes::Summary() {
    std::string text;
    for (const bool isLoading : {false, true})
        for (const Measure by : {Passed, Worked}) {
            const Tally& tally = tallies[isLoading][by];
            text += fmt::format("{}{}: {} frames", isLoading ? "Loading screens" : "Frames",
                                by == Worked ? ", work of the main thread" : "", tally.Frames);
            for (size_t i = 0; i < Limits.size(); ++i) {
                text += fmt::format(", {} over {:.4g}", tally.Over[i], Limits[i] * Thousand);
                if (tally.OnlyKept[i] > 0) text += fmt::format(" ({} only for want of a core)", tally.OnlyKept[i]);
            }
            text += fmt::format(", the longest {:.1f} ms: {}\n", tally.Longest * Thousand, tally.Why);
        }
    return text + fmt::format("Came late: {} things, {} of them over 100 ms, the longest wait {:.0f} ms\n", waits.Count,
                              waits.Long, waits.Longest * Thousand);
}

// --- A frame

FrameTimes::Seconds FrameTimes::Now() {
    return {{ReadClock(CLOCK_MONOTONIC), ReadClock(CLOCK_THREAD_CPUTIME_ID)}};
}

FrameTimes::Frame::Frame() {
    frameBegan = Clock::ExactRealTime();
    measured = {};
    if (!isWatched) return;
    entries.clear();
    innermost = nullptr;
    measured.IsWatched = true;
    measured.IsLoading = IsLoading && IsLoading();
    measured.Pages = NewPages::Now();
    measured.Kept = KeptWaiting();
    measured.Clocks = Now();
}
FrameTimes::Frame::~Frame() {
    if (measured.IsWatched) End(Now() - measured.Clocks - measured.ForScripts);
}

void FrameTimes::End(const Seconds& took) {
    const bool isLoading = measured.IsLoading;
    const double kept = KeptWaiting() - measured.Kept - measured.KeptInScripts;
    for (const Measure by : {Passed, Worked}) {
        Tally& tally = tallies[isLoading][by];
        ++tally.Frames;
        const double withCore = by == Passed ? took[by] - kept : took[by];
        for (size_t i = 0; i < Limits.size(); ++i) {
            if (took[by] <= Limits[i]) continue;
            ++tally.Over[i];
            if (withCore <= Limits[i]) ++tally.OnlyKept[i];
        }
        if (took[by] <= tally.Longest) continue;
        tally.Longest = took[by];
        tally.Why = Reasons(by);
    }
    if (TellsOver > 0 && took[Passed] > TellsOver) TellOfLate(took, kept, isLoading);
}

// --- A part of it

FramePart::FramePart(const char* what, std::function<std::string()> of)
    : what(what), of(std::move(of)), isMeasured(FrameTimes::IsWatched() && !(innermost && innermost->IsForScripts())) {
    if (!isMeasured) return;
    if (IsForScripts()) keptWhenBegan = KeptWaiting();
    around = innermost;
    innermost = this;
    began = FrameTimes::Now();
}

std::optional<double> FramePart::EndLap() {
    const double own = ReadClock(CLOCK_MONOTONIC) - began[FrameTimes::Passed] - within[FrameTimes::Passed];
    const double lap = own - std::exchange(ownAtLastLap, own);
    return lap >= WorthAName ? std::optional(lap) : std::nullopt;
}
void FramePart::NoteLap(std::string name, double seconds) {
    // The same for both, since reading the processor time takes too long to do it for each lap.
    const FrameTimes::Seconds took{{seconds, seconds}};
    Note(what, std::move(name), took);
    inLongLaps = inLongLaps + took;
}

FramePart::~FramePart() {
    if (!isMeasured) return;
    if (IsForScripts()) measured.KeptInScripts += KeptWaiting() - keptWhenBegan;
    const FrameTimes::Seconds took = FrameTimes::Now() - began, own = took - within - inLongLaps;
    innermost = around;
    if (around) around->within = around->within + took;
    if (IsForScripts())
        measured.ForScripts = measured.ForScripts + own;
    else
        Note(what, of && own[FrameTimes::Passed] >= WorthAName ? of() : std::string(), own);
}
