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
    return tone == MessageTone::Good  ? Color{0.62f, 0.95f, 0.55f, 1}
           : tone == MessageTone::Bad ? Color{1, 0.62f, 0.54f, 1}
                                      : Color{0.98f, 0.89f, 0.68f, 1};
}
const char* MessageTurns::GroundOf(MessageTone tone) {
    return tone == MessageTone::Good  ? "Panel_Message_Good"
           : tone == MessageTone::Bad ? "Panel_Message_Bad"
                                      : "Panel_Message";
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
    return Clock::ExactRealTime() >= since + Shortest;
}
// The player has read what he did wrong and goes on. What a press was told is over with the next one, unless that is
// told the same.
void MessageTurns::NotePresses() {
    constexpr double Long = 1.5;
    if (std::exchange(isNew, false)) return; // it may answer the press that begins now
    const bool begins =
        std::ranges::any_of(Input::Presses(), [](const Touch& touch) { return touch.Phase == TouchPhase::Began; });
    if (begins && shown.Is == Answer && (answersPress || Clock::ExactRealTime() >= since + Long)) isPast = true;
}
void MessageTurns::EndOutdated() {
    if (!isPast || !IsSeen()) return;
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
    if (turns.shown.Text == text) turns.isPast = false;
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
void MessageTurns::Add(Message message) {
    const auto isSame = [&](const Message& other) {
        return other.Plate == message.Plate && other.Text == message.Text;
    };
    if (pressedAway == message.Text) pressedAway.clear();
    if (IsSeen() && isSame(shown)) {
        isPast = false;
        return shown.Show(); // its time begins anew
    }
    if (std::ranges::any_of(waiting, isSame)) return;
    const bool interrupts = message.Is == Answer && shown.Is != Answer, waits = message.Is == Standing;
    waiting.insert(message.Is == Answer ? std::ranges::find_if(waiting, [](auto& other) { return other.Is != Answer; })
                                        : waiting.end(),
                   std::move(message));
    if (waiting.size() > MostWaiting) {
        const auto oldest = std::ranges::find(waiting, News, &Message::Is);
        waiting.erase(oldest == waiting.end() ? waiting.begin() : oldest);
    }
    if (!IsSeen())
        Next();
    else if (interrupts || (!waits && IsRead()))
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
    since = Clock::ExactRealTime();
    answersPress = !Input::Presses().Empty();
    isNew = true;
    isPast = false;
    nextLook = 0;
    fitted.clear();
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
    const Ref<Text> label = shown.Plate->GetComponentInChildren<Text>();
    const Ref<RectTransform> plate = shown.Plate->Rectangle();
    if (!label || !plate || fitted == label->GetText()) return;
    fitted = label->GetText();
    const Ref<AlarmTextRolling> rolls = shown.Plate->GetComponentInChildren<AlarmTextRolling>(); // stays one line
    const RectTransform& room = rolls ? *rolls->Object().Rectangle() : label->Rectangle();
    const Vector2 edges = plate->MeasuredSize() - room.MeasuredSize();
    const float whole = label->PreferredWidth() + 2;
    const float width = rolls || whole + edges.X <= Widest ? whole : std::max(whole * 0.56f, 400.f);
    plate->SetWidth(std::clamp(width + edges.X, Narrowest, Widest));
    plate->SetHeight(rolls ? Least : std::max(label->PreferredHeight() + edges.Y, Least));
    plate->SetPivot({0.5f, 1});
    nextLook = 0;
    KeepFree();
}

// The place of all messages is at the upper edge, between the character and the money, and over a window or a stage in
// the middle. Only while something is read or pressed there they stand close to it.
void MessageTurns::KeepFree() {
    constexpr double Pause = 0.1;
    if (Clock::ExactRealTime() < nextLook) return;
    nextLook = Clock::ExactRealTime() + Pause;
    constexpr float Middle = 0.537f, Edge = 0.006f;
    const Vector2 screen = Input::ScreenSize();
    const Rect now = shown.Plate->Rectangle()->ScreenBox();
    const float width = now.Width, height = now.Height;
    FreeRoom room(shown.Plate.Get());
    const float low = screen.Y * (1 - Edge) - height;
    const bool isAlone = room.IsEmpty({0, low, screen.X, height}); // on a stage without character and money
    const bool isOverWindow = GivesWay::IsWindowOpen();
    const Rect centred{screen.X / 2 - width / 2, low, width, height};
    const float gap = screen.Y * Edge; // to what is read or pressed beside it
    const auto around = [&](float x) { return Rect{x - 2 * gap, low - gap, width + 4 * gap, height + 2 * gap}; };
    // Not upon titles and buttons that a dialog dims.
    const bool isInMiddle = isAlone || (isOverWindow && room.IsEmpty(around(centred.X)));
    const Rect wish = around(isInMiddle ? centred.X : screen.X * Middle - width / 2);
    Rect free = room.Nearest(wish);
    if (free == wish && isOverWindow) free = room.Aside(wish).value_or(wish);
    if (free != wish && !isOverWindow) { // over the field it needn't lie on a panel either
        constexpr float Far = 0.3f;
        room.KeepOffPanels(*shown.Plate);
        const std::optional<Rect> below = room.Below(wish);
        const Rect clear = below ? *below : room.Nearest(wish);
        if (!room.Under(clear) && std::abs(clear.Y - wish.Y) < screen.Y * Far) free = clear;
    }
    const Vector3 place{free.X + 2 * gap + width / 2, free.Y + gap + height, 0};
    if ((shown.Plate->Position() - place).Length() > 0.5f) shown.Plate->SetPosition(place);
}
