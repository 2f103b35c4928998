#include "engine/Driver.h"

#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/FrameTimes.h"
#include "engine/Log.h"
#include "engine/Sanitized.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/WholeRows.h"

#include <filesystem>

#include <sys/resource.h>

COMPONENT(Driver, Component, FIELDS(), ACTIONS())

std::function<bool(const std::string& path)> Driver::TakePicture;

namespace {
std::map<std::string, Driver::Command>& Commands() {
    static std::map<std::string, Driver::Command> commands;
    return commands;
}

constexpr const char Of[] = " of ";

List<std::string> SplitWords(std::string_view line) {
    List<std::string> words;
    std::string word;
    bool quoted = false, any = false;
    const auto end = [&] {
        if (any) words.Add(std::exchange(word, {}));
        any = false;
        // What belongs to something is named in one breath with it.
        if (words.Count() < 3 || words[words.Count() - 2] != "of") return;
        const std::string whole = words[words.Count() - 3] + Of + words.Last();
        words.RemoveRange(words.Count() - 3, 3);
        words.Add(whole);
    };
    for (char letter : line) {
        if (letter == '#' && !quoted && !any) break; // the rest is for who reads it
        if (letter == '"')
            quoted = !quoted, any = true;
        else if (letter == ' ' && !quoted)
            end();
        else
            word += letter, any = true;
    }
    end();
    return words;
}

std::optional<Vector2> ReadPoint(const std::string& word) {
    Vector2 point;
    if (word.empty() || !std::isdigit(static_cast<unsigned char>(word[0]))) return std::nullopt;
    if (!Describe::ParseVector(word, &point.X, 2)) return std::nullopt;
    // Scripts count from the top, as pictures do, and say the same on larger screens.
    const Vector2 screen = Input::ScreenSize();
    return Vector2{point.X * screen.X / 1280, screen.Y - point.Y * screen.Y / 720};
}

// Labels as they are read from front to back: the topmost one wins.
Ref<Text> FindLabel(const std::vector<Ref<Text>>& labels, const std::string& text,
                    const std::string& (Text::*words)() const) {
    Ref<Text> found;
    bool isFoundSeen = false;
    for (const Ref<Text>& label : labels)
        if (Contains((label.Get()->*words)(), text)) {
            const bool isExact = (label.Get()->*words)() == text;
            const bool isSeen = CanvasGroup::OpacityOf(label->Object()) > 0;
            if (found && isFoundSeen && !isSeen) continue;
            if (!found || isSeen != isFoundSeen || isExact || (found.Get()->*words)() != text) found = label;
            isFoundSeen = isSeen;
        }
    return found;
}
// A script that waits asks in every frame, and the interface is but a part of the scene.
bool IsAnywhere(const List<std::string>& readings) {
    return std::ranges::any_of(InterfaceTree::Nodes(), [&](const InterfaceTree::Node& node) {
        const auto* label = dynamic_cast<const Text*>(node.Look);
        return label && std::ranges::any_of(readings, [&](const std::string& reading) {
                   return Contains(label->GetText(), reading) || Contains(label->PlainText(), reading);
               });
    });
}
// A script may say a text as it was set, or as it reads: with its particles, without its colours.
Ref<Text> FindLabel(const std::string& text) {
    const List<std::string> readings = Driver::ReadingsOf(text);
    if (!IsAnywhere(readings)) return {};
    std::vector<Ref<Text>> labels;
    for (SceneObject* root : SceneObject::Roots())
        for (const Ref<Text>& label : root->GetComponentsInChildren<Text>())
            if (label->IsEnabled() && !label->GetText().empty()) labels.push_back(label);
    for (const std::string& reading : readings) {
        if (const Ref<Text> found = FindLabel(labels, reading, &Text::GetText)) return found;
        if (const Ref<Text> found = FindLabel(labels, reading, &Text::PlainText)) return found;
    }
    return {};
}

// What can be read, for whoever wonders why a script has failed.
std::string TextsInView() {
    std::string texts;
    for (SceneObject* root : SceneObject::Roots())
        for (const Ref<Text>& label : root->GetComponentsInChildren<Text>())
            if (!label->GetText().empty() && label->IsEnabled())
                texts += (texts.empty() ? "" : " | ") + label->GetText();
    return texts;
}

constexpr const char NotSeen[] = "it can't be seen";

void Say(const std::string& text) {
    fmt::print("{}", text);
    std::fflush(stdout); // among what the log tells
}

double ReadNumber(const List<std::string>& words, int index, double otherwise) {
    double number = otherwise;
    if (words.Has(index)) Describe::ParseReal(words[index], number);
    return number;
}

} // namespace

