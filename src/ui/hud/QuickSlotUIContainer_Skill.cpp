#include "ui/hud/QuickSlotUIContainer_Skill.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/records/Skills.h"
#include "handlers/NetworkProcess.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/SkillTargets.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/HeldSkills.h"
#include "ui/skills/MugongCon_SkillInfo.h"
#include "ui/skills/UICon_Mugong.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(QuickSlotBtn_Skill, AutoUseSlot,
          FIELDS(ItemIcon, Image_Bg, Image_Eff, Image_Release, Image_Auto_Possible, Image_Auto_OnBar, Image_OwnCool,
                 Image_TypeCool, Image_WholeCool),
          ACTIONS(ClickSlot))
COMPONENT(QuickSlotUIContainer_Skill, Component, FIELDS(QuickSlotBtn, Page_01), ACTIONS())

// --- The places

void QuickSlotBtn_Skill::ClickSlot() {
    const Ref<UICon_Mugong> older = UIManager::instance->Find<UICon_Mugong>(enum_UICon::UICon_Mugong);
    if (older && older->_MugongCon_SkillInfo->NeedInteract_QuickSlotSkill(SlotNum))
        return older->_MugongCon_SkillInfo->Click_QuickSlotSkill(SlotNum);
    const Ref<UICon_Mugong_New> window = UIManager::instance->Find<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New);
    if (window && window->NeedInteract_QuickSlotSkill(SlotNum)) return window->Click_QuickSlotSkill(SlotNum);
    if (const auto bar = Object().GetComponentInParent<QuickSlotUIContainer_Skill>()) bar->ClickSlot(this, true);
}

void QuickSlotBtn_Skill::Enabled() {
    if (GameMain::Instance) SetCool();
}

void QuickSlotBtn_Skill::SetCool() {
    const std::shared_ptr<SkillData> held = SkillIndex != 0 ? Game().holdSkill.Get(SkillIndex) : nullptr;
    const _TextData_SKillInfo_New* row = HeldSkills::RaisedRow(SkillIndex);
    if (!row || !Object().ActiveInHierarchy()) return;
    auto start = [&, now = Clock::RealTime()](const Ref<Image>& overlay, float end, float length) {
        if (overlay && now < end) Start(CoolDown(overlay, end - now, length));
    };
    start(Image_OwnCool, held->fEndTime_OwnCool, static_cast<float>(row->Skill_Own_CoolTime) / 1000);
    start(Image_TypeCool, held->fEndTime_TypeCool, static_cast<float>(row->Skill_Type_CoolTime) / 1000);
    start(Image_WholeCool, held->fEndTime_WholeCool, 1);
}

Routine QuickSlotBtn_Skill::CoolDown(Ref<Image> overlay, float remaining, float length) {
    overlay->Object().SetActive(true);
    while (remaining > 0) {
        remaining -= Clock::FrameTime();
        overlay->SetFillAmount(length > 0 ? remaining / length : 1);
        co_await NextFixedStep();
    }
    overlay->Object().SetActive(false);
    overlay->SetFillAmount(0);
}

void QuickSlotBtn_Skill::AutoOn() {
    if (bQuickSlotAuto_Able && !bQuickSlotAuto) Game().networkMain->QuickSlotAuto(1, SlotNum + FirstNumber);
}
void QuickSlotBtn_Skill::AutoOff() {
    if (bQuickSlotAuto_Able && bQuickSlotAuto) Game().networkMain->QuickSlotAuto(0, SlotNum + FirstNumber);
}
void QuickSlotBtn_Skill::SetAutoOn() {
    bQuickSlotAuto = true;
    ShowPart(Image_Auto_Possible, false);
    ShowPart(Image_Auto_OnBar, true);
    Sink(true);
}
void QuickSlotBtn_Skill::SetAutoOff(bool) {
    bQuickSlotAuto = false;
    ShowPart(Image_Auto_Possible, true);
    ShowPart(Image_Auto_OnBar, false);
    Sink(false);
}
void QuickSlotBtn_Skill::Sink(bool down) {
    if (isDown == down) return;
    isDown = down;
    const Ref<RectTransform> place = GetComponent<RectTransform>();
    place->SetAnchoredPosition(place->AnchoredPosition() + Vector2{0, down ? -10.f : 10.f});
}

