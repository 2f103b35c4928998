/*
 * Joins the panel of the chosen skill to the places where skills can lie. The choice isn't stored
 * here: Chosen() asks the panel, so opening or closing it changes what the next press on a place
 * does. Places share one running number, the active ones of all presets first and the passive ones
 * after them; Click_PreSetSkill and Click_PassiveSkill get a number from 0 and convert it. The
 * handlers of places and tabs don't repaint; the Update methods and SetBottonCon do that from the
 * game's data.
 */
#include "ui/older/skills/MugongCon_SkillInfo.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/SkillBars.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/skills/MugongCon_Detail_Info.h"
#include "ui/older/skills/UICon_Mugong.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "ui/skills/SkillPlaces.h"

#include <array>

COMPONENT(SkillInfo_Single, Component, FIELDS(skillIcon, Text_SkillName, Text_SkillLV), ACTIONS())
COMPONENT(MugongCon_SkillInfo, Component,
          FIELDS(Detail_Info, Text_PreSetTab, Text_PassiveEffect, Text_PassiveBonus, Image_Selelted_PreSetTab,
                 SkillInfo, SkillIcon_Passive, PassiveSeletedItem1, PassiveSeletedItem2),
          ACTIONS(ClickPreSetTab, Click_PreSetSkill, Click_PassiveSkill, Click_PassiveSkillBonus))

// Shown on an empty place of a preset: the type of skill that belongs there.
static constexpr std::array WordsOfPlaces{"UI.MUGONG.PLACE.1", "UI.MUGONG.PLACE.2", "UI.MUGONG.PLACE.3"};
static constexpr const char* Pale = "#8A8172"; // their colour

// Reads the row of level 1, so the type is found whether or not the player has learned the skill.
// Empty when the table lacks the skill.
static std::optional<SkillColumn> ColumnOfSkill(int skill) {
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, 1);
    return row ? SkillPlaces::ColumnOf(row->_SkillDetailType) : std::nullopt;
}

void SkillInfo_Single::Set(int iSkillIndex) {
    const _TextData_SKillInfo_New* row = HeldSkills::Row(iSkillIndex);
    SkillPlaces::ShowOn(*skillIcon, iSkillIndex);
    Text_SkillName->SetText(row ? row->Skill_Name : "");
    Text_SkillLV->SetText(row ? LevelText(row->iSkill_Level, LevelForm::Spaced) : "");
}

// --- The chosen skill

int MugongCon_SkillInfo::Chosen() const {
    return Detail_Info->Selected_SkillID();
}

// The panel opens first, because it decides what Chosen() returns. For a skill that isn't learned,
// nothing is marked here.
void MugongCon_SkillInfo::ClickSkillListItem(int SkillIndex) {
    Detail_Info->Open(SkillIndex);
    if (!HeldSkills::Find(SkillIndex)) return;
    const std::optional<SkillColumn> column = ColumnOfSkill(SkillIndex);
    if (!column) return MugongCon_Detail_InfoClosed();
    if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetSlotStatus_Skill(SkillIndex, column);
    const List<int> passive = SkillPlaces::PlacesOf(*column).Passive;
    // The first frame takes the second place of the pair. Both indexes are read without a check,
    // so a column needs two passive places.
    const std::pair<const Ref<SceneObject>&, int> frames[]{{PassiveSeletedItem1, passive[1]},
                                                           {PassiveSeletedItem2, passive[0]}};
    for (const auto& [frame, place] : frames) {
        // Icons count from 0, places go on from the active ones: place ActivePlaces + 3 has icon
        // 3.
        const int icon = place - HeldSkills::ActivePlaces;
        if (!frame || !SkillIcon_Passive.Has(icon)) continue;
        // The same frame moves from icon to icon, so scale and stretch are set again after each
        // change of parent.
        frame->SetParent(&SkillIcon_Passive[icon]->Object(), Keep::Local);
        frame->SetLocalScale(Vector3::One);
        frame->Rectangle()->Stretch();
        frame->SetActive(HeldSkills::CanBePassive(SkillIndex));
    }
}
void MugongCon_SkillInfo::MugongCon_Detail_InfoClosed() {
    ShowPart(PassiveSeletedItem1, false);
    ShowPart(PassiveSeletedItem2, false);
    if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetSlotStatus_Skill(0);
    if (const auto window = UIManager::instance->Find<UICon_Mugong>(enum_UICon::UICon_Mugong))
        window->Select_ListItem(nullptr);
}
void MugongCon_SkillInfo::Close() {
    Detail_Info->Close();
}
// The preset comes first, as it renews the number that OverAllPresets counts with. The panel is
// opened again with the same skill to renew its lines; if the skill is no longer learned, Open
// closes it.
void MugongCon_SkillInfo::UpdateInfo() {
    Update_QuickSlotPreSetChange();
    Update_SelectedQuickSlot_PassiveSkill();
    SetBottonCon();
    if (const int skill = Chosen(); skill != 0) Detail_Info->Open(skill);
}

