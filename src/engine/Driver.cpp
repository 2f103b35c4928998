/*
 * Plays scripts whose commands operate the client as a user would and check what it shows.
 * ReadLines splits a script into numbered lines of words, and Run works through them until the end
 * or the first failure. It finds a command in InnerCommands, which get the driver, or in Commands,
 * which only get the words. A command returns an empty text for success, a reason for failure, or
 * nothing while it is still at work. In that case Run awaits `rest` and reads `wrong`, or calls a
 * command of the second kind again.
 */
#include "engine/Driver_Sight.h"

#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/FrameTimes.h"
#include "engine/Log.h"
#include "engine/Sanitized.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

#include <filesystem>

#include <sys/resource.h>

COMPONENT(Driver, Component, FIELDS(), ACTIONS())

std::function<bool(const std::string& path)> Driver::TakePicture;

namespace {
// Joins phrases such as "Button of Row" to one word, since they name one thing.
List<std::string> JoinWithOwners(const List<std::string>& words) {
    List<std::string> joined;
    for (const std::string& word : words) {
        joined.Add(word);
        const int last = joined.Count() - 1;
        if (last < 2 || joined[last - 1] != "of") continue;
        // The joined phrase is the last entry again, so longer chains work: in "A of B of C" the
        // entry "A of B" becomes the first part of the next join.
        const std::string whole = joined[last - 2] + Of + word;
        joined.RemoveRange(last - 2, 3);
        joined.Add(whole);
    }
    return joined;
}
List<std::string> SplitWords(std::string_view line) {
    List<std::string> words;
    std::string word;
    bool isQuoted = false, isInWord = false;
    const auto end = [&] {
        if (isInWord) words.Add(std::exchange(word, {}));
        isInWord = false;
    };
    for (char letter : line) {
        // A # inside a word or in quotes is an ordinary letter, as in "Item#2".
        if (letter == '#' && !isQuoted && !isInWord) break; // the rest of the line is a remark
        if (letter == ' ' && !isQuoted) {
            end();
            continue;
        }
        isInWord = true; // so that "" counts as a word
        // The quotes themselves are dropped and may stand in the middle of a word: a"b c" becomes
        // the one word ab c.
        if (letter == '"')
            isQuoted = !isQuoted;
        else
            word += letter;
    }
    end();
    return JoinWithOwners(words);
}

constexpr double Millisecond = 0.001; // scripts give the lengths of frames in these
constexpr const char NotSeen[] = "it can't be seen", NoKind[] = "it needs text, object, gone or scene before it";

void Say(const std::string& text) {
    fmt::print("{}", text);
    std::fflush(stdout); // so that the text appears in the right order among the lines of the log
}

// Whether it is so that `kind` is `what`, as in "scene Map_Scene_Game" or "gone UICon_Inven". Nothing for other kinds.
std::optional<bool> Holds(const std::string& kind, const std::string& what) {
    const FramePart part(FramePart::OnlyScripts);
    if (kind == "text") return bool(FindLabel(what));
    if (kind == "scene") return Scenes::Active() == what;
    if (kind == "object") return bool(SceneObject::Find(what));
    if (kind == "gone") return !SceneObject::Find(what) && !FindLabel(what);
    return std::nullopt;
}

// --- Commands that need nothing of the driver, like those of the game. They get what follows their name, and return
// what went wrong.

std::string PointAt(const List<std::string>& words) {
    const std::optional<Vector2> point = Driver::Locate(DriverWords::At(words, 0));
    if (!point) return NotSeen;
    Input::Move(*point);
    return "";
}

std::string Expect(const List<std::string>& words) {
    const FramePart part(FramePart::OnlyScripts);
    const std::string kind = DriverWords::At(words, 0);
    const auto limit = DriverWords::NumberAt<double>(words, 1);
    if (kind == "memory") {
        const double taken = Driver::MemoryTaken();
        return taken > limit ? fmt::format("it has taken {:.0f}", taken) : "";
    }
    if (kind == "frame") return FrameTimes::Complaint(limit * Millisecond, FrameTimes::Passed);
    if (kind == "work") return FrameTimes::Complaint(limit * Millisecond, FrameTimes::Worked);
    const std::optional<bool> isSo = words.Has(1) ? Holds(kind, words[1]) : std::nullopt;
    return !isSo ? NoKind : *isSo ? "" : "it isn't so";
}

std::string TellFrames(const List<std::string>& words) {
    const FramePart part(FramePart::OnlyScripts);
    if (words.Empty())
        Say(FrameTimes::Summary());
    else
        FrameTimes::TellsOver = DriverWords::NumberAt<double>(words, 0) * Millisecond;
    return "";
}

std::string SayLine(const List<std::string>& words) {
    Say(DriverWords::At(words, 0) + "\n");
    return "";
}
std::string QuitClient(const List<std::string>&) {
    App::Quit();
    return "";
}

// These commands and those of the game, by name.
std::map<std::string, Driver::Command>& Commands() {
    // Made at the first call, so that AddCommand works even while the program's static objects are
    // still being built.
    static std::map<std::string, Driver::Command> commands{
        {"point", PointAt}, {"expect", Expect}, {"frames", TellFrames}, {"say", SayLine}, {"quit", QuitClient}};
    return commands;
}

// Writes what can be seen now. Returns what went wrong.
std::string WritePicture(const std::string& path) {
    const FramePart part(FramePart::OnlyScripts);
    std::error_code ignored;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), ignored);
    return Driver::TakePicture && Driver::TakePicture(path) ? "" : "the picture can't be written";
}
} // namespace

