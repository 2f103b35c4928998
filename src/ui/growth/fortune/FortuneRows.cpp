#include "ui/growth/fortune/FortuneRows.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/EffectKinds.h"
#include "game/texts/CountTexts.h"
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

// How a kind of fortune looks.
struct FortuneLook {
    enum Colour { None = -1, Red, Green, Blue, All };
    const char* Tag; // colours an option's name
    Colour Line;     // what glows in the picture
    Colour Set;      // the box around a completed set; there is none for all colours
};
static FortuneLook LookOf(int type) {
    switch (type) {
    case FortuneType::Wealth: return {"<color=#FF0000>", FortuneLook::Red, FortuneLook::Red};
    case FortuneType::Health: return {"<color=#00FF00>", FortuneLook::Green, FortuneLook::Green};
    case FortuneType::Fights: return {"<color=#0000FF>", FortuneLook::Blue, FortuneLook::Blue};
    case FortuneType::Bonds: return {"<color=#FFFFFF>", FortuneLook::All, FortuneLook::Blue};
    default: return {"", FortuneLook::None, FortuneLook::Blue};
    }
}

// --- An option

void ListItem_FortuneOption::ShowNone() {
    _Info = nullptr;
    ShowPart(_Text_Lock, true);
    for (const Ref<Text>& label : {_Text_Title, _Text_Stat}) ShowPart(label, false);
    ShowPart(_Button_Lock, false);
    ShowPart(_TextEffect, false);
}
void ListItem_FortuneOption::SetListItem(const FortuneInfo& option, int line) {
    ShowNone();
    _Info = TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfo.Get(option.DataInfo.iIndex);
    if (!_Info) return;
    ShowPart(_Text_Lock, false);
    for (const Ref<Text>& label : {_Text_Title, _Text_Stat}) ShowPart(label, true);
    ShowPart(_Button_Lock, !option.bConfirmed);
    _Text_Title->SetText(LookOf(_Info->iType).Tag + _Info->str_StatName + "</color>");
    _Text_Stat->SetText(TextData_ItemInfo::GetStatData(_Info->iStat_index, _Info->iStat_Value));
    _bLock = option.bLock;
    ListArr = line;
    _Button_Lock->SetSprite(
        UIManager::instance->GetSprite(_bLock ? "Icon_Lock_Bundle" : "Icon_Unlock_Bundle", AtlasType::BundleUIAtlas));
}

void ListItem_FortuneOption::LockOption() {
    const Ref<UICon_Fortune> window = Window();
    const auto* steps = _Info ? Game().Dic_FortuneInfo.Find(window->_iMainTabIndex) : nullptr;
    if (!steps || !steps->Contains(window->_iSubTabIndex)) return;
    if (window->IsAuto()) return window->TellAuto();
    if (window->KeepsLocks()) return;
    Game().networkMain->SendFortuneLock(window->ActivePage(), window->_iMainTabIndex, window->_iSubTabIndex, ListArr);
}

// --- A page

void ListItem_FortunePreset::Created() {
    if (_PresetIndexText) _PresetIndexText->SetText(PresetText(_PresetIndex));
}
bool ListItem_FortunePreset::GetLock() const {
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
    Object().SetActive(_Info != nullptr);
    if (!_Info) return;
    _Text_Title->SetText(_Info->str_SetName);
    _Text_Stat->SetText(_Info->StatLines());
    for (int i = _Obj_SetEff.Count(); i < Colours; ++i) {
        const Ref<EffectEndEvent> effect = Game().OutPoolEffect_UI_ListItem(RowEffect::RedBox + i, _Tr_SetEff);
        if (!effect) return;
        if (const Ref<RectTransform> place = effect->Object().Rectangle()) place->SetAnchoredPosition({0, 10});
        effect->Object().SetActive(false);
        _Obj_SetEff.Add(&effect->Object());
    }
}
void ListItem_FortuneSetEff::SetEffectActive() {
    AllSetEffectOff();
    const int box = _Info ? LookOf(_Info->iSet_Type).Set : FortuneLook::None;
    if (_Obj_SetEff.Has(box)) ShowPart(_Obj_SetEff[box], true);
}
void ListItem_FortuneSetEff::AllSetEffectOff() {
    for (const Ref<SceneObject>& effect : _Obj_SetEff) ShowPart(effect, false);
}

// --- The picture

const List<Ref<SceneObject>>* FortuneEffectData::ColoursOf(int line) const {
    const List<Ref<SceneObject>>* const lines[] = {&_TopLineColorEff, &_LeftLineColorEff, &_RightLineColorEff};
    return line >= 0 && line < static_cast<int>(std::size(lines)) ? lines[line] : nullptr;
}

void FortuneEffectData::DarkenLines() {
    for (int line = 0; line < _LineName.Count(); ++line) DarkenLine(line);
}
void FortuneEffectData::DarkenLine(int line) {
    for (const Ref<SceneObject>& colour : *ColoursOf(line)) colour->SetActive(false);
    _LineName[line]->SetText("");
}
void FortuneEffectData::SetLineEffect(int option, int iLineNum) {
    const _TextData_FortuneInfo* row = TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfo.Get(option);
    if (!row) return;
    DarkenLine(iLineNum);
    _LineName[iLineNum]->SetText(row->str_StatName);
    const int glowing = LookOf(row->iType).Line;
    for (int colour = 0; colour < ColoursOf(iLineNum)->Count(); ++colour)
        if (colour == glowing || glowing == FortuneLook::All) SetLineColor(colour, iLineNum);
}
void FortuneEffectData::SetLineColor(int colour, int iLineNum) {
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