// --- Presets

void MugongCon_SkillInfo::ClickPreSetTab(int TabNum) {
    // TabNum may equal the count, since it starts at 1: with three tabs, 3 passes and is sent as
    // 2, while 4 is only logged.
    if (TabNum > Text_PreSetTab.Count() || TabNum > Image_Selelted_PreSetTab.Count())
        return Log::Warning("스킬 탭 오브젝트 등록 상태 확인 요망 TabNum {}    ", TabNum);
    Game().networkMain->SendSelectSkillPreSet(TabNum - 1, SkillBars::PageOfBar);
}
void MugongCon_SkillInfo::Update_QuickSlotPreSetChange() {
    // Must be set before the loop, which counts from it. With three places to a preset, place 1 of
    // preset 2 is 1 + 3 * 2 = 7.
    iSeletedPreSetTab = Game().selectedQuickSlot_Skill;
    PaintTabs(Text_PreSetTab, Image_Selelted_PreSetTab, iSeletedPreSetTab);
    for (int i = 0; i < SkillInfo.Count(); ++i) {
        const int skill = HeldSkills::OnPlace(OverAllPresets(i));
        SkillInfo[i]->Set(skill);
        // Set has just emptied the name of a free place, so the hint must be written after it. The
        // call of at() throws for a free place beyond the third: more places need more words.
        if (!HeldSkills::Row(skill))
            SkillInfo[i]->Text_SkillName->SetText(
                TextColours::RichTextColor(Pale, Words(WordsOfPlaces.at(static_cast<size_t>(i)))));
    }
}

bool MugongCon_SkillInfo::NeedInteract_QuickSlotSkill(int SkillSlot) const {
    const _TextData_SKillInfo_New* row = HeldSkills::Row(Chosen());
    if (!row) return false;
    const std::optional<SkillColumn> column = SkillPlaces::ColumnOf(row->_SkillDetailType);
    return column && SkillPlaces::PlacesOf(*column).Active.Contains(SkillSlot);
}
void MugongCon_SkillInfo::Click_PreSetSkill(int Num) {
    Click_QuickSlotSkill(OverAllPresets(Num));
}
bool MugongCon_SkillInfo::IsChoosing() const {
    return HeldSkills::Find(Chosen()) != nullptr;
}
void MugongCon_SkillInfo::Click_QuickSlotSkill(int SkillSlot) {
    const int wanted = Chosen(), there = HeldSkills::OnPlace(SkillSlot);
    // Stands before the test of fit, so taking a skill off never depends on its type.
    if (wanted == 0 || wanted == there) return SkillPlaces::PressPlace(there, SkillSlot); // takes it off
    if (NeedInteract_QuickSlotSkill(SkillSlot)) return SkillPlaces::PressPlace(wanted, SkillSlot);
    if (HeldSkills::Row(wanted)) // nothing is said of a skill that isn't learned
        ToastWords("MugongCon_SkillInfo.NeedInteract_QuickSlotSkill.264.68");
}

// --- Skills on passive places

void MugongCon_SkillInfo::Click_PassiveSkill(int Num) {
    // The reverse of the step in ClickSkillListItem: button 0 is the first place behind the active
    // ones.
    const int place = HeldSkills::ActivePlaces + Num, wanted = Chosen();
    if (wanted == 0) return SkillPlaces::Remove_PassiveSkill(place);
    const std::optional<SkillColumn> column = ColumnOfSkill(wanted);
    // A place of the wrong type is only logged; unlike on the active places, the player sees no
    // toast.
    if (!column || !SkillPlaces::PlacesOf(*column).Passive.Contains(place)) return Log::Info("잘못된 타입 선택");
    constexpr bool EmptiesFirst = true;
    SkillPlaces::PressPlace(wanted, place, EmptiesFirst);
}
void MugongCon_SkillInfo::Click_PassiveSkillBonus(int i) {
    MugongCon_SkillInfo_New::SelectPassiveSkillBonus(i);
}
void MugongCon_SkillInfo::Update_SelectedQuickSlot_PassiveSkill() {
    PaintTabs(Text_PassiveBonus, List<Ref<SceneObject>>(), Game().selectedQuickSlot_PassiveSkill);
}
void MugongCon_SkillInfo::SetBottonCon() {
    for (int i = 0; i < Text_PassiveEffect.Count(); ++i) Text_PassiveEffect[i]->SetText(HeldSkills::GivenByPair(i));
    // This list holds passive places alone, so it is read from 0, without adding ActivePlaces.
    for (int i = 0; i < SkillIcon_Passive.Count(); ++i)
        SkillPlaces::ShowOn(*SkillIcon_Passive[i], Game().quickSlotPassiveSkill.Get(i));
}
