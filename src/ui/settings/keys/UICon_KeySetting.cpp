/*
 * Edits the keys on screen and keeps them apart from the saved ones. The rows and labels hold what
 * the player has chosen, shortcutKeys holds what was saved last, and the difference between them
 * decides whether saving and reverting are possible. Created builds the list once; each later
 * opening only fills it again. A single change goes through OnKeyCodeChanged, which updates rows
 * and labels together, and only the save button writes to PlayData. Elements are found by shortcut
 * number in both lists, where places can be null.
 */
#include "ui/settings/keys/UICon_KeySetting.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "ui/settings/keys/KeySetting_Elem.h"
#include "ui/settings/keys/ListenKeyUICon.h"

COMPONENT(UICon_KeySetting, UICon,
          FIELDS(KeySettingContent, HeaderTemplate, LineTemplate, ListenKeyUICon_, KeySettingInitButton,
                 KeySettingRevertButton, KeySettingSaveButton, GUICon, ListCon, ButtonCon, ButtonBG, ButtonTopBG,
                 MainTab_Selecteds),
          ACTIONS(ClickMainTab, OnKeySettingInitButtonClicked, OnKeySettingRevertButtonClicked,
                  OnKeySettingSaveButtonClicked))

// --- Building the list, once

void UICon_KeySetting::Created() {
    GUI_Elems = KeyLabelsBelow(GUICon->Object());
    // The place from the layout is noted before ShowTab first moves the buttons, so that the
    // picture tab can bring them back to it.
    ButtonConInitAnchorMin = ButtonCon->AnchorMin();
    ButtonConInitOffsetMin = ButtonCon->OffsetMin();
    ButtonConInitOffsetMax = ButtonCon->OffsetMax();
    ListConCavansGroup = ListCon->GetComponent<CanvasGroup>();
    HeaderTemplate->SetActive(false);
    LineTemplate->Object().SetActive(false);
    // The order matters: BuildList takes the number of rows from shortcutKeys, and UpdateElems
    // needs the finished rows.
    UpdateCachedShortcutKeys();
    BuildList();
    UpdateElems();
}

void UICon_KeySetting::BuildList() {
    const TextData_ShortcutInfo& table = TextDataHolder::GetTextData_ShortcutInfo();
    List<std::pair<int, std::string>> headers;
    for (const auto& [place, term] : table.dicKeyHeaderMapping) headers.Add({place, term});
    headers.Sort([](const auto& left, const auto& right) { return left.first < right.first; });
    List<KeySetting_Elem::ShortcutKeyInfo> shortcuts;
    for (const auto& [index, info] : table.dicShortcutDefault) shortcuts.Add(info);
    // The loop below walks through headers and shortcuts side by side, which works only when both
    // are in rising order.
    shortcuts.Sort([](const auto& left, const auto& right) { return left.sortIndex < right.sortIndex; });

    // A shortcut that the table lacks leaves its place null, which is why the rows are checked
    // before use.
    List_Elems = List<Ref<List_KeySetting_Elem>>::Sized(static_cast<size_t>(shortcutKeys.Count()));
    const auto add = [this](const Ref<SceneObject>& original) {
        Ref<SceneObject> made = SceneObject::Copy(original, KeySettingContent);
        made->SetActive(true);
        return made;
    };
    Ref<List_KeySetting_Parent> line; // a line of the list, with two shortcuts
    bool isLineFull = true;
    int header = 0;
    for (const auto& info : shortcuts) {
        if (!List_Elems.Has(info.shortcutIndex)) continue;
        if (const auto& label = GUI_Elems[info.shortcutIndex]) label->Init(this, info);
        // With headers at 0 and 100 and shortcuts at 10, 20, 30 and 110: the first header comes
        // before 10, then 10 and 20 share a line, 30 begins another, and 110 gets the second
        // header and a new line although the right half beside 30 is free. At most one header is
        // added per shortcut.
        if (headers.Has(header) && info.sortIndex >= headers[header].first) {
            InitKeySettingHeader(add(HeaderTemplate), headers[header++].second);
            isLineFull = true; // below a header a new line begins
        }
        if (isLineFull) {
            line = add(&LineTemplate->Object())->GetComponent<List_KeySetting_Parent>();
            // The right half stays hidden unless a second shortcut follows; Init then makes it
            // visible.
            line->RightChild->Object().SetActive(false);
        }
        const Ref<List_KeySetting_Elem> row = isLineFull ? line->LeftChild : line->RightChild;
        isLineFull = !isLineFull;
        row->Init(this, info);
        List_Elems[info.shortcutIndex] = row;
    }
}

void UICon_KeySetting::InitKeySettingHeader(const Ref<SceneObject>& header, const std::string& translateKey) {
    header->GetComponentInChildren<Text>(true)->SetText(Words(translateKey));
}

// --- Opening and closing

