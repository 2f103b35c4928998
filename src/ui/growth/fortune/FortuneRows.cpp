/*
 * Fills the rows and the picture of the fortune window from the tables, and hands presses on its
 * rows to the window or the server. An option's row keeps its table row, lock and place, and
 * LockOption sends that place with the tab and step that the window shows. A page's row goes by
 * its own lock image to tell whether a press changes to the page or buys it. A set's row keeps the
 * effects it took from the pool, so SetListItem has to come before SetEffectActive. The picture
 * darkens a line before it colours it anew.
 */
#include "ui/growth/fortune/FortuneRows.h"

#include "art/FortuneLooks.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/EffectKinds.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/FortuneTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/fortune/UICon_Fortune.h"
#include "ui/items/PresetUI.h"

COMPONENT(ListItem_FortuneOption, ListItem, FIELDS(_Text_Title, _Text_Stat, _Text_Lock, _Button_Lock, _TextEffect),
          ACTIONS(LockOption))
COMPONENT(ListItem_FortunePreset, ListItem, FIELDS(_PresetIndexText, _LockImage, _SelectObject, _PresetIndex),
          ACTIONS(ClickPresetButton))
COMPONENT(ListItem_FortuneSetEff, ListItem, FIELDS(_Text_Title, _Text_Stat, _Tr_SetEff), ACTIONS())
COMPONENT(FortuneEffectData, Component,
          FIELDS(_TopLineColorEff, _LeftLineColorEff, _RightLineColorEff, _LineName, _LineActiveEffect, _ConfirmEffect),
          ACTIONS())

static Ref<UICon_Fortune> Window() {
    return UIManager::instance->Find<UICon_Fortune>(enum_UICon::UICon_Fortune);
}

// --- An option

void ListItem_FortuneOption::ShowNone() {
    // SetListItem starts from this state too. An option whose index isn't in the table therefore
    // looks like one not drawn yet, and LockOption sends nothing for it, since _Info is null.
    _Info = nullptr;
    ShowPart(_Text_Lock, true);
    for (const Ref<Text>& label : {_Text_Title, _Text_Stat}) ShowPart(label, false);
    ShowPart(_Button_Lock, false);
    // Each refill puts the effect out, so FortuneInsertProcess shows it only after OptionReload.
    ShowPart(_TextEffect, false);
}
void ListItem_FortuneOption::SetListItem(const FortuneInfo& option, int line) {
    ShowNone();
    _Info = TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfo.Get(option.DataInfo.iIndex);
    if (!_Info) return;
    ShowPart(_Text_Lock, false);
    for (const Ref<Text>& label : {_Text_Title, _Text_Stat}) ShowPart(label, true);
    // The options of a fixed step offer no lock button.
    ShowPart(_Button_Lock, !option.bConfirmed);
    const FortuneLook* look = LookOfFortune(_Info->iType);
    _Text_Title->SetText(look ? TextColours::RichTextColor(look->Name, _Info->str_StatName) : _Info->str_StatName);
    _Text_Stat->SetText(TextData_ItemInfo::GetStatData(_Info->iStat_index, _Info->iStat_Value));
    _bLock = option.bLock;
    ListArr = line;
    _Button_Lock->SetSprite(
        UIManager::instance->GetSprite(_bLock ? "Icon_Lock_Bundle" : "Icon_Unlock_Bundle", AtlasType::BundleUIAtlas));
}

void ListItem_FortuneOption::LockOption() {
    const Ref<UICon_Fortune> window = Window();
    const auto* steps = _Info ? Game().Dic_FortuneInfo.Find(window->_iMainTabIndex) : nullptr;
    // Without a table row, or before the options of this step have come, the press does nothing.
    if (!steps || !steps->Contains(window->_iSubTabIndex)) return;
    if (window->IsAuto()) return window->TellAuto();
    // A run has been answered with a message above, so what is left here is the celebration,
    // during which the press is dropped without a word.
    if (window->GetLockCheck()) return;
    Game().networkMain->SendFortuneLock(window->ActivePage(), window->_iMainTabIndex, window->_iSubTabIndex, ListArr);
}

// --- A page

void ListItem_FortunePreset::Created() {
    if (_PresetIndexText) _PresetIndexText->SetText(PresetText(_PresetIndex));
}
bool ListItem_FortunePreset::GetLock() const {
    // The image itself is the state; no flag is kept beside it. SetLock must have run before a
    // press can be judged rightly.
    return IsShown(_LockImage);
}
void ListItem_FortunePreset::SetLock(bool IsLock) {
    ShowPresetLock(_PresetIndexText, _LockImage, _SelectObject, IsLock);
}
void ListItem_FortunePreset::SetSelect(bool IsSelect) {
    _SelectObject->SetActive(IsSelect);
    PaintTab(_PresetIndexText, IsSelect, enum_TextColor::White);
}
void ListItem_FortunePreset::ClickPresetButton() {
    const Ref<UICon_Fortune> window = Window();
    // On the world server a page can't be bought, and the player is told so. Changing to a page he
    // already has isn't stopped here.
    if (!GetLock())
        window->FortunePresetChange(_PresetIndex);
    else if (Game().IsWorldServer())
        UIManager::instance->WorldBlockedAlarm();
    else
        window->FortunePresetAdd(_PresetIndex);
}

