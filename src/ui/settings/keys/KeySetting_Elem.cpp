/*
 * Keeps a shortcut's key in step with what is drawn for it. Init ties an element to its window and
 * its table entry; the key itself arrives later through SetCurKeyCode, which looks up the name,
 * writes it, stores the code and then lets OnKeycodeSet adapt the look of the subclass. Clicks
 * don't change the element directly: they end in the window's OnKeyCodeChanged, which updates all
 * elements concerned. Key code 0 stands for no key throughout.
 */
#include "ui/settings/keys/KeySetting_Elem.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/draw/KeyCode.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/settings/keys/UICon_KeySetting.h"

COMPONENT(KeySetting_Elem, Component, FIELDS(_curKeyText, _listenKeyButton), ACTIONS(OnListenKeyButtonClicked))
COMPONENT(GUI_KeySetting_Elem, KeySetting_Elem, FIELDS(_targetShortcut, Image_), ACTIONS())
OPTIONAL(GUI_KeySetting_Elem, Image_, _listenKeyButton) // on the main screen this is only a label, not a button
COMPONENT(MenuKey, KeySetting_Elem, FIELDS(ShortcutKey), ACTIONS())
OPTIONAL(MenuKey, _listenKeyButton)
COMPONENT(List_KeySetting_Elem, KeySetting_Elem, FIELDS(_keyDesc, _initButton), ACTIONS(OnInitButtonClicked))
COMPONENT(List_KeySetting_Parent, Component, FIELDS(LeftChild, RightChild), ACTIONS())

KeySetting_Elem::KeySetting_Elem() : Component(Steps::None), ShortcutKey(SHORTCUT_KEY::KEY_COUNT) {}
GUI_KeySetting_Elem::GUI_KeySetting_Elem() : _targetShortcut(SHORTCUT_KEY::KEY_COUNT) {}

void KeySetting_Elem::Init(const Ref<UICon_KeySetting>& owner, const ShortcutKeyInfo& keyInfo) {
    _owner = owner;
    _keyInfo = keyInfo;
    ShortcutKey = static_cast<SHORTCUT_KEY>(keyInfo.shortcutIndex);
    KeyDescStr = Words(keyInfo.translateKey);
    Object().SetActive(true);
}

std::string KeySetting_Elem::NameOf(int16_t keyCode) {
    if (keyCode == 0) return "";
    const std::string* name = TextDataHolder::GetTextData_ShortcutInfo().dicKeyCodeMapping.Find(keyCode);
    return name ? *name : KeyName(static_cast<KeyCode>(keyCode));
}

std::string KeySetting_Elem::NameFor(SHORTCUT_KEY shortcut) {
    // Nothing is checked here: _PlayData has to exist, and the shortcut has to be a place in
    // ShortCutKeys.
    return NameOf(Game()._PlayData->_Shortcuts.ShortCutKeys[ToInt(shortcut)]);
}

void KeySetting_Elem::SetCurKeyCode(int16_t keyCode) {
    KeyStr = NameOf(keyCode);
    _curKeyText->SetText(KeyStr);
    _curKeyCode = keyCode;
    // Comes last because the overrides read what was just set: AdjustFontSize, for one, measures
    // KeyStr.
    OnKeycodeSet(keyCode);
}

void KeySetting_Elem::OnListenKeyButtonClicked() {
    // An element that was never given to Init has no window to ask, so its clicks do nothing.
    if (!_owner) return;
    const auto answer = [this](int16_t keyCode) {
        // Agreeing to the key the shortcut already has changes nothing.
        if (keyCode != _curKeyCode) _owner->OnKeyCodeChanged(keyCode, ToInt(ShortcutKey));
    };
    _owner->OpenListenKeyUICon(ToInt(ShortcutKey), {this, answer});
}

// --- On the picture of the main screen

void GUI_KeySetting_Elem::OnKeycodeSet(int16_t keyCode) {
    AdjustFontSize();
    SetImageColor(keyCode);
    if (!_listenKeyButton) Object().SetActive(keyCode != 0); // a label without a key is hidden
}
void MenuKey::OnKeycodeSet(int16_t keyCode) {
    Object().SetActive(keyCode != 0);
}