void UICon_KeySetting::Open() {
    UICon::Open();
    // Drops changes that the player declined to save when he last closed the window.
    UpdateElems();
    CheckButtonsInteractable();
    // A lock left over from a move that did not finish would make ClickMainTab ignore every click.
    tweenLock = false;
    ShowTab(Picture, true);
    UIManager& windows = *UIManager::instance;
    // The labels lie over the real main screen, so that has to be visible.
    if (!windows.CanvasGroupList.Empty() && windows.CanvasGroupList[0]) windows.CanvasGroupList[0]->SetAlpha(1);
    if (const Ref<BaseScreenUI> screen = windows.BaseScreenUI_) {
        screen->MenuActive(false);
        if (screen->KeyGuide) screen->KeyGuide->Close();
    }
    if (const Ref<CanvasGroup> buttons = ButtonCon->GetComponent<CanvasGroup>()) {
        buttons->SetAlpha(0);
        Tween::Fade(buttons, 1, TWEEN_TIME);
    }
}

void UICon_KeySetting::Close() {
    UICon::Close();
    // The rows keep their keys after closing, so the answer can still save them.
    if (canSave()) {
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &UICon_KeySetting::OnExitSaveConfirm},
                                              Words("UI.KeySetting.ExitSaveConfirm"));
    }
    ListenKeyUICon_->Object().SetActive(false);
    if (const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_; screen && screen->KeyGuide)
        screen->KeyGuide->Open();
}

void UICon_KeySetting::OnExitSaveConfirm(bool confirm) {
    if (confirm) OnKeySettingSaveButtonClicked();
}

// --- Tabs: the picture, or the list over it

void UICon_KeySetting::ClickMainTab(int tab) {
    // A second move would start from a place halfway, so clicks wait until the first one has
    // ended.
    if (tab != curTab && !tweenLock) ShowTab(tab, false);
}
void UICon_KeySetting::ShowTab(int tab, bool immediate) {
    curTab = tab;
    PaintTabs(MainTab_Selecteds, tab);
    // Any other number only marks its tab.
    if (tab != Picture && tab != KeyList) return;
    const bool isList = tab == KeyList;
    ListCon->Object().SetActive(isList);
    ButtonBG->Object().SetActive(!isList);
    ButtonTopBG->Object().SetActive(!isList);
    // MoveButtons gives it offsets of the list, which are measured from the list's anchors.
    SetAnchorsWithPreservedShape(ButtonCon, isList ? ListCon->AnchorMin() : ButtonConInitAnchorMin,
                                 ButtonCon->AnchorMax());
    if (!isList) {
        // Lets the list fade in from nothing the next time it is shown.
        ListConCavansGroup->SetAlpha(0);
        return MoveButtons(ButtonConInitOffsetMin, ButtonConInitOffsetMax, immediate);
    }
    if (immediate)
        ListConCavansGroup->SetAlpha(1);
    else
        Tween::Fade(ListConCavansGroup, 1, TWEEN_TIME);
    MoveButtons(ListCon->OffsetMin(), ListCon->OffsetMax(), immediate);
}

void UICon_KeySetting::MoveButtons(Vector2 offsetMin, Vector2 offsetMax, bool immediate) {
    const auto place = [this](Vector2 min, Vector2 max) {
        ButtonCon->SetOffsetMin(min);
        ButtonCon->SetOffsetMax(max);
    };
    if (immediate) return place(offsetMin, offsetMax);
    tweenLock = true;
    const Vector2 fromMin = ButtonCon->OffsetMin(), fromMax = ButtonCon->OffsetMax();
    // Halfway, at part 0.5, an offset going from 100 to 300 is 200. The values are captured by
    // copy because the steps run after this method has returned.
    Tween::Value(
        0, 1, TWEEN_TIME,
        [=](float part) { place(fromMin + (offsetMin - fromMin) * part, fromMax + (offsetMax - fromMax) * part); },
        this)
        .OnEnd([this] { tweenLock = false; });
}

void UICon_KeySetting::SetAnchorsWithPreservedShape(const Ref<RectTransform>& rectangle, Vector2 newAnchorMin,
                                                    Vector2 newAnchorMax) {
    const Ref<SceneObject> parent = rectangle ? rectangle->Object().Parent() : nullptr;
    if (!parent || !parent->Rectangle()) return;
    const Vector2 size = parent->Rectangle()->MeasuredSize();
    const auto moved = [&](Vector2 offset, Vector2 before, Vector2 now) {
        // Anchors are fractions of the parent's size. In a parent 1000 wide, an edge with anchor 0
        // and offset 600 gets offset 600 + (0 - 0.5) * 1000 = 100 when its anchor becomes 0.5, and
        // still lies at 600.
        return offset + Vector2{(before.X - now.X) * size.X, (before.Y - now.Y) * size.Y};
    };
    // Both offsets are worked out before SetAnchors, as they depend on the old anchors.
    const Vector2 min = moved(rectangle->OffsetMin(), rectangle->AnchorMin(), newAnchorMin);
    const Vector2 max = moved(rectangle->OffsetMax(), rectangle->AnchorMax(), newAnchorMax);
    rectangle->SetAnchors(newAnchorMin, newAnchorMax);
    rectangle->SetOffsetMin(min);
    rectangle->SetOffsetMax(max);
}

