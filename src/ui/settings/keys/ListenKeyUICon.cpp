/*
 * Lets the player propose a key for one row and hands it over only when he agrees. The settings
 * window calls Open and then Init, which shows the row's present key. From then on Step watches
 * the keyboard: a key in the table replaces the proposal through SetCurKeyCode, any other press
 * brings up the red message. Both share _nextFeedbackTime with the moving dots, which wait until
 * it is reached.
 */
#include "ui/settings/keys/ListenKeyUICon.h"

#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animation.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "ui/settings/keys/KeySetting_Elem.h"

COMPONENT(ListenKeyUICon, UICon,
          FIELDS(_feedbackStrKey, _invalidStrKey, _curKeyDescText, _curKeyText, _feedbackText, _warnText, _curKeyAnim,
                 _warnAnim, _feedbackInterval, _invalidFeedbackDuration, _invalidFeedbackForce),
          ACTIONS(OnApplyButtonClicked))

void ListenKeyUICon::Created() {
    _invalidStr = Words(_invalidStrKey);
    const std::string prompt = Words(_feedbackStrKey);
    // The three texts end in one, two and three dots.
    for (size_t i = 0; i < _feedbackStrs.size(); ++i) _feedbackStrs[i] = prompt + std::string(i + 1, '.');
}

void ListenKeyUICon::Open() {
    UICon::Open();
    ClosesByBackKey();
}

void ListenKeyUICon::Init(const List<Ref<List_KeySetting_Elem>>& list_keysettings, int curListItemIdx,
                          Callback<void(int16_t)> action) {
    _list_keysettings = list_keysettings;
    _curListitemIdx = curListItemIdx;
    _action = std::move(action);
    // The number has to belong to a row that exists; OpenListenKeyUICon checks this beforehand.
    const List_KeySetting_Elem& row = *_list_keysettings[curListItemIdx];
    _curKeyDescText->SetText(row.KeyDescStr);
    _warnText->Object().SetActive(false);
    SetCurKeyCode(row.CurKeyCode(), row.KeyStr, true);
}

static void PlayAnew(const Ref<Animation>& animation) {
    if (!animation) return;
    animation->Rewind();
    animation->Play();
}

static void PutBack(const Ref<Text>& label) {
    const Ref<RectTransform> rectangle = label->Object().Rectangle();
    // A shake that is cut short could leave the text shifted sideways, so it is stopped before x
    // goes back to 0. The height stays as it is.
    Tween::KillOf(rectangle);
    rectangle->SetAnchoredPosition({0, rectangle->AnchoredPosition().Y});
}

void ListenKeyUICon::SetCurKeyCode(int16_t keyCode, const std::string& keyStr, bool isFirst) {
    _curKeyCode = keyCode;
    _curKeyText->SetText(keyStr);
    AnimateFeedback();
    // The dots rest for a second after a key was shown.
    _nextFeedbackTime = Clock::GameTime() + 1;
    const auto* other = List_KeySetting_Elem::OtherWith(_list_keysettings, _curListitemIdx, keyCode);
    _warnText->Object().SetActive(other != nullptr);
    if (other) {
        _warnText->SetText("\"" + other->KeyDescStr + "\"" + Words("UI.KeySetting.Warn"));
        PlayAnew(_warnAnim);
    } else if (!isFirst)
        PlayAnew(_curKeyAnim);
}
void ListenKeyUICon::AnimateFeedback() {
    PutBack(_feedbackText);
    _feedbackText->SetText(_feedbackStrs[static_cast<size_t>(_nextFeedbackIdx)]);
}

void ListenKeyUICon::AnimateInvalidInput() {
    PutBack(_feedbackText);
    _feedbackText->SetText(TextColours::RichTextColor(enum_TextColor::Red, _invalidStr));
    Tween::Shake(&_feedbackText->Object(), _invalidFeedbackDuration, {_invalidFeedbackForce, 0, 0}, 10);
    // With the default values the red message stays for 1 + 0.5 + 0.5 = 2 seconds before the dots
    // replace it.
    _nextFeedbackTime = Clock::GameTime() + _invalidFeedbackDuration + _feedbackInterval + 0.5;
}

void ListenKeyUICon::Step() {
    if (Clock::GameTime() >= _nextFeedbackTime) { // the number of dots behind the text changes
        AnimateFeedback();
        _nextFeedbackIdx = (_nextFeedbackIdx + 1) % static_cast<int>(_feedbackStrs.size());
        _nextFeedbackTime = Clock::GameTime() + _feedbackInterval;
    }
    if (Input::KeyPresses().Empty()) return;
    // If several keys go down in the same step, the first one in the table wins. Leaving at once
    // keeps the message for invalid keys from appearing.
    for (const auto& [keyCode, name] : TextDataHolder::GetTextData_ShortcutInfo().dicKeyCodeMapping)
        if (Input::WentDown(static_cast<KeyCode>(keyCode))) return SetCurKeyCode(keyCode, name, false);
    AnimateInvalidInput();
}

void ListenKeyUICon::OnApplyButtonClicked() {
    Close();
    // _curKeyCode is still the row's own key if the player pressed no valid one.
    if (_action) _action(_curKeyCode);
}