void GUI_KeySetting_Elem::AdjustFontSize() {
    // The size of the layout is kept once. Measuring from the present size would shrink the text
    // further with every new key.
    if (!initFontSize) initFontSize = _curKeyText->FontSize();
    // A single letter has the whole size. Each further one makes the name smaller, down to the longest names.
    constexpr float Longest = 6, Smaller = 0.25f;
    const float letters = std::clamp(static_cast<float>(Utf16Length(KeyStr)), 1.f, Longest);
    // With a size of 30, a name of six letters gets 30 * 0.75 = 22.5, rounded down to 22; longer
    // names count as six. An empty name counts as one letter and keeps 30.
    _curKeyText->SetFontSize(std::floor(*initFontSize * (1 - Smaller * (letters - 1) / (Longest - 1))));
}

void GUI_KeySetting_Elem::SetImageColor(int16_t keyCode) {
    if (!Image_) return;
    // Has to be read before the first change of colour, or the button could not get its own colour
    // back.
    if (!EnableColor) EnableColor = Image_->GetColor();
    Image_->SetColor(keyCode != 0 ? *EnableColor : DisableColor);
}

List<Ref<GUI_KeySetting_Elem>> KeyLabelsBelow(const SceneObject& parent) {
    constexpr int Count = ToInt(SHORTCUT_KEY::KEY_COUNT);
    auto labels = List<Ref<GUI_KeySetting_Elem>>::Sized(Count);
    for (const Ref<GUI_KeySetting_Elem>& label : parent.GetComponentsInChildren<GUI_KeySetting_Elem>(true)) {
        const std::string& name = label->Object().Name();
        label->ShortcutKey = label->_targetShortcut;
        const int shortcut = ToInt(label->ShortcutKey);
        // A label whose _targetShortcut is still KEY_COUNT lies outside the list and is only
        // logged. Of two labels for one shortcut, the first found keeps the place.
        if (!labels.Has(shortcut))
            Log::Error("{}의 단축키를 설정해주세요", name);
        else if (labels[shortcut])
            Log::Error("{}과 중복된 단축키: {}", name, labels[shortcut]->Object().Name());
        else
            labels[shortcut] = label;
    }
    return labels;
}

// --- In the list

const List_KeySetting_Elem* List_KeySetting_Elem::OtherWith(const List<Ref<List_KeySetting_Elem>>& rows, int own,
                                                            int16_t keyCode) {
    // Several shortcuts may be without a key at once, so 0 never counts as a clash.
    if (keyCode == 0) return nullptr;
    for (int i = 0; i < rows.Count(); ++i)
        if (i != own && rows[i] && rows[i]->CurKeyCode() == keyCode) return rows[i].Get();
    return nullptr;
}

void List_KeySetting_Elem::Init(const Ref<UICon_KeySetting>& owner, const ShortcutKeyInfo& keyInfo) {
    // Has to run first, as it fills the KeyDescStr shown next.
    KeySetting_Elem::Init(owner, keyInfo);
    _keyDesc->SetText(KeyDescStr);
}

void List_KeySetting_Elem::OnKeycodeSet(int16_t keyCode) {
    // The button is of use only while the key differs from the table's.
    SetUsable(_initButton, keyCode != SavedKeyCode());
}

void List_KeySetting_Elem::OnInitButtonClicked() {
    std::string other;
    // The change would take the key away from the other shortcut, so the player is asked first.
    // Without a clash it goes ahead as if he had agreed.
    if (!_owner->IsOverlappedKeyCode(ToInt(ShortcutKey), SavedKeyCode(), other)) return OnConfirmRecieve(true);
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &List_KeySetting_Elem::OnConfirmRecieve},
                                          "\"" + other + "\"" + Words("UI.KeySetting.Warn") + "\n" +
                                              Words("UI.KeySetting.Confirm"));
}

void List_KeySetting_Elem::OnConfirmRecieve(bool confirm) {
    if (confirm) _owner->OnKeyCodeChanged(SavedKeyCode(), ToInt(ShortcutKey));
}
