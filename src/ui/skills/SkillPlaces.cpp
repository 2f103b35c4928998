#include "ui/skills/SkillPlaces.h"

#include "engine/ui/ShowPart.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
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

void UpdateTabBadge(const List<Ref<SceneObject>>& dots, int skill,
                    const std::function<int(const _TextData_SKillInfo_New&)>& tabOf) {
    const auto tabWith = [&](int each) {
        const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(each, 1);
        return row ? tabOf(*row) : -1;
    };
    const int tab = tabWith(skill);
    if (!dots.Has(tab)) return;
    bool isNew = false;
    for (int each : NewSkills::All().Keys()) isNew = isNew || (NewSkills::HasDot(each) && tabWith(each) == tab);
    ShowPart(dots[tab], isNew);
}

void ShowOn(ItemIcon_New& icon, int skill) {
    if (HeldSkills::Row(skill))
        icon.SetSkill(skill, 0);
    else
        icon.SetItemIcon(nullptr);
}

using Request = CP_QuickSlot_Type;
void AskForPlace(int skill, int serversPlace, Request request) {
    Game().networkMain->SendRegistQuickSlot(skill, serversPlace, 0, ToInt(request));
}
void EmptyPassive(int serversPlace) {
    if (const int skill = Game().quickSlotPassiveSkill.Get(serversPlace); skill != 0)
        AskForPlace(skill, serversPlace, Request::Delete_PassiveSkill);
}
void LeavePassive(int skill) {
    for (const auto& [place, holds] : Game().quickSlotPassiveSkill)
        if (holds == skill) return EmptyPassive(place);
}
void PressPlace(int skill, int place) {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(skill);
    if (!held) return;
    const bool isThere = HeldSkills::OnPlace(place) == skill;
    if (place < HeldSkills::ActivePlaces) {
        const int active = SkillBars::FirstPlace + place;
        if (Game().quickSlotItem.Contains(active))
            AskForPlace(skill, active, isThere ? Request::Delete_ActiveSkill : Request::Regist_ActiveSkill);
        return;
    }
    if (held->iSkillLevel < DEFINE::SKILL_LV_CAN_PASSIVLIZE) return ToastWords("UI.SKILL.NotEnoughLevel");
    const int passive = place - HeldSkills::ActivePlaces;
    if (!Game().quickSlotPassiveSkill.Contains(passive)) return;
    if (isThere) return EmptyPassive(passive);
    LeavePassive(skill);
    AskForPlace(skill, passive, Request::Regist_PassiveSkill); // replaces what lies there
}

void MarkOnScreen(int skill) {
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlotStatus_Skill(skill);
    if (const auto bar = QuickSlotUIContainer_Skill::OfScreen()) bar->SetSlotStatus_Skill(skill);
}

} // namespace SkillPlaces
