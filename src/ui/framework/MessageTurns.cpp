#include "ui/framework/MessageTurns.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "ui/framework/widgets/AlarmTextRolling.h"
#include "ui/framework/widgets/GivesWay.h"

COMPONENT(MessageTurns, Component, FIELDS(), ACTIONS())

namespace {
constexpr double Shortest = 1; // seconds in which a line can be read
constexpr size_t MostWaiting = 4;
} // namespace

Color MessageTurns::ColourOf(MessageTone tone) {
    switch (tone) {
    case MessageTone::Good: return {0.62f, 0.95f, 0.55f, 1};
    case MessageTone::Bad: return {1, 0.62f, 0.54f, 1};
    default: return {0.98f, 0.89f, 0.68f, 1};
    }
}
const char* MessageTurns::GroundOf(MessageTone tone) {
    switch (tone) {
    case MessageTone::Good: return "Panel_Message_Good";
    case MessageTone::Bad: return "Panel_Message_Bad";
    default: return "Panel_Message";
    }
}

MessageTurns& MessageTurns::Get() {
    static Ref<MessageTurns> one;
    if (!one) {
        const Ref<SceneObject> object = SceneObject::Create("MessageTurns");
        object->KeepAcrossScenes();
        one = object->AddComponent<MessageTurns>();
    }
    return *one;
}

bool MessageTurns::IsRead() const {
    return Clock::ExactRealTime() >= turn.Since + Shortest;
}
// The player has read what he did wrong and goes on. What a press was told is over with the next one, unless that is
// told the same. What was told without a press stays for a moment.
void MessageTurns::NotePresses() {
    constexpr double Moment = 1.5;
    if (turn.IsNew) {
        turn.IsNew = false;
        return;
    }
    const bool begins =
        std::ranges::any_of(Input::Presses(), [](const Touch& touch) { return touch.Phase == TouchPhase::Began; });
    const bool mayGo = turn.AnswersPress || Clock::ExactRealTime() >= turn.Since + Moment;
    if (begins && shown.Is == Answer && mayGo) turn.IsPast = true;
}
void MessageTurns::EndOutdated() {
    if (!turn.IsPast || !IsSeen()) return;
    const auto isOver = [](const Touch& touch) {
        return touch.Phase == TouchPhase::Ended || touch.Phase == TouchPhase::Canceled;
    };
    if (!std::ranges::all_of(Input::Presses(), isOver)) return;
    pressedAway = shown.Text;
    shown.Plate->SetActive(false);
}
bool MessageTurns::StillHolds(const std::string& text) {
    MessageTurns& turns = Get();
    if (turns.pressedAway == text) return false;
    if (turns.shown.Text == text) turns.turn.IsPast = false;
    return true;
}
bool MessageTurns::IsSeen() const {
    return shown.Plate && shown.Plate->ActiveInHierarchy();
}
Ref<SceneObject> MessageTurns::ShownPlate() {
    const MessageTurns& turns = Get();
    return turns.IsSeen() ? turns.shown.Plate : nullptr;
}
List<std::string> MessageTurns::Waiting() {
    List<std::string> texts;
    for (const Message& message : Get().waiting) texts.Add(message.Text);
    return texts;
}

void MessageTurns::Tell(Message message) {
    Get().Add(std::move(message));
}
// Answers stand before all others. When there are too many, the oldest news is dropped.
static void PutInTurn(std::deque<MessageTurns::Message>& waiting, MessageTurns::Message message) {
    using Message = MessageTurns::Message;
    const auto isOther = [](const Message& one) { return one.Is != MessageTurns::Answer; };
    const auto behindAnswers = std::ranges::find_if(waiting, isOther);
    waiting.insert(message.Is == MessageTurns::Answer ? behindAnswers : waiting.end(), std::move(message));
    if (waiting.size() <= MostWaiting) return;
    const auto oldest = std::ranges::find(waiting, MessageTurns::News, &Message::Is);
    waiting.erase(oldest == waiting.end() ? waiting.begin() : oldest);
}
void MessageTurns::Add(Message message) {
    const auto isSame = [&](const Message& other) {
        return other.Plate == message.Plate && other.Text == message.Text;
    };
    if (pressedAway == message.Text) pressedAway.clear();
    if (IsSeen() && isSame(shown)) {
        turn.IsPast = false;
        return shown.Show(); // its time begins anew
    }
    if (std::ranges::any_of(waiting, isSame)) return;
    // An answer comes at once, unless another one is shown; news comes once that has been read.
    const bool interrupts = message.Is == Answer && shown.Is != Answer;
    const bool comesNow = interrupts || (message.Is != Standing && IsRead());
    PutInTurn(waiting, std::move(message));
    if (!IsSeen())
        Next();
    else if (comesNow)
        GiveWay();
}

void MessageTurns::TakeBack(const Ref<SceneObject>& plate) {
    MessageTurns& turns = Get();
    std::erase_if(turns.waiting, [&](const Message& message) { return message.Plate == plate; });
    if (plate) plate->SetActive(false);
}

// What hasn't been read yet comes again.
void MessageTurns::GiveWay() {
    Message before = std::exchange(shown, {});
    before.Plate->SetActive(false);
    const bool isOver = before.Is != Standing && IsRead();
    Next();
    if (!isOver) waiting.push_back(std::move(before));
}

