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
#include "ui/framework/PCQuitManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(EnterKey, Component, FIELDS(), ACTIONS())

namespace {
int agreedIn = -1; // the frame

// Some buttons carry their picture on them.
bool IsGolden(const SceneObject& object) {
    const auto isGold = [](const Ref<Image>& picture) { return picture && picture->SpriteName() == "UI_Btn2"; };
    if (isGold(object.GetComponent<Image>())) return true;
    for (int i = 0; i < object.ChildCount(); ++i)
        if (object.Child(i)->ActiveSelf() && isGold(object.Child(i)->GetComponent<Image>()))
            return !object.Child(i)->GetComponent<Button>();
    return false;
}
// Before the player is in the field, dialogs are no windows; there only the questions about leaving aren't.
bool IsInQuestion(const SceneObject& object) {
    const Ref<UICon> window = object.GetComponentInParent<UICon>();
    if (!window) return !OwnCharacter() || PCQuitManager::IsAsking() || IsShown(UIManager::instance->ExitMessage);
    return window->WinType == enum_WindowType::Small && window->SLayer >= enum_SortingLayer::UIHigh &&
           window->SLayer != enum_SortingLayer::UITalk;
}
Ref<Button> GoldenButton() {
    Ref<Button> golden;
    for (const Pointer::Target& target : Pointer::Targets()) {
        const Ref<Button> button = target.Object->GetComponent<Button>();
        if (!button || !IsGolden(*target.Object) || !IsInQuestion(*target.Object)) continue;
        if (golden) return {};
        golden = button;
    }
    return golden;
}
// What has to be written first.
void GoToEmptyField() {
    const List<Pointer::Target> targets = Pointer::Targets();
    for (int i = targets.Count() - 1; i >= 0; --i) // as they are read
        if (const Ref<InputField> field = targets[i].Object->GetComponent<InputField>();
            field && field->GetText().empty() && IsInQuestion(*targets[i].Object))
            return field->Focus();
}
} // namespace

bool EnterKey::HasAgreed() {
    return agreedIn == Clock::FrameNumber();
}

void EnterKey::Step() {
    // Nobody agrees to what has come up under his hands.
    constexpr float Surprise = 0.3f;
    const Ref<UIManager>& windows = UIManager::instance;
    const Ref<UICon> top = windows && !windows->list_EscapeUICon.Empty() ? windows->list_EscapeUICon.Last() : nullptr;
    if (std::exchange(lastOpened, top) != top) openedAt = Clock::RealTime();
    if (Clock::RealTime() - openedAt < Surprise) return;
    if (!Input::WentDown(KeyCode::Return) && !Input::WentDown(KeyCode::KeypadEnter)) return;
    // A field on the same form is filled in; one that lies elsewhere keeps the key.
    const Ref<InputField> field = InputField::Focused();
    if (Requests::IsLocked() || (field && (field->Multiline || !field->ComposedText().empty()))) return;
    const Ref<Button> golden = GoldenButton();
    if (!golden && !field) return GoToEmptyField();
    if (!golden || (field && !Pointer::Reaches(field->Object()))) return;
    agreedIn = Clock::FrameNumber();
    golden->Click();
}