// --- The bar

void QuickSlotUIContainer_Skill::SetSlot() {
    SlotInit();
    for (int key : Game().quickSlotSkill.Keys()) SetEachSlot(key);
}

void QuickSlotUIContainer_Skill::SlotInit() {
    for (int i = 0; i < QuickSlotBtn.Count(); ++i) {
        QuickSlotBtn_Skill& slot = *QuickSlotBtn[i];
        if (slot.ItemIcon) slot.ItemIcon->Init();
        ShowPart(slot.Image_Bg, true);
        slot.SlotNum = i;
        ShowPart(slot.Image_Release, false);
        if (iSkillSelectedIndex == 0) ShowPart(slot.Image_Eff, false);
    }
}

void QuickSlotUIContainer_Skill::SetEachSlot(int key) {
    const std::shared_ptr<QuickSlot_Info_Skill> info = Game().quickSlotSkill.Get(key);
    if (!info || !QuickSlotBtn.Has(key)) return;
    QuickSlotBtn_Skill& slot = *QuickSlotBtn[key];
    const bool isHeld = info->iSkill_Index != 0 && Game().holdSkill.Contains(info->iSkill_Index);
    ShowPart(slot.Image_Bg, !isHeld);
    ShowPart(slot.ItemIcon, isHeld);
    if (!isHeld) return;
    slot.SlotNum = key;
    slot.SkillIndex = info->iSkill_Index;
    if (slot.ItemIcon) slot.ItemIcon->SetSkill(info->iSkill_Index, 0, 1);
    slot.bQuickSlotAuto_Able = true;
    if (info->iAutoUse != 0)
        slot.SetAutoOn();
    else
        slot.SetAutoOff(false);
}

void QuickSlotUIContainer_Skill::SetCool() {
    for (const Ref<QuickSlotBtn_Skill>& slot : QuickSlotBtn) slot->SetCool();
}

void QuickSlotUIContainer_Skill::SetSlotStatus_Skill(int skillIndex) {
    iSkillSelectedIndex = skillIndex;
    for (const Ref<QuickSlotBtn_Skill>& slot : QuickSlotBtn) ShowPart(slot->Image_Eff, skillIndex != 0);
}

void QuickSlotUIContainer_Skill::ClickSlot(const Ref<QuickSlotBtn_Skill>& slot, bool bUserClick) {
    GameMain& game = Game();
    PlayerControl& control = *game.playerControl;
    if (control.IsLock() || control.IsStun() || slot->SkillIndex == 0 || game.bInvisibleMode) return;
    const std::shared_ptr<SkillData> held = game.holdSkill.Get(slot->SkillIndex);
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const _TextData_SKillInfo_New* row = held ? skills.GetBasicSkillData(slot->SkillIndex, held->iSkillLevel) : nullptr;
    const Ref<PC> own = game._FieldObjectManage->GetMyPC();
    if (!row || row->iSkill_Target == 0 || !own) return;
    if (slot->SlotNum / SlotsOnPage != game.selectedQuickSlot_Skill || !game.SkillCoolCheck(slot->SkillIndex)) return;
    Ref<Clickable> clicked = control.GetClickedTarget();
    if (!bUserClick && row->IsBuffTypeSkill()) {
        if (own->dicApplyBuff.Contains(row->iSkill_Index)) return;
        clicked = own;
    }
    auto refuse = [&](const char* key) {
        if (bUserClick) SimpleAlarmManager::Toast(GameMain::GetTranslationFile(key));
    };
    const Ref<Clickable> target = skills.GetSkillTarget_New(clicked, *row, bUserClick);
    if (!target) return refuse("SYSTEM.ERROR.SKILL.NEED_TARGET");
    if (!SkillTargets::IsAllowed(target)) return;
    if (row->IsAttackTypeSkill()) {
        game.i32_ToBeUsedAtkSID = row->iSkill_Index;
        if (bUserClick) control.AttackToggle_New(true);
    } else if (control.CheckDistance(target, row->Skill_RangeTile))
        game.networkProcess->SendSkill(target, slot->SkillIndex, -1);
    else
        return refuse("SYSTEM.ERROR.SKILL.NO_TARGET_IN_RANGE");
    if (game.UIClickEffManager_) game.UIClickEffManager_->UIEffect(&slot->Object());
}