void Driver::AddCommand(const std::string& name, Command command) {
    // A name given twice keeps the later command. One that InnerCommands also has is never
    // reached, since Run looks there first.
    Commands()[name] = std::move(command);
}

Ref<Driver> Driver::Make() {
    Ref<SceneObject> object = SceneObject::Create("Driver");
    object->KeepAcrossScenes();
    return object->AddComponent<Driver>();
}

List<Driver::Line> Driver::ReadLines(const std::string& script, const std::string& source,
                                     const List<std::string>& given) {
    List<Line> lines;
    int number = 0;
    for (size_t at = 0; at < script.size();) {
        size_t end = std::min(script.find('\n', at), script.size());
        std::string line = script.substr(at, end - at);
        at = end + 1;
        // Empty lines and remarks count too, so that the number in a failure is that of the
        // script's text.
        ++number;
        List<std::string> words = SplitWords(line);
        // $1 stands for the first given word. It is filled in after the split, so a given text
        // with spaces remains one word.
        for (std::string& word : words)
            for (int i = 0; i < given.Count(); ++i) word = ReplaceAll(word, fmt::format("${}", i + 1), given[i]);
        if (!words.Empty()) lines.Add({source, number, words});
    }
    return lines;
}

Ref<Driver> Driver::Play(const std::string& script, const std::string& source) {
    Ref<Driver> driver = Make();
    driver->lines = ReadLines(script, source);
    driver->Start(driver->Run());
    return driver;
}

Routine Driver::Run() {
    while (next < lines.Count() && failure.empty()) {
        // A copy, since play, repeat and choose change `lines` while this one is at work. `next`
        // already points behind it, which is where they insert or remove.
        const Line line = lines[next++];
        if (line.IsLeftOut) continue;
        List<std::string> words = line.Words;
        const bool isTried = words[0] == "try" && words.Count() > 1;
        if (isTried) words.RemoveAt(0);
        const std::string command = words[0];
        const bool mayFail = isTried || command == "answer"; // the question doesn't always come
        const List<std::string> arguments(words.begin() + 1, words.end());
        Result result = "there is no such command";
        if (const auto inner = InnerCommands().find(command); inner != InnerCommands().end()) {
            result = inner->second(*this, arguments);
            if (!result) {
                co_await std::move(*rest);
                result = wrong;
            }
        } else if (const auto other = Commands().find(command); other != Commands().end()) {
            result = other->second(arguments);
            // Such a command has no routine: it is called again with the same words in each frame
            // until it returns a text.
            while (!result) {
                co_await NextFrame();
                result = other->second(arguments);
            }
        }
        if (!result->empty() && !mayFail) Fail(line, words, *result);
    }
    // Also reached after a failure, which has ended the loop; `failure` tells the two apart.
    done = true;
    if (QuitWhenDone) App::Quit();
}

void Driver::Fail(const Line& line, const List<std::string>& words, const std::string& why) {
    const FramePart part(FramePart::OnlyScripts);
    // Gives for instance "menu.txt:12: press Start: it can't be seen".
    failure = fmt::format("{}:{}: {}: {}", line.Source, line.Number, Join(words, " "), why);
    if (GoesOn) {
        // The exchange empties `failure` again, without which Run would stop.
        fmt::print("{}\n", std::exchange(failure, ""));
        return;
    }
    Log::Error("{}", failure);
    Log::Warning("In view: {}", TextsInView());
}

// --- Commands of the driver itself

