/*
 * The script command roam starts a coroutine, Live, which does one deed after another until the
 * time is up or a check finds that the player can't go on. PressSomething feeds two memories: the
 * count for each control, which steers Choose towards the less pressed ones, and the latest run of
 * presses, which LookForWayOn judges. Roam reads the state to see whether the play still runs, and
 * must call Rest after it to get the result and make another Play possible. The chances come from
 * one number source, so a changed number or order of draws changes what a seed leads to.
 */
#include "tools/play/RandomPlayer.h"

#include "engine/App.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Driver.h"
#include "engine/FrameTimes.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/PressTrail.h"
#include "game/SceneOrders.h"
#include "tools/DriverWords.h"
#include "tools/play/DoublePressWatch.h"
#include "tools/play/Onlooker.h"
#include "tools/play/Surroundings.h"

COMPONENT(RandomPlayer, Component, FIELDS(), ACTIONS())

namespace {
constexpr double PatienceWithoutTargets = 25;
// He is shut in if so many presses in a row have only met so few controls. A lesson leaves him a single one.
constexpr std::pair<size_t, size_t> ShutIn[] = {{250, 12}, {50, 2}};

enum class Deed { Press, GoBack, Scroll, Drag, TapGround };
// How often he does each of these in a hundred actions. He drags often, since a clumsy finger slides off what it means.
constexpr std::pair<Deed, int> Habits[] = {
    {Deed::Press, 66}, {Deed::GoBack, 7}, {Deed::Scroll, 5}, {Deed::Drag, 17}, {Deed::TapGround, 5}};
// Takes the shares off the number until it falls within one. With 75, the 66 for presses leave 9,
// the 7 for the back key leave 2, and 2 is within the 5 for scrolling. The shares must add up to
// 100, or the rest would go to the ground taps.
Deed DeedOf(int drawn) { // drawn: a random number from 0 to 99
    for (const auto& [deed, share] : Habits) {
        if (drawn < share) return deed;
        drawn -= share;
    }
    return Deed::TapGround;
}

void Tell(const std::string& deed) {
    Onlooker::Get().Note(deed);
}
// Whether a press there would end the play. He leaves that out, also where he only draws a point.
bool EndsThePlayAt(Vector2 point) {
    const FramePart part(FramePart::OnlyScripts);
    const Ref<SceneObject> control = Pointer::TakerAt(point);
    return control && Surroundings::EndsThePlay(*control);
}
// Whether the point is on a window or a button. A player sees that at once.
bool IsOnInterface(Vector2 point) {
    const FramePart part(FramePart::OnlyScripts);
    return bool(Pointer::TopUnder(point));
}
// The text to type next: something odd, or a name that helps through the sign-in.
std::string TextToType(int number) {
    static const std::vector<std::string> odd = {
        "0",
        "-1",
        "99999999999999999999",
        "7",
        "  ",
        "홍길동",
        "ㅋㅋㅋ",
        "<color=red>붉은 글",
        "</b><size=900>크다",
        "{9}%n",
        "'; --",
        "a\"b\\c",
        "😀👍🏽",
        "مرحبا",
        std::string(300, 'W'),
        "가나다라마바사아자차카타파하가나다라마바사아자차카타파하",
    };
    const size_t place = static_cast<size_t>(number);
    // While he signs in, half of the texts are the name of a test account, or a possible name for a character.
    const bool signsIn = Scenes::Active() != SceneName::Map;
    // Numbers divisible by 4 give the account, other even ones a name, and odd ones the list: 4
    // gives test7, 6 gives 길손6, and 7 the eighth entry. On the map every number goes to the list.
    if (signsIn && place % 4 == 0) return "test7";
    if (signsIn && place % 4 == 2) return fmt::format("길손{}", place);
    return odd[place % odd.size()];
}
} // namespace

// An end of 0 or less gives 0 and takes no number from the source.
int RandomPlayer::Draw(int end) {
    return end > 0 ? static_cast<int>(source() % static_cast<uint64_t>(end)) : 0;
}
// Draws one of 1001 evenly spaced values, so both ends can come up. Between 0.1 and 0.9, a draw of
// 500 gives 0.5.
float RandomPlayer::DrawBetween(float least, float most) {
    return least + (most - least) * static_cast<float>(Draw(1001)) / 1000;
}
Vector2 RandomPlayer::DrawPoint() {
    const Vector2 screen = Input::ScreenSize();
    // Braces evaluate from left to right, so X is drawn before Y. Arguments in parentheses would
    // leave that order open, and a seed might then lead to different points.
    return {DrawBetween(0, screen.X - 1), DrawBetween(0, screen.Y - 1)};
}

