/*
 * Queues messages and shows one plate at a time. Tell adds a message to the single component and,
 * if nothing is in sight, starts it through Next without waiting for a frame. After that Step
 * drives the turn: it notes presses, hides an answer that a press has ended, and then starts the
 * next message, lets the shown one give way, or keeps its plate sized and placed. The end of a
 * turn isn't signalled: the methods ask IsSeen, so a plate that hides itself frees the place for
 * the next Step.
 */
#include "ui/framework/MessageTurns.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/WindowsInSight.h"
#include "ui/framework/MessagePlaces.h"
#include "world/NamePlaces.h"

COMPONENT(MessageTurns, Component, FIELDS(), ACTIONS())

static constexpr size_t MostWaiting = 4;

Color MessageTurns::ColourOf(MessageTone tone) {
    switch (tone) {
    case MessageTone::Good: return {0.62f, 0.95f, 0.55f, 1};
    case MessageTone::Bad: return {1, 0.62f, 0.54f, 1};
    default: return {0.98f, 0.89f, 0.68f, 1};
    }
}
// ShowFight finds these backgrounds by the start of their names, so a new one must begin with
// Panel_Message, too.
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
    return Clock::ExactRealTime() >= turn.Since + TimeToRead;
}
void MessageTurns::NotePresses() {
    if (turn.IsNew) {
        turn.IsNew = false;
        return;
    }
    const bool begins =
        std::ranges::any_of(Input::Presses(), [](const Touch& touch) { return touch.Phase == TouchPhase::Began; });
    // If the message appeared at 10.0 s while nothing was pressed, a press at 11.2 s leaves it,
    // and one at 11.5 s ends it.
    const bool mayGo = turn.AnswersPress || Clock::ExactRealTime() >= turn.Since + TimeToNotice;
    if (begins && shown.Is == Answer && mayGo) turn.IsPast = true;
}
void MessageTurns::EndOutdated() {
    if (!turn.IsPast || !IsSeen()) return;
    const auto isOver = [](const Touch& touch) {
        return touch.Phase == TouchPhase::Ended || touch.Phase == TouchPhase::Canceled;
    };
    // Also true without any touch. Waiting for the release gives a button that acts on it the
    // chance to tell the same message again, which clears IsPast in Add.
    if (!std::ranges::all_of(Input::Presses(), isOver)) return;
    pressedAway = shown.Text;
    shown.Plate->SetActive(false);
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

bool MessageTurns::Tell(Message message) {
    return Get().Add(std::move(message));
}
static bool MayCome(const MessageTurns::Message& message) {
    return message.Is != MessageTurns::Hint || !WindowsInSight::IsWindowOpen();
}
// Adds a message to the queue. Answers come first. If too many messages wait, the oldest news is dropped.
static void PutInTurn(std::deque<MessageTurns::Message>& waiting, MessageTurns::Message message) {
    using Message = MessageTurns::Message;
    const auto isOther = [](const Message& one) { return one.Is != MessageTurns::Answer; };
    // Answers stay in front in the order they came: A1, News becomes A1, A2, News when A2 is
    // added.
    const auto behindAnswers = std::ranges::find_if(waiting, isOther);
    waiting.insert(message.Is == MessageTurns::Answer ? behindAnswers : waiting.end(), std::move(message));
    if (waiting.size() <= MostWaiting) return;
    // The message just added can be the one to go: if four answers wait and news comes, it is
    // itself the oldest news.
    auto oldest = std::ranges::find(waiting, MessageTurns::News, &Message::Is);
    if (oldest == waiting.end()) oldest = std::ranges::find(waiting, MessageTurns::Hint, &Message::Is);
    waiting.erase(oldest == waiting.end() ? waiting.begin() : oldest);
}
// A repeated message only comes again if a press has ended it since.
bool MessageTurns::ComesAgain(const Message& message) {
    const bool wasPressedAway = pressedAway == message.Text;
    if (wasPressedAway) pressedAway.clear();
    return wasPressedAway || !message.IsRepeated;
}
bool MessageTurns::Add(Message message) {
    const auto isSame = [&](const Message& other) {
        return other.Plate == message.Plate && other.Text == message.Text;
    };
    const bool isShown = IsSeen() && isSame(shown);
    // Comes before ComesAgain, so that even a repeat that is refused keeps the shown plate from
    // hiding at the release.
    if (isShown) turn.IsPast = false;
    if (!ComesAgain(message)) return false;
    // Runs the function stored with the shown message, not the new one. turn.Since stays, so the
    // time after which it gives way still counts from its first appearance.
    if (isShown)
        shown.Show();
    else if (std::ranges::none_of(waiting, isSame))
        Queue(std::move(message));
    return true;
}
// An answer replaces other messages at once. Everything else waits for its turn: see Step.
void MessageTurns::Queue(Message message) {
    const bool interrupts = message.Is == Answer && shown.Is != Answer;
    PutInTurn(waiting, std::move(message));
    if (!IsSeen())
        Next();
    else if (interrupts)
        GiveWay();
}

void MessageTurns::TakeBack(const Ref<SceneObject>& plate) {
    MessageTurns& turns = Get();
    std::erase_if(turns.waiting, [&](const Message& message) { return message.Plate == plate; });
    if (plate) plate->SetActive(false);
}
void MessageTurns::Forget(const std::string& text) {
    MessageTurns& turns = Get();
    std::erase_if(turns.waiting, [&](const Message& message) { return message.Text == text; });
    if (turns.IsSeen() && turns.shown.Text == text) turns.shown.Plate->SetActive(false);
}

// Hides the current message and shows the next one. If it wasn't shown long enough, it comes again later.
void MessageTurns::GiveWay() {
    Message before = std::exchange(shown, {});
    before.Plate->SetActive(false);
    // Must be asked before Next, which starts a new turn and with it a new Since. News replaced
    // after 0.4 s comes back, after 1.2 s it doesn't; a standing message always does.
    const bool isOver = before.Is != Standing && IsRead();
    Next();
    if (!isOver) waiting.push_back(std::move(before));
}

std::deque<MessageTurns::Message>::iterator MessageTurns::NextInTurn() {
    const auto next =
        std::ranges::find_if(waiting, [](const Message& one) { return one.Is != Standing && MayCome(one); });
    return next == waiting.end() ? std::ranges::find_if(waiting, MayCome) : next;
}
void MessageTurns::Next() {
    shown = {};
    while (!IsSeen()) {
        const auto next = NextInTurn();
        if (next == waiting.end()) break;
        shown = std::move(*next);
        waiting.erase(next);
        if (!shown.Plate) continue;
        Guarded("showing a message", [this] { shown.Show(); });
        // Left active, the plate would come into sight by itself when its parent is shown.
        if (!IsSeen()) shown.Plate->SetActive(false); // its parent is hidden
    }
    // Comes before Fit, which stores its results in turn. The empty Fitted makes it size a plate
    // again that was shown earlier.
    turn = {.Since = Clock::ExactRealTime(), .IsNew = true, .AnswersPress = !Input::Presses().Empty()};
    if (IsSeen()) Fit();
}

void MessageTurns::Step() {
    NotePresses();
    EndOutdated();
    const auto next = NextInTurn();
    if (!IsSeen()) {
        if (next != waiting.end()) Next();
    } else if (!MayCome(shown) || (next != waiting.end() && next->Is != Standing && IsRead())) {
        GiveWay();
    } else {
        Fit();
        KeepFree();
    }
}

void MessageTurns::Fit() {
    const Ref<Text> label = shown.Plate->GetComponentInChildren<Text>();
    if (!label || !shown.Plate->Rectangle() || turn.Fitted == label->GetText()) return;
    turn.Fitted = label->GetText();
    MessagePlaces::FitToText(*shown.Plate);
    // The new size needs a new place, so KeepFree mustn't wait for its pause to pass.
    turn.NextLook = 0;
    KeepFree();
}
void MessageTurns::KeepFree() {
    constexpr double Pause = 0.1;
    if (Clock::ExactRealTime() < turn.NextLook) return;
    turn.NextLook = Clock::ExactRealTime() + Pause;
    const Rect now = shown.Plate->Rectangle()->ScreenBox();
    // The box includes the space around the plate, and FitToText puts the pivot at the top middle.
    // With Y 1000, height 62 and a plate 50 high, the pivot goes to 1000 + 112 / 2 = 1056, which
    // leaves 6 pixels above and below.
    const Rect free = MessagePlaces::FreePlaceFor(*shown.Plate);
    // The middle of the upper edge.
    const Vector3 place{free.X + free.Width / 2, free.Y + (free.Height + now.Height) / 2, 0};
    if ((shown.Plate->Position() - place).Length() > 0.5f) shown.Plate->SetPosition(place);
    ShowFight();
}
void MessageTurns::ShowFight() const {
    constexpr float Clear = 0.4f;
    const bool isFight =
        !WindowsInSight::IsWindowOpen() && NamePlaces::IsFightAt(shown.Plate->Rectangle()->ScreenBox());
    // Writes the full alpha, too, so that the background returns when the fight is over.
    for (const Ref<Image>& picture : shown.Plate->GetComponentsInChildren<Image>())
        if (picture->SpriteName().starts_with("Panel_Message")) picture->SetAlpha(isFight ? Clear : 1);
}
