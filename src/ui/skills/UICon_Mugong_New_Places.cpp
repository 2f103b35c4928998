// Skills on the bars: the window asks the server, and takes over what the server says.
#include "ui/skills/UICon_Mugong_New.h"

#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/HeldSkills.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"

void UICon_Mugong_New::ClickPresetListItem(const Ref<ItemIcon_New>& listItem_Skill) {
    HeldSkills::Touch(listItem_Skill->UpOrCnt, Selected_SkillID);
}

static void PlayOnPlace(int place) {
    constexpr int Registered = 8;
    const Ref<QuickSlotUIContainer> bar = UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_;
    if (!bar || !bar->QuickSlotBtn.Has(place) || !bar->QuickSlotBtn[place]->ItemIcon) return;
    Game().OutPoolEffect_UI_ItemIcon_Set(Registered, &bar->QuickSlotBtn[place]->ItemIcon->Object(), Vector3::One,
                                         Vector3::Zero, Vector3::One * 90, true);
}

void UICon_Mugong_New::SetImage(int SlotNum, int type, int ProcessSkillIndex) {
    if (!HeldSkills::Row(ProcessSkillIndex)) return;
    GameMain& game = Game();
    switch (static_cast<CP_QuickSlot_Type>(type)) {
    case CP_QuickSlot_Type::Regist_ActiveSkill: {
        QuickSlot_Info& slot = *game.quickSlotItem[SlotNum];
        const int before = slot.iIndex;
        slot.RegistSkill(ProcessSkillIndex, 0);
        if (slot.iIndex != before && slot.iIndex != 0) PlayOnPlace(SlotNum);
        break;
    }
    case CP_QuickSlot_Type::Delete_ActiveSkill: game.quickSlotItem[SlotNum]->ToNone(); break;
    case CP_QuickSlot_Type::Regist_PassiveSkill: game.quickSlotPassiveSkill.Set(SlotNum, ProcessSkillIndex); break;
    case CP_QuickSlot_Type::Delete_PassiveSkill: game.quickSlotPassiveSkill.Set(SlotNum, 0); break;
    default: break;
    }
    UIManager::instance->BaseScreenUI_->UpdateBaseScreenUI();
    _MugongCon_SkillInfo->Update_QuickSlotPreSetChange();
    _MugongCon_SkillInfo->Close();
}

bool UICon_Mugong_New::NeedInteract_QuickSlotSkill(int SkillSlot) {
    return _MugongCon_SkillInfo->NeedInteract_QuickSlotSkill(SkillSlot);
}
bool UICon_Mugong_New::NeedInteract_QuickSlotItem(int SkillSlot, int& SkillIndex) {
    return _MugongCon_SkillInfo->NeedInteract_QuickSlotItem(SkillSlot, SkillIndex);
}
void UICon_Mugong_New::Click_QuickSlotSkill(int SkillSlot) {
    _MugongCon_SkillInfo->Click_QuickSlotSkill(SkillSlot);
}
void UICon_Mugong_New::Update_QuickSlotPreSetChange() {
    _MugongCon_SkillInfo->Update_QuickSlotPreSetChange();
}