void MessageTurns::Next() {
    shown = {};
    while (!waiting.empty() && !IsSeen()) {
        shown = std::move(waiting.front());
        waiting.pop_front();
        if (!shown.Plate) continue;
        Guarded("showing a message", [this] { shown.Show(); });
        if (!IsSeen()) shown.Plate->SetActive(false); // the screen around it is hidden
    }
    turn = {.Since = Clock::ExactRealTime(), .IsNew = true, .AnswersPress = !Input::Presses().Empty()};
    if (IsSeen()) Fit();
}

void MessageTurns::Step() {
    NotePresses();
    EndOutdated();
    if (!IsSeen()) {
        if (!waiting.empty()) Next();
    } else if (!waiting.empty() && waiting.front().Is != Standing && IsRead()) {
        GiveWay();
    } else {
        Fit();
        KeepFree();
    }
}

// As wide as its text, which gets a second line where it is long.
void MessageTurns::Fit() {
    constexpr float Narrowest = 300, Widest = 644, Least = 50;
    constexpr float FirstOfTwoLines = 0.56f, NarrowestOfTwo = 400; // a part of the text, since words don't break
    const Ref<Text> label = shown.Plate->GetComponentInChildren<Text>();
    const Ref<RectTransform> plate = shown.Plate->Rectangle();
    if (!label || !plate || turn.Fitted == label->GetText()) return;
    turn.Fitted = label->GetText();
    const Ref<AlarmTextRolling> rolls = shown.Plate->GetComponentInChildren<AlarmTextRolling>(); // stays one line
    const RectTransform& room = rolls ? *rolls->Object().Rectangle() : label->Rectangle();
    const Vector2 edges = plate->MeasuredSize() - room.MeasuredSize();
    const float whole = label->PreferredWidth() + 2;
    const bool isOneLine = rolls || whole + edges.X <= Widest;
    const float width = isOneLine ? whole : std::max(whole * FirstOfTwoLines, NarrowestOfTwo);
    plate->SetWidth(std::clamp(width + edges.X, Narrowest, Widest));
    plate->SetHeight(rolls ? Least : std::max(label->PreferredHeight() + edges.Y, Least));
    plate->SetPivot({0.5f, 1});
    turn.NextLook = 0;
    KeepFree();
}

// --- Its place

namespace {
constexpr float Edge = 0.006f; // of the screen's height: to its upper edge, and to what is read or pressed beside it

// At the upper edge, between the character and the money, and over a window or a stage in the middle. With its gaps.
Rect UsualPlace(const FreeRoom& room, float width, float height) {
    constexpr float BesideMoney = 0.537f; // of the screen's width
    const Vector2 screen = Input::ScreenSize();
    const float gap = screen.Y * Edge, low = screen.Y * (1 - Edge) - height;
    const float beside = 2 * gap; // wider than above and below
    const auto around = [&](float middle) {
        return Rect{middle - width / 2 - beside, low - gap, width + 2 * beside, height + 2 * gap};
    };
    const Rect centred = around(screen.X / 2);
    const bool isStage = room.IsEmpty({0, low, screen.X, height});                   // without character and money
    const bool isFreeOverWindow = GivesWay::IsWindowOpen() && room.IsEmpty(centred); // not upon what a dialog dims
    return isStage || isFreeOverWindow ? centred : around(screen.X * BesideMoney);
}

// Beside all panels of the field; none where that leads far away.
std::optional<Rect> PlaceOffPanels(FreeRoom& room, const Rect& usual) {
    constexpr float Far = 0.3f; // of the screen's height
    room.KeepOffPanels();
    const std::optional<Rect> below = room.Below(usual);
    const Rect place = below ? *below : room.Nearest(usual);
    const bool isFar = std::abs(place.Y - usual.Y) >= Input::ScreenSize().Y * Far;
    return isFar || room.Under(place) ? std::nullopt : std::optional(place);
}
// The usual place, or close to it while something is read or pressed there.
Rect FreePlaceNear(FreeRoom& room, const Rect& usual) {
    const Rect nearest = room.Nearest(usual);
    const bool isFree = nearest == usual, isOverWindow = GivesWay::IsWindowOpen();
    if (isFree) return isOverWindow ? room.Aside(usual).value_or(usual) : usual;
    return isOverWindow ? nearest : PlaceOffPanels(room, usual).value_or(nearest);
}
} // namespace

void MessageTurns::KeepFree() {
    constexpr double Pause = 0.1;
    if (Clock::ExactRealTime() < turn.NextLook) return;
    turn.NextLook = Clock::ExactRealTime() + Pause;
    const Rect now = shown.Plate->Rectangle()->ScreenBox();
    FreeRoom room(shown.Plate.Get());
    const Rect free = FreePlaceNear(room, UsualPlace(room, now.Width, now.Height));
    const Vector3 place{free.X + free.Width / 2, free.Y + (free.Height + now.Height) / 2, 0}; // its upper middle
    if ((shown.Plate->Position() - place).Length() > 0.5f) shown.Plate->SetPosition(place);
}
