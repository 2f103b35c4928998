/*
 * Translates between the windows' places and the server's numbers, and asks the server to put
 * skills on the bars or take them off. PressPlace tells active from passive places by the number;
 * passive ones go on to Regist_PassiveSkill or Remove_PassiveSkill. These requests meet in
 * AskForPlace, which converts the place last, so the rest of the code counts as the windows do.
 * The remaining functions choose columns, tab dots, icons and marks for display.
 */
#include "ui/skills/SkillPlaces.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/rules/HeldSkills.h"
#include "game/state/NewSkills.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/enums/Settings.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/items/ItemIcon_New.h"

namespace SkillPlaces {

std::optional<SkillColumn> ColumnOf(SkillType_New type) {
    switch (type) {
    case SkillType_New::Attack:
    case SkillType_New::Tranning: return SkillColumn::Attacks; // training skills count as attacks
    case SkillType_New::Special: return SkillColumn::Specials;
    case SkillType_New::ETC: return SkillColumn::Others;
    default: return std::nullopt;
    }
}
// Specials is 1, so it gets the second place of every page and the second pair of passive places.
InColumn PlacesOf(SkillColumn column) {
    const int number = ToInt(column), firstPassive = HeldSkills::ActivePlaces + SkillBars::PlacesOfPair * number;
    InColumn places;
    for (int page = 0; page < SkillBars::Pages; ++page) places.Active.Add(SkillBars::PlacesOnPage * page + number);
    for (int i = 0; i < SkillBars::PlacesOfPair; ++i) places.Passive.Add(firstPassive + i);
    return places;
}

void ShowTabDots(const List<Ref<SceneObject>>& dots, const std::function<int(const _TextData_SKillInfo_New&)>& tabOf) {
    std::set<int> tabs;
    for (int skill : NewSkills::All().Keys()) {
        const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, 1);
        const int tab = row ? tabOf(*row) : -1;
        tabs.insert(tab);
        // A missing row gives -1, which is below any count, so row isn't null inside this branch.
        if (tab >= dots.Count())
            Log::Error("스킬 타입과 탭의 길이가 맞지 않음 확인 InnerTextData.iSkill_Type : {} / Maintap_Check.길이{}",
                       EnumName(row->_SkillDetailType), dots.Count());
    }
    // Goes through all dots, so those without new skills are hidden again. A tab of -1 matches
    // none.
    for (int i = 0; i < dots.Count(); ++i) ShowPart(dots[i], tabs.contains(i));
}

void ShowOn(ItemIcon_New& icon, int skill) {
    if (HeldSkills::Row(skill))
        icon.SetSkill(skill, 0);
    else
        icon.SetItemIcon(nullptr);
}

using Request = CP_QuickSlot_Type;
// The server counts active skills from SkillBars::FirstPlace, and passive ones from 0.
static int ServersPlace(int place) {
    // The first passive place, numbered ActivePlaces in the windows, becomes 0 for the server.
    return place < HeldSkills::ActivePlaces ? SkillBars::FirstPlace + place : place - HeldSkills::ActivePlaces;
}
static void AskForPlace(int skill, int place, Request request) {
    Game().networkMain->SendRegistQuickSlot(skill, ServersPlace(place), 0, ToInt(request));
}

static void Regist_PassiveSkill(int skill, int place, bool emptiesFirst) {
    // A passive skill can only be in one place.
    for (int other = HeldSkills::ActivePlaces; other < HeldSkills::ActivePlaces + SkillBars::PassivePlaces; ++other)
        if (HeldSkills::OnPlace(other) == skill) Remove_PassiveSkill(other);
    // Has to be sent before the new skill is registered, or it would take off the wrong one.
    if (emptiesFirst) Remove_PassiveSkill(place);
    Log::Info("패시브 스킬 등록 시도 Slot : {}   Index :  {}", ServersPlace(place), skill);
    AskForPlace(skill, place, Request::Regist_PassiveSkill);
}
void Remove_PassiveSkill(int place) {
    const int skill = place < HeldSkills::ActivePlaces ? 0 : HeldSkills::OnPlace(place);
    // An empty place holds 0 and needs no request.
    if (skill != 0) AskForPlace(skill, place, Request::Delete_PassiveSkill);
}

void PressPlace(int skill, int place, bool emptiesFirst) {
    if (!HeldSkills::Find(skill)) return;
    const bool isThere = HeldSkills::OnPlace(place) == skill;
    if (place < HeldSkills::ActivePlaces) {
        // A press on a place that the game has no entry for is ignored.
        if (Game().quickSlotItem.Contains(ServersPlace(place)))
            AskForPlace(skill, place, isThere ? Request::Delete_ActiveSkill : Request::Regist_ActiveSkill);
        return;
    }
    if (!HeldSkills::CanBePassive(skill)) return ToastWords("UI.SKILL.NotEnoughLevel");
    if (!Game().quickSlotPassiveSkill.Contains(ServersPlace(place))) return;
    // Without this, Regist_PassiveSkill would take the skill off and put it straight back.
    if (isThere) return Remove_PassiveSkill(place);
    Regist_PassiveSkill(skill, place, emptiesFirst);
}

void MarkOnScreen(int skill) {
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    // Either bar can be absent, so each is checked on its own.
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlotStatus_Skill(skill);
    if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetSlotStatus_Skill(skill);
}

} // namespace SkillPlaces