const std::map<std::string, Driver::InnerCommand>& Driver::InnerCommands() {
    // Turns a routine into a command. The routines take their words by value, as they go on after
    // this call has returned.
    const auto takingTime = [](Routine (Driver::*command)(List<std::string> words)) {
        return [command](Driver& driver, const List<std::string>& words) {
            return driver.DoneAfter((driver.*command)(words));
        };
    };
    // press and answer do the same; Run merely forgives a failed answer.
    static const std::map<std::string, InnerCommand> commands{{"play", &Driver::PlayOther},
                                                              {"repeat", &Driver::RepeatLines},
                                                              {"choose", &Driver::ChooseLine},
                                                              {"wait", &Driver::BeginWait},
                                                              {"press", &Driver::BeginTap},
                                                              {"answer", &Driver::BeginTap},
                                                              {"hold", &Driver::BeginHold},
                                                              {"drag", takingTime(&Driver::Drag)},
                                                              {"scroll", takingTime(&Driver::Scroll)},
                                                              {"type", takingTime(&Driver::Type)},
                                                              {"key", takingTime(&Driver::Key)},
                                                              {"picture", takingTime(&Driver::SeePicture)}};
    return commands;
}
Driver::Result Driver::DoneAfter(Routine routine) {
    // Otherwise a routine that has nothing to report would end with the failure of an earlier
    // command.
    wrong.clear();
    rest.emplace(std::move(routine));
    return std::nullopt;
}

std::string Driver::PlayOther(const List<std::string>& words) {
    const std::optional<std::string> script = words.Empty() ? std::nullopt : Files::Read(words[0]);
    if (!script) return "it can't be read";
    const List<std::string> given(words.begin() + 1, words.end());
    // The lines go in right before the next one, so the calling script continues after them.
    int at = next;
    for (Line& line : ReadLines(*script, words[0], given)) {
        // Lines that are left out keep their place, so the counts of repeat and choose in that
        // script still fit.
        line.IsLeftOut = line.Words[0] == "picture";
        lines.Insert(at++, line);
    }
    return "";
}
// The words are those of "2 lines 20 times".
std::string Driver::RepeatLines(const List<std::string>& words) {
    const int count = DriverWords::NumberAt(words, 0, 1), times = DriverWords::NumberAt(words, 2, 1);
    if (count < 1 || times < 1 || !lines.Has(next + count - 1)) return "there is nothing to repeat";
    const List<Line> repeated(lines.begin() + next, lines.begin() + next + count);
    int at = next + count;
    // The lines are there once already, so "20 times" adds 19 copies behind them.
    for (int time = 1; time < times; ++time)
        for (const Line& line : repeated) lines.Insert(at++, line);
    return "";
}
std::string Driver::ChooseLine(const List<std::string>& words) {
    const int count = DriverWords::NumberAt(words, 0, 1);
    if (count < 1 || !lines.Has(next + count - 1)) return "there are fewer lines";
    // Seed 1 or less takes the first line. With 3 lines, Seed 5 gives 4 % 3 = 1, the second one.
    const int chosen = next + std::max(Seed - 1, 0) % count;
    // From the back, so that a removal doesn't shift the lines still to be visited.
    for (int i = next + count - 1; i >= next; --i)
        if (i != chosen) lines.RemoveAt(i);
    return "";
}

Driver::Result Driver::BeginWait(const List<std::string>& words) {
    // One word is a number of seconds; two or more name a kind, what to look for and the most
    // seconds to wait, 10 by default.
    if (words.Count() < 2) {
        const std::optional<double> seconds = ParseNumber<double>(DriverWords::At(words, 0));
        if (!seconds) return NoKind;
        return DoneAfter(WaitSeconds(*seconds));
    }
    const std::optional<bool> isSo = Holds(words[0], words[1]);
    if (!isSo) return NoKind;
    if (*isSo) return "";
    return DoneAfter(WaitUntil(words[0], words[1], DriverWords::NumberAt<double>(words, 2, 10)));
}
Routine Driver::WaitSeconds(double seconds) {
    co_await RealSeconds(static_cast<float>(seconds));
}
Routine Driver::WaitUntil(std::string kind, std::string what, double most) {
    const double end = Clock::ExactRealTime() + most;
    while (Clock::ExactRealTime() < end) {
        // BeginWait has looked in this frame already, so each round first lets a frame pass.
        co_await NextFrame();
        if (Holds(kind, what) == true) co_return;
    }
    wrong = "it didn't come in time";
}

