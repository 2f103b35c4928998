#include "ui/framework/EnterKey.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/PCQuitManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(EnterKey, Component, FIELDS(), ACTIONS())

namespace {
int agreedIn = -1; // the frame

// Some buttons carry their picture on them; others have one that nobody sees.
bool IsGolden(const SceneObject& object) {
    const auto isGold = [](const Ref<Image>& picture) {
        return picture && (picture->SpriteName() == "UI_Btn2" || picture->SpriteName() == "ConnectBtnBg") &&
               picture->GetColor().A > 0;
    };
    if (isGold(object.GetComponent<Image>())) return true;
    for (int i = 0; i < object.ChildCount(); ++i)
        if (object.Child(i)->ActiveSelf() && isGold(object.Child(i)->GetComponent<Image>()))
            return !object.Child(i)->GetComponent<Button>();
    return false;
}
bool IsDialog(const UICon& window) {
    if (window.AsksNothing) return false;
    if (window.WinType == enum_WindowType::InnerCon) return window.DarkensWindow();
    return window.WinType == enum_WindowType::Small && window.SLayer != enum_SortingLayer::UITalk &&
           (window.SLayer >= enum_SortingLayer::UIHigh || DarkensWhatLiesBelow(window));
}
// A panel that asks something lies over the way out of its window.
bool AsksWithin(const UICon& window) {
    const Ref<SceneObject> wayOut = window.Object().FindBelow("Button_Close_");
    return wayOut && wayOut->ActiveInHierarchy() && !Pointer::Reaches(*wayOut);
}
bool IsInQuestion(const SceneObject& object, const Ref<UICon>& front) {
    const Ref<UICon> window = object.GetComponentInParent<UICon>();
    if (!window) { // as all dialogs before the player is in the field, and the questions about leaving
        const bool isBeforeField = !front && !OwnCharacter();
        return isBeforeField || PCQuitManager::IsAsking() || IsShown(UIManager::instance->ExitMessage);
    }
    if (front && object.IsChildOf(front->Object())) return IsDialog(*window) || IsDialog(*front) || AsksWithin(*front);
    const bool liesOverAll = !UIManager::instance->list_EscapeUICon.Contains(window);
    return IsDialog(*window) && liesOverAll;
}
// Answers stand at the foot. Of two beside each other the player has to choose one.
Ref<Button> Agreeing(const Ref<UICon>& front) {
    constexpr float SameLine = 20;
    List<Pointer::Target> answers;
    float foot = std::numeric_limits<float>::max();
    for (const Pointer::Target& target : Pointer::Targets()) {
        const bool isAnswer = target.Object->GetComponent<Button>() && IsGolden(*target.Object);
        if (!isAnswer || !IsInQuestion(*target.Object, front)) continue;
        answers.Add(target);
        foot = std::min(foot, target.Point.Y);
    }
    answers.RemoveAll([&](const Pointer::Target& answer) { return answer.Point.Y > foot + SameLine; });
    return answers.Count() == 1 ? answers[0].Object->GetComponent<Button>() : nullptr;
}
// What has nothing to answer was only read.
bool IsOnlyRead(const UICon& window) {
    return IsDialog(window) && std::ranges::none_of(Pointer::Targets(), [&](const Pointer::Target& target) {
               const Ref<Image> picture = target.Object->GetComponent<Image>();
               return target.Object->IsChildOf(window.Object()) && picture && picture->GetColor().A > 0 &&
                      picture->SpriteName().starts_with("UI_Btn");
           });
}
// What has to be written first.
void GoToEmptyField(const Ref<UICon>& front) {
    const List<Pointer::Target> targets = Pointer::Targets();
    for (int i = targets.Count() - 1; i >= 0; --i) // as they are read
        if (const Ref<InputField> field = targets[i].Object->GetComponent<InputField>();
            field && field->GetText().empty() && IsInQuestion(*targets[i].Object, front))
            return field->Focus();
}
} // namespace

bool EnterKey::HasAgreed() {
    return agreedIn == Clock::FrameNumber();
}

// A yes was pressed. Nobody means what has come up under his hands.
bool EnterKey::WasPressed(const Ref<UICon>& front) const {
    constexpr float Surprise = 0.3f, Reaction = 1; // seconds
    const float seenFor = Clock::RealTime() - cameAt;
    if (seenFor < Surprise) return false;
    if (Input::WentDown(KeyCode::Return) || Input::WentDown(KeyCode::KeypadEnter)) return true;
    // The task that a talk ends with is taken with the key that has turned the talk, and so is what a finished one
    // brings. It strikes, too, so whoever still hammers on it has a moment to see what he is asked.
    using enum enum_UICon;
    const bool endsTalk = front && (front->_enum_UICon == UICon_Confirm_QuestAccept ||
                                    (front->_enum_UICon == UICon_Confirm_Reward && DarkensWhatLiesBelow(*front)));
    return endsTalk && seenFor >= Reaction && Input::WentDown(KeyCode::Space) && !InputField::Focused();
}

void EnterKey::Step() {
    const Ref<UICon> front = FrontWindow();
    if (front != lastFront) {
        lastFront = front;
        cameAt = Clock::RealTime();
    }
    if (!WasPressed(front) || Requests::IsLocked()) return;
    const Ref<InputField> field = InputField::Focused();
    const bool needsKey = field && (field->Multiline || !field->ComposedText().empty());
    if (needsKey) return;
    const Ref<Button> answer = Agreeing(front);
    // A field on the same form is filled in; one that lies elsewhere keeps the key.
    if (field && (!answer || !Pointer::Reaches(field->Object()))) return;
    if (answer) {
        agreedIn = Clock::FrameNumber();
        if (field) field->Unfocus(); // the number that was typed is the one that counts
        return answer->Click();
    }
    if (front && IsOnlyRead(*front)) {
        agreedIn = Clock::FrameNumber();
        return UIManager::instance->EscapeController();
    }
    GoToEmptyField(front);
}