// Builds the path from the object up to its root. A number after a name counts the earlier
// siblings with the same name: the third Slot below a Bag gives /Slot2/Bag. The key therefore
// changes if such a sibling is added or removed before it.
std::string RandomPlayer::KeyOf(const SceneObject& object) {
    std::string key;
    for (const SceneObject* at = &object; at; at = at->Parent().Get()) {
        int place = 0;
        if (const Ref<SceneObject> parent = at->Parent())
            for (int i = 0; parent->Child(i).Get() != at; ++i) place += parent->Child(i)->Name() == at->Name();
        key += fmt::format("/{}{}", at->Name(), place == 0 ? "" : ToText(place));
    }
    return key;
}

void RandomPlayer::SetSeed(uint64_t seed) {
    source.seed(seed);
    Tell(fmt::format("seed {}", seed));
}

void RandomPlayer::Play(double seconds) {
    // Both waits start from now and the run of presses starts empty, so an earlier play can't make
    // this one look stuck. The counts in pressed stay.
    began = lastTarget = Clock::ExactRealTime();
    state = State::Plays;
    lately.clear();
    Start(Live(seconds));
}

std::string RandomPlayer::Rest() {
    state = State::Rests;
    played += Clock::ExactRealTime() - began;
    // Empties the failure while returning it. Live runs only while it is empty, so a leftover
    // would end the next play at once.
    return std::exchange(failure, {});
}

std::string RandomPlayer::Summary() const {
    return fmt::format("{:.0f} s, {} presses, {} double presses, {} different controls", played, presses, doublePresses,
                       pressed.size());
}

static List<Pointer::Target> PressableTargets() {
    const FramePart part(FramePart::OnlyScripts);
    List<Pointer::Target> targets = Pointer::Targets();
    // Choose and both checks for whether anything can be pressed use this list, so a control that
    // ends the play counts as absent for them.
    targets.RemoveAll([](const Pointer::Target& target) { return Surroundings::EndsThePlay(*target.Object); });
    return targets;
}

Routine RandomPlayer::Live(double seconds) {
    constexpr double BetweenWaysHome = 90;
    double nextWayHome = began + BetweenWaysHome;
    // The time is only looked at between deeds, so the last one, or a long way home, may run past
    // the end.
    while (failure.empty() && Clock::ExactRealTime() < began + seconds) {
        if (Clock::ExactRealTime() > nextWayHome) {
            co_await GoHome();
            nextWayHome = Clock::ExactRealTime() + BetweenWaysHome;
        }
        const Deed deed = DeedOf(Draw(100));
        // A focused field takes over in 60 of 100 rounds, whichever deed was drawn. In the others
        // that deed goes ahead and may take him out of the field.
        if (const Ref<InputField> field = InputField::Focused(); field && !field->ReadOnly && Chance(60))
            co_await TypeSomething();
        else if (deed == Deed::Press && PressableTargets().Count() == 1 && Chance(20))
            co_await DragSomething(); // a lesson may want the only control in reach to be slid
        else if (deed == Deed::Press)
            co_await PressSomething();
        else if (deed == Deed::GoBack)
            GoBack();
        else if (deed == Deed::Scroll)
            Scroll();
        else if (deed == Deed::Drag)
            co_await DragSomething();
        else
            co_await TapGround();
        // Sometimes he presses faster than the server can answer.
        co_await RealSeconds(Chance(30) ? 0.05f : DrawBetween(0.1f, 0.9f));
        // Looked at after every deed, even one that found nothing to do. The onlooker gets the
        // details, while the failure ends the loop and becomes the result of the script command.
        if (const std::string fault = LookForWayOn(); !fault.empty()) {
            Onlooker::Get().Find(fault);
            failure = "he is shut in";
        }
    }
    state = State::HasPlayed;
}

std::optional<Pointer::Target> RandomPlayer::Choose() {
    const FramePart part(FramePart::OnlyScripts);
    const List<Pointer::Target> targets = PressableTargets();
    if (targets.Empty()) return {};
    List<double> sums; // of the weights up to each target
    double sum = 0;
    for (const Pointer::Target& target : targets) {
        const auto known = pressed.find(KeyOf(*target.Object));
        const double times = known == pressed.end() ? 0 : known->second;
        // The weight falls with the square of the count: 1 for a new control, a quarter after one
        // press, a ninth after two. With one new control and one pressed once, the new one is
        // taken in 1 of 1.25, or 80 of 100 cases.
        sum += 1 / ((times + 1) * (times + 1));
        sums.Add(sum);
    }
    const double drawn = sum * Draw(1'000'000) / 1'000'000;
    for (int i = 0; i < targets.Count(); ++i)
        if (drawn < sums[i]) return targets[i];
    // The drawn value lies below the full sum, so this only catches a rounding error.
    return targets.Last();
}