double Driver::MemoryTaken() {
    if (IsSanitized) return 0;
    rusage used{};
    getrusage(RUSAGE_SELF, &used);
    return static_cast<double>(used.ru_maxrss) / 1024;
}

List<std::string> Driver::ReadingsOf(const std::string& text) {
    return Readings ? Readings(text) : List<std::string>{text};
}

void Driver::AddCommand(const std::string& name, Command command) {
    Commands()[name] = std::move(command);
}

// What names an element, the surest first.
enum class NamedBy { Name, Words, PartOfWords, Picture };
static bool IsNamed(const InterfaceTree::Node& node, const std::string& what, NamedBy by) {
    const std::string& name = node.Object->Name();
    if (by == NamedBy::Name) return name == what || name == what + "(Clone)"; // the rows of a list after its first
    const auto* image = dynamic_cast<const Image*>(node.Look);
    if (by == NamedBy::Picture) return image && image->SpriteName() == what;
    const auto* label = dynamic_cast<const Text*>(node.Look);
    return label && (by == NamedBy::Words ? label->PlainText() == what : Contains(label->PlainText(), what));
}
// The first, or the one that the word counts to with a #, of those below an object, or of all that is shown.
static Ref<SceneObject> FindCounted(const std::string& word, const Ref<SceneObject>& below) {
    const size_t mark = word.rfind('#');
    const std::optional<int> place = mark == word.npos ? std::nullopt : ParseNumber<int>(word.substr(mark + 1));
    const List<std::string> readings = Driver::ReadingsOf(place ? word.substr(0, mark) : word);
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    auto from = nodes.begin(), to = nodes.end();
    if (below) {
        from = std::ranges::find(nodes, below.Get(), &InterfaceTree::Node::Object);
        if (from == nodes.end()) return {};
        to = nodes.begin() + from->End;
    }
    for (const NamedBy by : {NamedBy::Name, NamedBy::Words, NamedBy::PartOfWords, NamedBy::Picture})
        for (const std::string& what : readings) {
            int left = place.value_or(1);
            for (auto node = from; node != to; ++node)
                if (node->Rectangle && node->Opacity > 0 && IsNamed(*node, what, by) && --left == 0)
                    return node->Object;
        }
    return {};
}
// The middle of something, or the part beside one of its edges: the end of a slider, what a panel leaves of its cover.
struct Aim {
    std::string What;
    Vector2 Part{0.5f, 0.5f};
};
static Aim AimOf(const std::string& word) {
    static const std::pair<std::string, Vector2> edges[] = {{"left of ", {0.1f, 0.5f}},
                                                            {"right of ", {0.9f, 0.5f}},
                                                            {"top of ", {0.5f, 0.9f}},
                                                            {"bottom of ", {0.5f, 0.1f}}};
    for (const auto& [edge, part] : edges)
        if (word.starts_with(edge)) return {word.substr(edge.size()), part};
    return {word};
}
static Ref<SceneObject> FindElement(const std::string& phrase) {
    const std::string word = AimOf(phrase).What;
    if (const size_t of = word.find(Of); of != word.npos) {
        // It stands below what it belongs to, or beside it: in the smallest part of the screen that holds both.
        Ref<SceneObject> around = FindElement(word.substr(of + std::strlen(Of)));
        for (; around && !around->GetComponent<Canvas>(); around = around->Parent())
            if (const Ref<SceneObject> found = FindCounted(word.substr(0, of), around)) return found;
        return {};
    }
    Ref<SceneObject> object = SceneObject::Find(word);
    if (!object || !object->Rectangle())
        if (Ref<Text> label = FindLabel(word)) object = &label->Object();
    return object && object->Rectangle() ? object : FindCounted(word, {});
}
// Lists are moved until they show what is to be pressed, as a player would do it.
static bool BringIntoView(const std::string& word) {
    const FramePart part(FramePart::OnlyScripts);
    if (ReadPoint(word)) return false;
    bool hasMoved = false;
    const Ref<SceneObject> object = FindElement(word);
    for (Ref<SceneObject> around = object; around; around = around->Parent())
        if (const Ref<WholeRows> list = around->GetComponent<WholeRows>())
            hasMoved = list->Reveal(*object->Rectangle()) || hasMoved;
    return hasMoved;
}