// --- A set

void ListItem_FortuneSetEff::SetListItem(int iIndex) {
    _Info = TextDataHolder::GetTextData_FortuneDestinyInfo().m_dicTextData_FortuneDestinyInfo.Get(iIndex);
    // A row without a set is switched off as a whole but keeps its effects for the next set.
    Object().SetActive(_Info != nullptr);
    if (!_Info) return;
    _Text_Title->SetText(_Info->str_SetName);
    _Text_Stat->SetText(_Info->StatLines());
    // The effects are made once. With none kept the loop makes 0, 1 and 2; on later calls Count is
    // 3 and it makes nothing.
    for (int i = _Obj_SetEff.Count(); i < Colours; ++i) {
        const Ref<EffectEndEvent> effect = Game().OutPoolEffect_UI_ListItem(RowEffect::RedBox + i, _Tr_SetEff);
        // Skipping a missing effect would shift the later ones, and SetEffectActive picks them by
        // their place. So the loop ends, and the next call goes on from the same i.
        if (!effect) return;
        if (const Ref<RectTransform> place = effect->Object().Rectangle()) place->SetAnchoredPosition({0, 10});
        effect->Object().SetActive(false);
        _Obj_SetEff.Add(&effect->Object());
    }
}
void ListItem_FortuneSetEff::SetEffectActive() {
    // The row may have shown another set before. Putting out all effects first leaves at most one
    // lit.
    AllSetEffectOff();
    const FortuneLook* look = _Info ? LookOfFortune(_Info->iSet_Type) : nullptr;
    if (look && _Obj_SetEff.Has(look->Set)) ShowPart(_Obj_SetEff[look->Set], true);
}
void ListItem_FortuneSetEff::AllSetEffectOff() {
    for (const Ref<SceneObject>& effect : _Obj_SetEff) ShowPart(effect, false);
}

// --- The picture

const List<Ref<SceneObject>>* FortuneEffectData::ColoursOf(int line) const {
    // The order is that of iLineNum: top, left, right. Any other number gives null.
    const List<Ref<SceneObject>>* const lines[] = {&_TopLineColorEff, &_LeftLineColorEff, &_RightLineColorEff};
    return line >= 0 && line < static_cast<int>(std::size(lines)) ? lines[line] : nullptr;
}

void FortuneEffectData::DarkenLines() {
    for (int line = 0; line < _LineName.Count(); ++line) DarkenLine(line);
}
void FortuneEffectData::DarkenLine(int line) {
    // The list is used without a check, so line must be 0, 1 or 2. DarkenLines counts by
    // _LineName, which may thus hold no more than three names.
    for (const Ref<SceneObject>& colour : *ColoursOf(line)) colour->SetActive(false);
    _LineName[line]->SetText("");
}
void FortuneEffectData::SetLineEffect(int option, int iLineNum) {
    const _TextData_FortuneInfo* row = TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfo.Get(option);
    if (!row) return;
    DarkenLine(iLineNum);
    _LineName[iLineNum]->SetText(row->str_StatName);
    const FortuneLook* look = LookOfFortune(row->iType);
    if (!look) return;
    // place also counts the lights that don't match, because it is the index into the colours of
    // the line. If a look has the first and the third light, the objects 0 and 2 go on.
    int place = 0;
    for (const std::string& light : FortuneLights()) {
        if (std::ranges::find(look->Lights, light) != std::end(look->Lights)) SetLineColor(place, iLineNum);
        ++place;
    }
}
void FortuneEffectData::SetLineColor(int colour, int iLineNum) {
    // A line with fewer colours than there are lights leaves out the rest.
    if (const auto* colours = ColoursOf(iLineNum); colours && colours->Has(colour)) (*colours)[colour]->SetActive(true);
}
void FortuneEffectData::ActiveEffReset() {
    for (const Ref<SceneObject>& effect : _LineActiveEffect) ShowPart(effect, false);
}
void FortuneEffectData::ActiveEffCall(bool bOnOff, int iLineNum) {
    _LineActiveEffect[iLineNum]->SetActive(bOnOff);
}
void FortuneEffectData::SetConfirmEffect() {
    Restart(_ConfirmEffect);
}