Routine RandomPlayer::PressSomething() {
    std::optional<Pointer::Target> target = Choose();
    if (!target) co_return;
    lastTarget = Clock::ExactRealTime();
    // Taken before the wait below, during which the control may vanish.
    std::string key = KeyOf(*target->Object);
    if (!pressed.contains(key)) {
        co_await RealSeconds(DrawBetween(0.3f, 1.5f));
        // The window may have closed while he hesitated. Such a press is dropped before it is
        // counted or told.
        if (!target->Object || !IsOnInterface(target->Point)) co_return;
    }
    const bool twice = Chance(25);
    Tell(fmt::format("press {}{} at {:.0f},{:.0f}", twice ? "twice " : "", NameForReaders(*target->Object),
                     target->Point.X, Input::ScreenSize().Y - target->Point.Y));
    ++presses;
    ++pressed[key];
    lately.push_back(std::move(key));
    // The first entry of ShutIn must be the longest run, since it sets how many presses are kept.
    // A longer one further down would never have enough to judge.
    if (lately.size() > ShutIn[0].first) lately.pop_front();
    if (twice)
        co_await PressTwice(target->Point);
    else
        co_await Press(target->Point, Chance(6) ? DrawBetween(0.3f, 1.5f) : 0);
}

// Press and release fall into different frames even without a holding time. The two frames
// afterwards pass before the caller draws its next deed.
Routine RandomPlayer::Press(Vector2 point, float seconds) {
    Input::Press(point);
    if (seconds > 0)
        co_await RealSeconds(seconds);
    else
        co_await NextFrame();
    Input::Release(point);
    co_await NextFrame();
    co_await NextFrame();
}

Routine RandomPlayer::PressTwice(Vector2 point) {
    ++doublePresses;
    const auto watch = std::make_shared<DoublePressWatch>(point);
    // The mark is taken before the tap and handed over two frames later, so that the watch can
    // tell what this press has added from what was there before. The second tap does the same with
    // a fresh mark.
    int before = PressTrail::Last();
    Input::Tap(point);
    co_await NextFrame();
    co_await NextFrame();
    watch->FirstWasAfter(before);
    const float pause = DrawBetween(0.1f, 0.2f);
    if (Chance(20)) { // what the first press has begun holds up the second one
        Driver::LongFrame = DrawBetween(pause, 0.8f);
    } else {
        // Stops as soon as fewer than two frames are left, so the tap comes slightly before the
        // pause is over rather than after it.
        const double due = Clock::ExactRealTime() + pause;
        while (Clock::ExactRealTime() + 2 * Clock::UnscaledFrameTime() <= due) co_await NextFrame();
    }
    if (Chance(50)) point += {DrawBetween(-8, 8), DrawBetween(-8, 8)};
    before = PressTrail::Last();
    Input::Tap(point);
    co_await NextFrame();
    co_await NextFrame();
    watch->SecondWasAfter(before);
    // Started without waiting for it, so the play goes on during the second that Judge allows for
    // effects. The shared pointer keeps the watch alive until then.
    Start(Judge(watch));
}
Routine RandomPlayer::Judge(std::shared_ptr<DoublePressWatch> watch) {
    co_await RealSeconds(1);
    for (const std::string& finding : watch->Findings()) Onlooker::Get().Find(finding);
}

Routine RandomPlayer::TypeSomething() {
    const std::string text = TextToType(Draw(1000));
    Tell("type " + text.substr(0, 40));
    Input::Type(text);
    co_await NextFrame();
    if (Chance(30)) {
        Tell("enter");
        Input::Key(KeyCode::Return);
    }
}

void RandomPlayer::GoBack() {
    Tell("back");
    Input::Key(KeyCode::Escape);
}
void RandomPlayer::Scroll() {
    const float notches = Chance(70) ? -3.f : 3.f;
    const std::optional<Pointer::Target> target = Chance(50) ? Choose() : std::nullopt;
    Tell(target ? "wheel over " + NameForReaders(*target->Object) : "wheel");
    Input::Scroll({0, notches}, target ? target->Point : DrawPoint());
}