// --- What a press reaches

// As somebody who mends the script would look for it: the window, the part, and what is written there.
static std::string PlaceOf(const SceneObject& object) {
    std::string path = object.Name();
    for (Ref<SceneObject> above = object.Parent(); above && !above->GetComponent<Canvas>(); above = above->Parent())
        path = above->Name() + "/" + path;
    for (const Ref<Text>& label : object.GetComponentsInChildren<Text>())
        if (!label->PlainText().empty()) return fmt::format("{} \"{}\"", path, label->PlainText());
    return path;
}
static auto NodeOf(const Ref<SceneObject>& object) {
    return std::ranges::find(InterfaceTree::Nodes(), object.Get(), &InterfaceTree::Node::Object);
}

// Whether a press there, or on what it lies on, does something.
static bool TakesPresses(Ref<SceneObject> object) {
    for (; object; object = object->Parent())
        for (const Ref<Component>& part : object->Components()) {
            const auto* click = dynamic_cast<const PointerClickHandler*>(part.Get());
            const bool isMeant = (click && click->WantsClicks()) || dynamic_cast<const PointerDownHandler*>(part.Get());
            if (isMeant && part->IsActiveAndEnabled()) return true;
        }
    return false;
}

std::string Driver::WhatCoversField(Vector2 point) {
    const Ref<SceneObject> hit = Pointer::TopUnder(point);
    return !hit || NodeOf(hit)->Top->RenderMode == Canvas::Mode::World ? "" : PlaceOf(*hit) + " lies over it";
}

std::string Driver::WhyMissed(Vector2 point, const Ref<SceneObject>& meant) {
    const Ref<SceneObject> hit = Pointer::TopUnder(point);
    if (meant) {
        const auto aim = NodeOf(meant);
        if (aim == InterfaceTree::Nodes().end()) return "it isn't shown";
        if (aim->Opacity <= 0) return "it is out of view";
        if (aim->Top->RenderMode == Canvas::Mode::World) return WhatCoversField(point); // a name is its owner's
        const auto& [left, bottom, right, top] = aim->Clip;
        if (point.X < left || point.X >= right || point.Y < bottom || point.Y >= top)
            return "it is scrolled out of view";
        if (!hit) return "a press goes through it, to the field";
        const auto cover = NodeOf(hit);
        // Of one part, all of it may be pressed by a button that nobody sees.
        const bool isItsButton = cover->Look->GetColor().A == 0 && hit->Parent() && meant->IsChildOf(*hit->Parent());
        if (cover - InterfaceTree::Nodes().begin() >= aim->End && !isItsButton) return PlaceOf(*hit) + " lies over it";
    }
    return !hit || TakesPresses(hit) ? "" : PlaceOf(*hit) + " lies there, and a press on that does nothing";
}

std::optional<Vector2> Driver::Locate(const std::string& word) {
    const FramePart part(FramePart::OnlyScripts);
    if (auto point = ReadPoint(word)) return point;
    const Ref<SceneObject> object = FindElement(word);
    if (!object) return std::nullopt;
    const auto corners = object->Rectangle()->WorldCorners();
    const Vector2 from = corners[0].XY(), size = corners[2].XY() - from, at = AimOf(word).Part;
    return Vector2{from.X + size.X * at.X, from.Y + size.Y * at.Y};
}

// Some way up, down, left or right, or to something.
static std::optional<Vector2> EndOfDrag(Vector2 from, const std::string& word) {
    static const std::map<std::string, Vector2> flicks = {
        {"up", {0, 40}}, {"down", {0, -40}}, {"left", {-40, 0}}, {"right", {40, 0}}};
    const auto flick = flicks.find(word);
    return flick == flicks.end() ? Driver::Locate(word) : from + flick->second * (Input::ScreenSize().Y / 720);
}

bool Driver::Holds(const std::string& kind, const std::string& what) {
    const FramePart part(FramePart::OnlyScripts);
    if (kind == "text") return bool(FindLabel(what));
    if (kind == "scene") return Scenes::Active() == what;
    bool visible = bool(SceneObject::Find(what)) || (kind == "gone" && FindLabel(what));
    return kind == "gone" ? !visible : visible;
}

Ref<Driver> Driver::Make() {
    Ref<SceneObject> object = SceneObject::Create("Driver");
    object->KeepAcrossScenes();
    return object->AddComponent<Driver>();
}