// --- Keys

void UICon_KeySetting::OpenListenKeyUICon(int shortcutIdx, Callback<void(int16_t)> action) {
    // The window for listening reads the row at once, so it is not opened without one.
    if (!List_Elems.Has(shortcutIdx) || !List_Elems[shortcutIdx]) return;
    ListenKeyUICon_->Open();
    ListenKeyUICon_->Init(List_Elems, shortcutIdx, std::move(action));
}

void UICon_KeySetting::OnKeyCodeChanged(int16_t newKeyCode, int shortcutIdx) {
    // If shortcut 2 gets key 70 while shortcut 4 has it, 2 shows 70 and 4 shows none. Rows and
    // labels follow the same rule and so stay alike. Nothing is saved yet.
    const auto show = [&](const Ref<KeySetting_Elem>& element, int shortcut) {
        if (!element) return;
        if (shortcut == shortcutIdx)
            element->SetCurKeyCode(newKeyCode);
        else if (element->CurKeyCode() == newKeyCode)
            element->SetCurKeyCode(0);
    };
    for (int i = 0; i < shortcutKeys.Count(); ++i) {
        show(List_Elems[i], i);
        show(GUI_Elems[i], i);
    }
    CheckButtonsInteractable();
}

bool UICon_KeySetting::IsOverlappedKeyCode(int curIdx, int16_t targetKeyCode, std::string& targetDescStr) const {
    const List_KeySetting_Elem* other = List_KeySetting_Elem::OtherWith(List_Elems, curIdx, targetKeyCode);
    // Without a clash the caller's text stays untouched.
    if (other) targetDescStr = other->KeyDescStr;
    return other != nullptr;
}

void UICon_KeySetting::UpdateCachedShortcutKeys() {
    // Without PlayData the previous copy stays.
    if (Game()._PlayData) shortcutKeys = Game()._PlayData->_Shortcuts.ShortCutKeys;
}

void UICon_KeySetting::UpdateElems() {
    for (int i = 0; i < shortcutKeys.Count(); ++i) {
        if (List_Elems[i]) List_Elems[i]->SetCurKeyCode(shortcutKeys[i]);
        if (GUI_Elems[i]) GUI_Elems[i]->SetCurKeyCode(shortcutKeys[i]);
    }
}

bool UICon_KeySetting::canSave() const {
    // Only rows count: a shortcut without one can't be changed here.
    for (int i = 0; i < List_Elems.Count(); ++i)
        if (List_Elems[i] && List_Elems[i]->CurKeyCode() != shortcutKeys[i]) return true;
    return false;
}
void UICon_KeySetting::CheckButtonsInteractable() {
    // Compares with the table, not with the saved keys: keys that were saved long ago can still be
    // reset.
    const bool isOwn = std::ranges::any_of(List_Elems, [](const Ref<List_KeySetting_Elem>& row) {
        return row && row->CurKeyCode() != row->SavedKeyCode();
    });
    const bool hasChanged = canSave();
    SetUsable(KeySettingInitButton->GetComponent<Image>(), isOwn);
    SetUsable(KeySettingRevertButton->GetComponent<Image>(), hasChanged);
    SetUsable(KeySettingSaveButton, hasChanged);
}

void UICon_KeySetting::OnKeySettingInitButtonClicked() {
    // Each element takes its own key from the table, without taking it from others as
    // OnKeyCodeChanged does. The player still has to save.
    for (int i = 0; i < List_Elems.Count(); ++i) {
        if (List_Elems[i]) List_Elems[i]->InitCurKeyCode();
        if (GUI_Elems[i]) GUI_Elems[i]->InitCurKeyCode();
    }
    CheckButtonsInteractable();
}

void UICon_KeySetting::OnKeySettingRevertButtonClicked() {
    // Reads PlayData again first, since UpdateElems shows only the copy.
    UpdateCachedShortcutKeys();
    UpdateElems();
    CheckButtonsInteractable();
}

void UICon_KeySetting::OnKeySettingSaveButtonClicked() {
    // Shortcuts without a row keep their saved key, because SetKeys is given the whole list.
    for (int i = 0; i < List_Elems.Count(); ++i)
        if (List_Elems[i]) shortcutKeys[i] = List_Elems[i]->CurKeyCode();
    Game()._PlayData->_Shortcuts.SetKeys({shortcutKeys.begin(), shortcutKeys.end()});
    // The copy now equals the rows, so the buttons for saving and reverting become unusable.
    CheckButtonsInteractable();
    if (const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_; screen && screen->KeyGuide)
        screen->KeyGuide->Refresh();
}
