#include "ui/framework/EnterKey.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/KeyMoment.h"
#include "ui/framework/PCQuitManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(EnterKey, Component, FIELDS(), ACTIONS())

namespace {
int agreedIn = -1; // the frame in which Enter or Space has agreed to something

// The innermost dialog that contains the object. Null: none.
Ref<UICon> DialogAround(const Ref<SceneObject>& object) {
    for (Ref<SceneObject> at = object; at; at = at->Parent())
        if (const Ref<UICon> window = at->GetComponent<UICon>(); window && IsDialog(*window)) return window;
    return nullptr;
}
// The window that asks the player something. Null: none. targets: what he can press, the topmost first.
Ref<UICon> AskingWindow(const Ref<UICon>& front, const List<Pointer::Target>& targets) {
    for (const Pointer::Target& target : targets) {
        const Ref<UICon> dialog = DialogAround(target.Object);
        const bool liesBehind = dialog != front && UIManager::instance->list_EscapeUICon.Contains(dialog);
        if (dialog && !liesBehind) return dialog;
    }
    // A panel that has no class of its own asks when it covers the window's cross.
    return front && KnownButtons::IsCrossCovered(*front) ? front : nullptr;
}
// The buttons and fields of what the player is asked now, the topmost first.
List<Pointer::Target> PartsOfQuestion(const Ref<UICon>& front) {
    List<Pointer::Target> parts = Pointer::Targets();
    // Before he is in the field, and when he wants to quit, he is asked without a window. Then he can press
    // nothing else.
    const bool isBeforeField = !front && !OwnCharacter();
    if (isBeforeField || PCQuitManager::IsAsking() || IsShown(UIManager::instance->ExitMessage)) return parts;
    const Ref<UICon> asking = AskingWindow(front, parts);
    parts.RemoveAll([&](const Pointer::Target& part) { return !asking || !part.Object->IsChildOf(asking->Object()); });
    return parts;
}
// The golden button at the bottom of the question. Null if there are two, between which the player must choose.
Ref<Button> Agreeing(List<Pointer::Target> answers) {
    constexpr float SameLine = 20;
    answers.RemoveAll([](const Pointer::Target& part) {
        return !part.Object->GetComponent<Button>() || !KnownButtons::IsGolden(*part.Object);
    });
    float foot = std::numeric_limits<float>::max();
    for (const Pointer::Target& answer : answers) foot = std::min(foot, answer.Point.Y);
    answers.RemoveAll([&](const Pointer::Target& answer) { return answer.Point.Y > foot + SameLine; });
    return answers.Count() == 1 ? answers[0].Object->GetComponent<Button>() : nullptr;
}
// Whether the dialog has no button for an answer, so that Enter only needs to close it.
bool IsOnlyRead(const UICon& window) {
    return IsDialog(window) && std::ranges::none_of(Pointer::Targets(), [&](const Pointer::Target& target) {
               return target.Object->IsChildOf(window.Object()) && KnownButtons::IsAnswer(*target.Object);
           });
}
// Moves the cursor to the first empty field of the question.
void GoToEmptyField(const List<Pointer::Target>& parts) {
    // From the last one to the first, which is the order in which they are read.
    for (int i = parts.Count() - 1; i >= 0; --i)
        if (const Ref<InputField> field = parts[i].Object->GetComponent<InputField>();
            field && field->GetText().empty())
            return field->Focus();
}
// Whether the window shows what was gained, and not how a battle goes.
bool IsReward(const Ref<UICon>& window) {
    return window && window->_enum_UICon == enum_UICon::UICon_Confirm_Reward && DarkensWhatLiesBelow(*window);
}
} // namespace

bool EnterKey::HasAgreed() {
    return agreedIn == Clock::FrameNumber();
}

// Somebody who goes on pressing hasn't noticed yet that he is asked something else, so he gets longer.
bool EnterKey::IsPressed() {
    if (!Input::WentDown(KeyCode::Return) && !Input::WentDown(KeyCode::KeypadEnter)) return false;
    constexpr float Longest = 3 * KeyMoment::Length;
    const float sinceLast = seenFor - std::exchange(pressedAt, seenFor);
    return TakesRewards() || sinceLast >= KeyMoment::Length || seenFor >= Longest;
}
// Rewards ask nothing, so whoever confirms one of several can confirm the next one at once.
bool EnterKey::TakesRewards() const {
    constexpr float GoesOn = 1;
    return sinceReward < GoesOn && IsReward(front);
}
// Space continues a talk, and it also accepts the quest or the reward at its end. As Space also attacks, the player
// first gets a longer moment to see the question.
bool EnterKey::SpaceAgrees() const {
    constexpr float Reaction = 1;
    if (!front || !Input::WentDown(KeyCode::Space) || InputField::Focused()) return false;
    if (seenFor < Reaction || !KeyMoment::IsOver(front->Object(), Reaction)) return false;
    return front->_enum_UICon == enum_UICon::UICon_Confirm_QuestAccept || IsReward(front);
}

void EnterKey::Look() {
    const Ref<UICon> nowFront = FrontWindow();
    const bool hasPanelNow = nowFront && KnownButtons::IsCrossCovered(*nowFront);
    seenFor += KeyMoment::SeenOfFrame();
    sinceReward += KeyMoment::SeenOfFrame();
    if (nowFront == front && hasPanelNow == hasPanel) return;
    front = nowFront;
    hasPanel = hasPanelNow;
    seenFor = pressedAt = 0;
}

void EnterKey::Step() {
    Look();
    if (!IsPressed() && !SpaceAgrees()) return;
    if (Requests::IsLocked()) return;
    const Ref<InputField> field = InputField::Focused();
    const bool needsKey = field && (field->Multiline || !field->ComposedText().empty());
    if (needsKey) return;
    const List<Pointer::Target> parts = PartsOfQuestion(front);
    const Ref<Button> answer = Agreeing(parts);
    // If the cursor is in a field of the question, Enter accepts its text. A field elsewhere, such as that of the chat,
    // receives the key itself.
    const auto isField = [&](const Pointer::Target& part) { return part.Object == Ref<SceneObject>(&field->Object()); };
    if (field && (!answer || !std::ranges::any_of(parts, isField))) return;
    if (answer) {
        if (!TakesRewards() && !KeyMoment::IsOver(answer->Object())) return;
        if (IsReward(front)) sinceReward = 0;
        agreedIn = Clock::FrameNumber();
        seenFor = pressedAt = 0;     // what follows the answer is new
        if (field) field->Unfocus(); // so that the typed number is applied first
        return answer->Click();
    }
    if (front && IsOnlyRead(*front)) {
        if (!KeyMoment::IsOver(front->Object())) return;
        agreedIn = Clock::FrameNumber();
        if (!front->RunAction("EscapeFirst")) CloseAsByBackKey(*front);
        return;
    }
    GoToEmptyField(parts);
}