List<Driver::Line> Driver::ReadLines(const std::string& script, const std::string& source) {
    List<Line> lines;
    int number = 0;
    for (size_t at = 0; at < script.size();) {
        size_t end = std::min(script.find('\n', at), script.size());
        std::string line = script.substr(at, end - at);
        at = end + 1;
        ++number;
        List<std::string> words = SplitWords(line);
        if (!words.Empty()) lines.Add({source, number, words});
    }
    return lines;
}

Ref<Driver> Driver::Play(const std::string& script, const std::string& source) {
    Ref<Driver> driver = Make();
    driver->Start(driver->Run(ReadLines(script, source)));
    return driver;
}

Routine Driver::Run(List<Line> lines) {
    for (int i = 0; i < lines.Count() && failure.empty(); ++i) {
        List<std::string> words = lines[i].Words;
        const bool mayFail = words[0] == "try" && words.Count() > 1;
        if (mayFail) words.RemoveAt(0);
        const std::string command = words[0], first = words.Has(1) ? words[1] : "";
        wrong.clear();
        if (command == "wait" && words.Count() >= 3) {
            const double until = Clock::ExactRealTime() + ReadNumber(words, 3, 10);
            while (!Holds(first, words[2]) && Clock::ExactRealTime() < until) co_await NextFrame();
            if (!Holds(first, words[2])) wrong = "it didn't come in time";
        } else if (command == "wait") {
            co_await RealSeconds(static_cast<float>(ReadNumber(words, 1, 1)));
        } else if (command == "press" || command == "answer" || command == "hold") {
            std::optional<double> seconds;
            if (command == "hold") seconds = ReadNumber(words, 2, 0.05);
            if (Locate(first))
                co_await Press(first, seconds);
            else
                wrong = NotSeen;
            if (command == "answer") wrong.clear(); // nobody asks, or the word stands elsewhere
        } else if (command == "drag") {
            const std::optional<Vector2> from = Locate(first);
            const std::optional<Vector2> to = from && words.Has(2) ? EndOfDrag(*from, words[2]) : std::nullopt;
            if (from && to)
                co_await Drag(*from, *to, std::max(ReadNumber(words, 3, 0.3), 0.01));
            else
                wrong = "its ends can't be seen";
        } else if (command == "scroll") {
            if (const std::optional<Vector2> point = Locate(first))
                Input::Scroll({0, static_cast<float>(ReadNumber(words, 2, -1))}, *point);
            else
                wrong = NotSeen;
            co_await NextFrame();
        } else if (command == "type") {
            Input::Type(first);
            co_await NextFrame();
        } else if (command == "key") {
            Input::Key(Input::KeyNamed(first));
            co_await NextFrame();
            co_await NextFrame();
        } else if (command == "picture") {
            co_await EndOfFrame();
            if (OnPicture) OnPicture();
            if (OnlyDraw)
                OnlyDraw();
            else
                WritePicture(first);
        } else if (command == "play") {
            Insert(lines, i + 1, first);
        } else if (command == "repeat") {
            Repeat(lines, i + 1, static_cast<int>(ReadNumber(words, 1, 1)), static_cast<int>(ReadNumber(words, 3, 1)));
        } else if (command == "choose") {
            Choose(lines, i + 1, static_cast<int>(ReadNumber(words, 1, 1)));
        } else if (auto own = Commands().find(command); own != Commands().end()) {
            const List<std::string> arguments(words.begin() + 1, words.end());
            while ((wrong = own->second(arguments)) == "again") co_await NextFrame();
        } else if (!RunAtOnce(words)) {
            wrong = "there is no such command";
        }
        if (!wrong.empty() && !mayFail) Fail(lines[i], words);
    }
    done = true;
    if (QuitWhenDone) App::Quit();
}

void Driver::Fail(const Line& line, const List<std::string>& words) {
    const FramePart part(FramePart::OnlyScripts);
    failure = fmt::format("{}:{}: {}: {}", line.Source, line.Number, Join(words, " "), wrong);
    if (GoesOn) {
        fmt::print("{}\n", std::exchange(failure, ""));
        return;
    }
    Log::Error("{}", failure);
    Log::Warning("In view: {}", TextsInView());
}

// --- Commands that take their time