Driver::Result Driver::BeginTap(const List<std::string>& words) {
    const std::string what = DriverWords::At(words, 0);
    // Looked for before any routine starts, so that an answer without its question costs no frame.
    if (!Locate(what)) return NotSeen;
    return DoneAfter(Press(what, std::nullopt));
}
Driver::Result Driver::BeginHold(const List<std::string>& words) {
    const std::string what = DriverWords::At(words, 0);
    if (!Locate(what)) return NotSeen;
    return DoneAfter(Press(what, DriverWords::NumberAt(words, 1, 0.05)));
}
Routine Driver::Press(std::string word, std::optional<double> seconds) {
    if (BringIntoView(word))
        for (int frame = 0; frame < 3; ++frame) co_await NextFrame();
    // A point from before the move would be stale, so the element is only located now.
    std::optional<Vector2> point = Locate(word);
    // A window that has just opened may still change its size, so this waits until the element stands still.
    for (int frame = 0; point && !ReadPoint(word) && frame < 3; ++frame) {
        co_await NextFrame();
        const std::optional<Vector2> now = Locate(word);
        // Two equal points in a row mean that it stands still; after three frames the latest point
        // has to do. If the element is missing for now, the last point stays and the loop below
        // decides.
        if (!now || now == point) break;
        point = now;
    }
    // It also waits while something covers the element for a moment, such as the sign of a request without an answer
    // yet.
    constexpr double Patience = 1;
    // Looks anew in each round, as the element may move or vanish. An empty `wrong` means that the
    // press would reach it; after a second the last reason stays. If the element has vanished,
    // NotSeen replaces that reason.
    for (const double until = Clock::ExactRealTime() + Patience; point; point = Locate(word)) {
        wrong = WhyMissed(*point, ReadPoint(word) ? nullptr : FindElement(word));
        if (wrong.empty() || Clock::ExactRealTime() >= until) break;
        co_await NextFrame();
    }
    if (!point) wrong = NotSeen;
    if (!wrong.empty()) co_return;
    Input::Press(*point);
    // In a fast script a frame counts as more time than it really takes. So a tap lasts for one frame only, as it would
    // otherwise become a long press.
    if (seconds)
        co_await RealSeconds(static_cast<float>(*seconds));
    else
        co_await NextFrame();
    Input::Release(*point);
    if (PressesTwice && !seconds) {
        constexpr float Between = 0.1f;
        co_await RealSeconds(Between); // at once, as a few slow frames would make it a press of its own
        Input::Tap(*point);
        co_await NextFrame();
    }
    co_await NextFrame();
    co_await NextFrame();
}

Routine Driver::Drag(List<std::string> words) {
    const std::optional<Vector2> from = Locate(DriverWords::At(words, 0));
    const std::optional<Vector2> to = from && words.Has(1) ? EndOfDrag(*from, words[1]) : std::nullopt;
    if (!from || !to) {
        wrong = "its ends can't be seen";
        co_return;
    }
    // The lower bound keeps the division below away from zero.
    const double seconds = std::max(DriverWords::NumberAt(words, 2, 0.3), 0.01);
    Input::Press(*from);
    co_await NextFrame();
    const double start = Clock::ExactRealTime();
    for (double part = 0; part < 1;) {
        // Follows the clock and not the number of frames: 0.15 of 0.3 seconds is halfway. The
        // minimum makes the last move end exactly at `to`, however slow the frame.
        part = std::min((Clock::ExactRealTime() - start) / seconds, 1.0);
        Input::Move(Vector2::Lerp(*from, *to, static_cast<float>(part)));
        co_await NextFrame();
    }
    Input::Release(*to);
    co_await NextFrame();
}

Routine Driver::Scroll(List<std::string> words) {
    if (const std::optional<Vector2> point = Locate(DriverWords::At(words, 0)))
        Input::Scroll({0, static_cast<float>(DriverWords::NumberAt<double>(words, 1, -1))}, *point);
    else
        wrong = NotSeen;
    co_await NextFrame();
}

Routine Driver::Type(List<std::string> words) {
    Input::Type(DriverWords::At(words, 0));
    co_await NextFrame();
}

Routine Driver::Key(List<std::string> words) {
    Input::Key(Input::KeyNamed(DriverWords::At(words, 0)));
    co_await NextFrame();
    co_await NextFrame(); // one more frame, so that the key's effect can be seen
}

Routine Driver::SeePicture(List<std::string> words) {
    // Waits until the frame has been drawn, so that the picture holds all of it.
    co_await EndOfFrame();
    if (OnPicture) OnPicture();
    // OnlyDraw takes the place of the file: then nothing is written and the command can't fail.
    if (OnlyDraw)
        OnlyDraw();
    else
        wrong = WritePicture(DriverWords::At(words, 0));
}

double Driver::MemoryTaken() {
    // Sanitizers take much memory of their own, so the real figure would say nothing about the
    // game.
    if (IsSanitized) return 0;
    rusage used{};
    getrusage(RUSAGE_SELF, &used);
    // Linux gives ru_maxrss in kilobytes, so this is in megabytes. It is the peak and never falls,
    // so a limit once passed stays passed.
    return static_cast<double>(used.ru_maxrss) / 1024;
}
