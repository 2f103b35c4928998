// Shows how long a shortcut can't be used. This only follows the game state, which decides what can be used.
//
// Of several waits a shortcut shows one: its own, then that of its kind, then the pause after any skill. The skill bar
// and the lists of skills show all of them and write the longest: CoolTimeImage::ShowSkill.
#include "ui/hud/QuickSlotBtn.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/TimeTexts.h"
#include "protocol/enums/BagActions.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CoolDown.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// An awakening skill keeps its place while it isn't learned. Its slot then shows the cool-down of a learned skill of
// the same kind.
std::shared_ptr<SkillData> LearnedTwin(const _TextData_SKillInfo_New& skill) {
    std::shared_ptr<SkillData> twin;
    for (const auto& [index, held] : Game().holdSkill) {
        const _TextData_SKillInfo_New* row = HeldSkills::Row(index);
        if (!row || !row->IsAwakening() || !skill.IsAwakening() ||
            row->Skill_Type_CoolTime != skill.Skill_Type_CoolTime)
            continue;
        if (!twin || twin->fEndTime_OwnCool < held->fEndTime_OwnCool) twin = held;
    }
    return twin;
}

HeldSkills::CoolDowns WaitsOfSkill(int skill) {
    if (HeldSkills::Row(skill)) return HeldSkills::CoolDownsOf(skill);
    const _TextData_SKillInfo_New* first = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    const std::shared_ptr<SkillData> twin = first ? LearnedTwin(*first) : nullptr;
    return twin ? HeldSkills::CoolDownsAsStored(*twin, first) : HeldSkills::CoolDowns();
}

HeldSkills::CoolDowns WaitsOfItem(uint64_t unique) {
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(unique);
    const _TextData_ItemInfo_New* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    if (!row) return {};
    const auto left = Game().ItemCoolDownOf(item->index);
    const float now = Clock::RealTime(), length = row->Pause();
    return {.Own = {now + left.RemainTime_Own, length}, .Kind = {now + left.RemainTime_Share, length}};
}
} // namespace

void QuickSlotBtn::Enabled() {
    if (!Guarded("cool-down of a shortcut", [this] { SetCool(); })) Log::Info("SetCool 에러 발생");
}

void QuickSlotBtn::SetCool() {
    if (!Image_OwnCool || !Image_TypeCool || !Image_WholeCool) return Log::Info("이미지 에러");
    Stop(coolRoutine);
    if (Object().ActiveInHierarchy()) Start(coolRoutine, CoolDown());
}
Routine QuickSlotBtn::CoolDown() {
    while (ShowFirstOf(Waits())) co_await NextFixedStep();
}

HeldSkills::CoolDowns QuickSlotBtn::Waits() const {
    const std::shared_ptr<QuickSlot_Info> slot = GameMain::Instance ? Game().quickSlotItem.Get(SlotNum) : nullptr;
    if (slot && slot->iType == SlotContent::Skill) return WaitsOfSkill(SkillIndex);
    if (slot && slot->iType == SlotContent::Item) return WaitsOfItem(ItemUnique);
    return {};
}

bool QuickSlotBtn::ShowFirstOf(const HeldSkills::CoolDowns& waits) {
    fRemainCoolT = 0;
    const auto show = [this](const Ref<Image>& cover, const HeldSkills::CoolDown& wait) {
        const bool isShown = fRemainCoolT <= 0 && wait.Left() > 0;
        if (isShown) {
            fRemainCoolT = wait.Left();
            fOriginCoolT = std::max(fRemainCoolT, wait.Length);
        }
        ShowPart(cover, isShown);
        FillCover(cover, isShown ? fRemainCoolT : 0, fOriginCoolT);
    };
    show(Image_OwnCool, waits.Own);
    show(Image_TypeCool, waits.Kind);
    show(Image_WholeCool, waits.Whole);
    WriteText(_Text_Time, fRemainCoolT > 0 ? TimeLeftText(fRemainCoolT, TimeForm::CoolDown) : "");
    return fRemainCoolT > 0;
}

void QuickSlotBtn::StopCoolTime() {
    Stop(coolRoutine);
    ShowFirstOf({});
    ShowPart(_Text_RemainTime, false);
}

// --- How long an item still exists

void QuickSlotBtn::StartRemainTimeUpdate() {
    remainTime.Start(*this, [this] { SetRemainTime(); });
}
void QuickSlotBtn::StopRemainTimeUpdate() {
    remainTime.Stop();
}
void QuickSlotBtn::SetRemainTime() {
    LifeLabel::Write(_Text_RemainTime, ItemIcon ? LifeLeft(*ItemIcon) : "");
}
