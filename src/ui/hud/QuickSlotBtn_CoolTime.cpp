// Shows how long a shortcut can't be used. This only follows the game state, which decides what can be used.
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
#include "ui/items/ItemIcon_New.h"
#include "ui/items/LifeLeft.h"

namespace {
float InSeconds(int milliseconds) {
    return static_cast<float>(milliseconds) / 1000;
}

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
} // namespace

const Ref<Image>& QuickSlotBtn::Overlay(Cool cool) const {
    return cool == Own ? Image_OwnCool : cool == Type ? Image_TypeCool : Image_WholeCool;
}

void QuickSlotBtn::Enabled() {
    if (!Guarded("cool-down of a shortcut", [this] { SetCool(); })) Log::Info("SetCool 에러 발생");
}

bool QuickSlotBtn::HasOverlays() const {
    return Overlay(Own) && Overlay(Type) && Overlay(Whole);
}

void QuickSlotBtn::SetCool(const _TextData_SKillInfo_New* used) {
    if (!HasOverlays()) return Log::Info("이미지 에러");
    EndCovers(); // those of what was in the slot before
    const std::shared_ptr<QuickSlot_Info> slot = GameMain::Instance ? Game().quickSlotItem.Get(SlotNum) : nullptr;
    if (slot && slot->iType == SlotContent::Skill) CoverSkill(used);
    if (slot && slot->iType == SlotContent::Item) CoverItem();
}
void QuickSlotBtn::CoverSkill(const _TextData_SKillInfo_New* used) {
    if (HeldSkills::Row(SkillIndex)) return ShowSkillCool(HeldSkills::CoolDownsOf(SkillIndex), used);
    const _TextData_SKillInfo_New* first = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(SkillIndex);
    if (const auto twin = first ? LearnedTwin(*first) : nullptr)
        ShowSkillCool(HeldSkills::CoolDownsAsStored(*twin, first), used);
}
void QuickSlotBtn::CoverItem() {
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(ItemUnique);
    const _TextData_ItemInfo_New* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    if (!row) return;
    const auto left = Game().ItemCoolDownOf(item->index);
    if (left.RemainTime_Own > 0) StartCool(Own, left.RemainTime_Own, InSeconds(row->iItem_ReuseTime));
    if (left.RemainTime_Share > 0) StartCool(Type, left.RemainTime_Share, InSeconds(row->iItem_ReuseTime));
}

void QuickSlotBtn::ShowSkillCool(const HeldSkills::CoolDowns& waits, const _TextData_SKillInfo_New* used) {
    const auto show = [this](Cool cool, const HeldSkills::CoolDown& wait) {
        if (wait.Left() > 0) StartCool(cool, wait.Left(), wait.Length);
    };
    show(Own, waits.Own);
    show(Type, waits.Kind);
    const bool allWait = !used || used->MakesAllWait();
    if (waits.Whole.Left() > 0) StartCool(Whole, allWait ? waits.Whole.Left() : 0, waits.Whole.Length);
}

void QuickSlotBtn::StartCool(Cool cool, float fRemainCoolT, float fOriginCoolT) {
    Stop(coolRoutines[cool]);
    if (Object().ActiveInHierarchy()) Start(coolRoutines[cool], CoolDown(cool, fRemainCoolT, fOriginCoolT));
}

// Only one cool-down at a time shows its cover and its seconds: that of the skill or item itself, or else that of its
// group, or else the pause after any skill.
Routine QuickSlotBtn::CoolDown(Cool cool, float fRemainCoolT, float fOriginCoolT) {
    const Ref<Image> overlay = Overlay(cool);
    const auto isFirst = [this, cool] {
        for (const Cool earlier : {Own, Type})
            if (earlier < cool && coolRoutines[earlier].IsRunning()) return false;
        return true;
    };
    overlay->Object().SetActive(true);
    while (fRemainCoolT > 0) {
        if (!overlay->Object().ActiveSelf()) overlay->Object().SetActive(true);
        fRemainCoolT -= Clock::FrameTime();
        overlay->SetFillAmount(fOriginCoolT > 0 ? fRemainCoolT / fOriginCoolT : 1);
        overlay->SetEnabled(isFirst()); // several covers would hide the picture
        if (_Text_Time && isFirst()) _Text_Time->SetText(CoolSeconds(std::max(fRemainCoolT, 0.f)));
        co_await NextFixedStep();
    }
    overlay->Object().SetActive(false);
    overlay->SetFillAmount(0);
    if (_Text_Time && isFirst()) _Text_Time->SetText("");
}

void QuickSlotBtn::StopCoolTime() {
    EndCovers();
    ShowPart(_Text_RemainTime, false);
}
void QuickSlotBtn::EndCovers() {
    if (_Text_Time) _Text_Time->SetText("");
    for (Cool cool : {Own, Type, Whole}) {
        Stop(coolRoutines[cool]);
        coolRoutines[cool] = nullptr;
        if (!Overlay(cool)) continue;
        Overlay(cool)->SetFillAmount(0);
        Overlay(cool)->Object().SetActive(false);
    }
}

// --- How long an item still exists

void QuickSlotBtn::StartRemainTimeUpdate() {
    StopRemainTimeUpdate();
    if (Object().ActiveInHierarchy()) Start(remainTimeRoutine, UpdateRemainTime());
}
void QuickSlotBtn::StopRemainTimeUpdate() {
    Stop(remainTimeRoutine);
    remainTimeRoutine = nullptr;
}
Routine QuickSlotBtn::UpdateRemainTime() {
    while (true) {
        SetRemainTime();
        co_await Seconds(1);
    }
}

void QuickSlotBtn::SetRemainTime() {
    if (!_Text_RemainTime) return;
    const std::string left = ItemIcon ? LifeLeft(*ItemIcon) : "";
    ShowPart(_Text_RemainTime, !left.empty());
    if (!left.empty()) _Text_RemainTime->SetText(left);
}