Routine Driver::Press(std::string word, std::optional<double> seconds) {
    if (BringIntoView(word))
        for (int frame = 0; frame < 3; ++frame) co_await NextFrame();
    std::optional<Vector2> point = Locate(word);
    // A window that has just opened may still find its size; a player presses what stands still.
    for (int frame = 0; point && !ReadPoint(word) && frame < 3; ++frame) {
        co_await NextFrame();
        const std::optional<Vector2> now = Locate(word);
        if (!now || now == point) break;
        point = now;
    }
    // Nor does he press what is covered for a moment, by a request that waits for its answer for example.
    constexpr double Patience = 1;
    for (const double until = Clock::ExactRealTime() + Patience; point; point = Locate(word)) {
        wrong = WhyMissed(*point, ReadPoint(word) ? nullptr : FindElement(word));
        if (wrong.empty() || Clock::ExactRealTime() >= until) break;
        co_await NextFrame();
    }
    if (!point) wrong = NotSeen;
    if (!wrong.empty()) co_return;
    Input::Press(*point);
    // Frames of fast scripts may be much longer than they take: a tap mustn't become a long press.
    if (seconds)
        co_await RealSeconds(static_cast<float>(*seconds));
    else
        co_await NextFrame();
    Input::Release(*point);
    co_await NextFrame();
    co_await NextFrame();
}

Routine Driver::Drag(Vector2 from, Vector2 to, double seconds) {
    Input::Press(from);
    co_await NextFrame();
    const double start = Clock::ExactRealTime();
    for (double part = 0; part < 1;) {
        part = std::min((Clock::ExactRealTime() - start) / seconds, 1.0);
        Input::Move(Vector2::Lerp(from, to, static_cast<float>(part)));
        co_await NextFrame();
    }
    Input::Release(to);
    co_await NextFrame();
}

// --- Commands that change the script

void Driver::Insert(List<Line>& lines, int at, const std::string& path) {
    const std::optional<std::string> script = Files::Read(path);
    if (!script) {
        wrong = "it can't be read";
        return;
    }
    for (const Line& line : ReadLines(*script, path))
        if (line.Words[0] != "picture") lines.Insert(at++, line);
}

void Driver::Repeat(List<Line>& lines, int from, int count, int times) {
    if (count < 1 || times < 1 || !lines.Has(from + count - 1)) {
        wrong = "there is nothing to repeat";
        return;
    }
    const List<Line> repeated(lines.begin() + from, lines.begin() + from + count);
    int at = from + count;
    for (int time = 1; time < times; ++time)
        for (const Line& line : repeated) lines.Insert(at++, line);
}

void Driver::Choose(List<Line>& lines, int from, int count) {
    if (count < 1 || !lines.Has(from + count - 1)) {
        wrong = "there are fewer lines";
        return;
    }
    const int chosen = from + std::max(Seed - 1, 0) % count;
    for (int i = from + count - 1; i >= from; --i)
        if (i != chosen) lines.RemoveAt(i);
}

// --- Commands that are done at once

void Driver::WritePicture(const std::string& path) {
    const FramePart part(FramePart::OnlyScripts);
    std::error_code ignored;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), ignored);
    if (!TakePicture || !TakePicture(path)) wrong = "the picture can't be written";
}

bool Driver::RunAtOnce(const List<std::string>& words) {
    const std::string command = words[0], first = words.Has(1) ? words[1] : "";
    if (command == "point") {
        if (const std::optional<Vector2> point = Locate(first))
            Input::Move(*point);
        else
            wrong = NotSeen;
    } else if (command == "expect" && first == "memory") {
        if (MemoryTaken() > ReadNumber(words, 2, 0)) wrong = fmt::format("it has taken {:.0f}", MemoryTaken());
    } else if (command == "expect" && (first == "frame" || first == "work")) {
        const auto by = first == "work" ? FrameTimes::Worked : FrameTimes::Passed;
        wrong = FrameTimes::Complaint(ReadNumber(words, 2, 0), by);
    } else if (command == "expect") {
        if (!words.Has(2) || !Holds(first, words[2])) wrong = "it isn't so";
    } else if (command == "frames" && words.Has(1)) {
        FrameTimes::TellsOver = ReadNumber(words, 1, 0);
    } else if (command == "frames") {
        Say(FrameTimes::Summary());
    } else if (command == "say") {
        Say(first + "\n");
    } else if (command == "quit") {
        App::Quit();
    } else {
        return false;
    }
    return true;
}