Routine RandomPlayer::DragSomething() {
    const std::optional<Pointer::Target> target = Chance(50) ? Choose() : std::nullopt;
    const Vector2 from = target ? target->Point : DrawPoint();
    // Half of the drags go anywhere, the others straight up or down by at most 300 pixels, as one
    // moves a list.
    const Vector2 to = Chance(50) ? DrawPoint() : from + Vector2{0, DrawBetween(-300, 300)};
    const float frames = DrawBetween(2, 20);
    // A drawn point hasn't gone through PressableTargets, so it needs this check of its own.
    if (EndsThePlayAt(from)) co_return; // a short drag is a press
    Tell(target ? "drag " + NameForReaders(*target->Object) : "drag");
    Input::Press(from);
    co_await NextFrame();
    // The number of frames may be a fraction. With 7.5 the last move reaches 7 / 7.5, about 93
    // percent of the way, and the release covers the rest.
    for (float at = 1; at <= frames; ++at) {
        Input::Move(Vector2::Lerp(from, to, at / frames));
        co_await NextFrame();
    }
    Input::Release(to);
    co_await NextFrame();
}

// Tries up to 20 points and does nothing if the interface covers them all, as a full-screen window
// would.
Routine RandomPlayer::TapGround() {
    constexpr int Tries = 20;
    for (int i = 0; i < Tries; ++i) {
        const Vector2 point = DrawPoint();
        if (IsOnInterface(point)) continue;
        Tell(fmt::format("ground at {:.0f},{:.0f}", point.X, Input::ScreenSize().Y - point.Y));
        if (Chance(25))
            co_await PressTwice(point);
        else
            co_await Press(point, 0);
        co_return;
    }
}

// Presses the back key once a second until the client asks whether to end, which counts as having
// arrived. Failing to get there is reported, but doesn't stop the play.
Routine RandomPlayer::GoHome() {
    constexpr int MostBackKeys = 25;
    Tell("goes home by the back key");
    for (int i = 0; i < MostBackKeys; ++i) {
        if (!Surroundings::KnowsWayHome()) co_return;
        if (Surroundings::AsksToEnd()) {
            Input::Key(KeyCode::Escape); // closes the question, so the client goes on
            co_return;
        }
        Input::Key(KeyCode::Escape);
        co_await RealSeconds(1);
    }
    Onlooker::Get().Find("The back key doesn't lead home from " + Surroundings::NameOfFrontWindow());
}

std::string RandomPlayer::LookForWayOn() {
    // The targets are only looked up once the patience has run out. If there are some then, the
    // wait begins anew, so a spell of scrolling or dragging isn't taken for being stuck.
    if (Clock::ExactRealTime() > lastTarget + PatienceWithoutTargets) {
        if (PressableTargets().Empty())
            return fmt::format("Nothing can be pressed for {} seconds", PatienceWithoutTargets);
        lastTarget = Clock::ExactRealTime();
    }
    for (const auto& [many, few] : ShutIn) {
        if (lately.size() < many) continue;
        // The set drops repeats from the latest presses: 50 presses on the same two controls leave
        // 2 and count as shut in, while a third control among them would not.
        const std::set<std::string> different(lately.end() - static_cast<ptrdiff_t>(many), lately.end());
        if (different.size() <= few) return fmt::format("Only {} controls in {} presses", different.size(), many);
    }
    return "";
}

namespace {
// The same player serves the whole script, so he remembers what he has already pressed.
Ref<RandomPlayer> player;

// An empty result means that the play still runs; a text ends the command, and an empty text means
// success. The seed is set only with the player, so a second roam goes on with the same row of
// numbers.
std::optional<std::string> Roam(double seconds, uint64_t seed) {
    if (!player) {
        const Ref<SceneObject> object = SceneObject::Create("RandomPlayer");
        object->KeepAcrossScenes();
        player = object->AddComponent<RandomPlayer>();
        player->SetSeed(seed);
    }
    using enum RandomPlayer::State;
    if (player->Now() == Rests) player->Play(seconds);
    if (player->Now() == Plays && !App::IsQuitting()) return std::nullopt;
    // Must be read before Rest, which changes the state. If it is false here, the client is
    // quitting in the middle of a play.
    const bool isDone = player->Now() == HasPlayed;
    const std::string failure = player->Rest();
    fmt::print("Pressed at random: {}\n", player->Summary());
    std::fflush(stdout);
    return isDone ? failure : "the game ended";
}

const bool canRoam = [] {
    Driver::AddCommand("roam", [](const List<std::string>& words) {
        return Roam(DriverWords::NumberAt(words, 0, 60), static_cast<uint64_t>(Driver::Seed));
    });
    return true;
}();
} // namespace
