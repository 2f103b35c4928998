// What the table of the older tutorial can't say of a step: what has to be open, which control it points at, and how it
// knows that the player has used it.
#include "ui/older/tutorial/TutorialUIContainer.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Quests.h"
#include "map/MapObject.h"
#include "map/StepsBetween.h"
#include "protocol/enums/Settings.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Tutorial.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/settings/OlderSettings.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/OlderSkills.h"
#include "ui/older/skills/SkillListItem.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/skills/StatContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialSpots.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using enum enum_TutorialProcess;

namespace {
bool IsOnBar(int skill) {
    const auto& screen = UIManager::instance->BaseScreenUI_;
    return std::ranges::any_of(screen->QuickSlotUIContainer_->QuickSlotBtn,
                               [&](const Ref<QuickSlotBtn>& slot) { return slot->SkillIndex == skill; });
}
Ref<QuickSlotBtn> FreeSlot() {
    for (const Ref<QuickSlotBtn>& slot : UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_->QuickSlotBtn)
        if (slot->SkillIndex == 0 && slot->ItemUnique == 0 && slot->Object().ActiveInHierarchy()) return slot;
    return nullptr;
}

// The step points at an item in the bag. Only the one about selling points at its item in the shop.
bool IsBagRow(const _TextData_Tutorial& row) {
    return row.IsAboutThing() && row.iTutorial_Index != ToInt(ItemSell1);
}

// The item's cell in the shop, as long as the item can still be sold.
Ref<SceneObject> ToSell(uint64_t thing) {
    for (const auto& cell : Game().PlayUIManager_->NpcShopUIContainer_->InvenListItem_List)
        if (thing != 0 && cell->KeyUnique == thing && !IsShown(cell->Image_InActive)) return &cell->Object();
    return nullptr;
}
} // namespace

// --- Lessons

Ref<Component> TutorialUIContainer::ShopOf(enum_TutorialProcess first) {
    const PlayUIManager& root = *Game().PlayUIManager_;
    switch (first) {
    case SkillLearn0_Tab: return root.SkillShopUIContainer_;
    case ItemSell1:
    case ItemBuy1: return root.NpcShopUIContainer_;
    default: return nullptr;
    }
}
bool TutorialUIContainer::IsDue(const _TextData_Tutorial& first) const {
    PlayUIManager& root = *Game().PlayUIManager_;
    const enum_TutorialProcess step{first.iTutorial_Index};
    if (const Ref<Component> shop = ShopOf(step)) return IsShown(shop) && (step != ItemSell1 || ThingOf(first) != 0);
    const auto& story = Game().mainQuest;
    // these two lessons explain how to accept a quest; for all others it must be accepted already
    const bool isOffer = step == QuestAccept1 || step == QuestAccept3;
    return story && story->iQuestIndex == first.iTutorial_Quest && story->bProgress != isOffer &&
           !root.IsAnyWindowOpen() && UIManager::instance->list_EscapeUICon.Empty();
}

void TutorialUIContainer::LeaveTeacher() {
    if (enum_Process == SkillLearn3) Game().PlayUIManager_->SkillShopUIContainer_->Close();
}
void TutorialUIContainer::CloseOpened() {
    PlayUIManager& root = *Game().PlayUIManager_;
    const auto closeMenu = [&] {
        if (IsShown(root.TopRightUI_InnerMain)) root.InnerMainOff();
    };
    switch (enum_Process) {
    case Equip3:
    case ArmorEquip9:
    case GetEightStoneItemUse3:
    case ItemUse3:
        if (IsShown(root.InvenUIContainer_)) root.InvenUIContainer_->Close();
        closeMenu();
        break;
    case BuJeogCombine8: closeMenu(); break;
    case StatUp4:
        if (IsShown(root.EquipStatUIContainer_)) root.EquipStatUIContainer_->CallUIAllOff();
        break;
    case HorseEquip7: // the window of talismans has the mounts, too
        if (IsShown(root.BuJeogUIContainer_)) root.BuJeogUIContainer_->CallUIAllOff();
        break;
    case ItemSell3:
    case ItemBuy3:
        if (IsShown(root.NpcShopUIContainer_)) root.NpcShopUIContainer_->Close();
        break;
    default: return;
    }
    // so that windows which the player opens himself later stay open
    if (!isLeading) enum_Process = enum_TutorialProcess::None;
}

// --- Things in the bag

uint64_t TutorialUIContainer::ThingOf(const _TextData_Tutorial& row) const {
    for (const int index : row.List_Item) {
        const OlderItems::Row* kind = OlderItems::RowOf(index);
        if (!kind || kind->IsAboveOwnLevel()) continue;
        for (const auto& [unique, item] : Game().inventoryItems_New)
            if (item->index == index) return unique;
    }
    return 0;
}
Ref<SceneObject> TutorialUIContainer::BagRow(const _TextData_Tutorial& row) {
    const uint64_t thing = ThingOf(row);
    const Ref<::InvenUIContainer>& bag = Game().PlayUIManager_->InvenUIContainer_;
    if (thing == 0 || !IsShown(bag)) return nullptr;
    for (const auto& cell : bag->InvenListItem)
        if (cell->KeyUnique == thing) return &cell->Object();
    return nullptr;
}

// Chooses a skill that can be used, other than the last one, and if possible one that isn't on the bar yet.
Ref<SceneObject> TutorialUIContainer::ChooseSkill() {
    const Ref<::SkillUIContainer>& skills = Game().PlayUIManager_->SkillUIContainer_;
    if (!IsShown(skills)) return nullptr;
    const int before = chosenSkill;
    for (const bool isOnBar : {false, true})
        for (const auto& row : skills->SkillListItem) {
            const int skill = row->KeySkillIndex;
            const auto* kind = OlderSkills::Find(skill);
            if (!kind || kind->iSkill_Target == 0 || skill == before || !row->Object().ActiveInHierarchy() ||
                IsShown(row->Image_InActive) || IsOnBar(skill) != isOnBar)
                continue;
            chosenSkill = skill;
            return &row->Object();
        }
    return nullptr;
}

// --- Steps

// Makes the bag open at the item that this step is about.
void TutorialUIContainer::LetBagOpenFor(int step) const {
    const _TextData_Tutorial* row = TextData_Tutorial::Table().m_dicTextData_Tutorial.Get(step);
    if (!row || !IsBagRow(*row)) return;
    if (const auto thing = OlderItems::Find(ThingOf(*row)))
        Game().PlayUIManager_->SetStartNormalizedPosition(thing->index);
}
void TutorialUIContainer::Prepare(const _TextData_Tutorial& row) {
    const enum_TutorialProcess step = enum_Process;
    PlayUIManager& root = *Game().PlayUIManager_;
    MapObject::ShowTutorialProp(row.strTutorial_Prop);
    if (TutorialSpots::MenuButton(step) && !IsShown(root.TopRightUI_InnerMain)) {
        root.AllUIOff();
        root.InnerMainOn();
    }
    if (step == EightStone1 || step == BuJeogCombine1 || step == HorseMove) root.InnerMainOff();
    if (IsSliding()) // otherwise a press would take the skill off the bar again
        UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_->SetSlotStatus_Skill(0);
    if (IsBagRow(row) && !IsShown(root.InvenUIContainer_) && ThingOf(row) != 0) root.Show(root.InvenUIContainer_);
    if (!IsShown(root.InvenUIContainer_)) LetBagOpenFor(row.iTutorial_Index + 1);

    startTile = OwnCharacter()->finaltilexy;
    const QuickSettingUIContainer& settings = *root.QuickSettingUIContainer_;
    valueBefore = (step == ItemAutoUse3 ? settings.Slider_HP : settings.Slider_MP)->Value();
}

bool TutorialUIContainer::IsTimely() const {
    const Ref<PC> own = OwnCharacter();
    return enum_Process != HorseMove || (own && own->IsHorse());
}
bool TutorialUIContainer::IsSliding() const {
    return enum_Process == SkillRegist4 || enum_Process == SkillRegist7;
}

Ref<SceneObject> TutorialUIContainer::ChooseControl(const _TextData_Tutorial& row) {
    const Ref<SceneObject> found = ControlOf(row);
    return found && found->ActiveInHierarchy() ? found : nullptr;
}
Ref<SceneObject> TutorialUIContainer::ControlOf(const _TextData_Tutorial& row) {
    if (IsBagRow(row)) return BagRow(row);
    switch (enum_Process) {
    case SkillRegist2:
    case SkillRegist5: return ChooseSkill();
    case SkillRegist3:
    case SkillRegist6: usedSlot = FreeSlot(); return usedSlot ? &usedSlot->Object() : nullptr;
    case SkillRegist4:
    case SkillRegist7: return usedSlot && usedSlot->SkillIndex == chosenSkill ? &usedSlot->Object() : nullptr;
    case ItemSell1: return ToSell(ThingOf(row));
    default: return TutorialSpots::Of(enum_Process);
    }
}

// Whether the step's aim is reached. If the player has done it before, the step isn't shown at all.
bool TutorialUIContainer::IsDone(const _TextData_Tutorial& row) const {
    constexpr int Near = 2;
    const PlayUIManager& root = *Game().PlayUIManager_;
    const Ref<PC> own = OwnCharacter();
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    if (!own || !screen) return false;
    const bool hasMoved = StepsBetween(own->finaltilexy, startTile) >= Near;
    const auto isOn = [](const Ref<Toggle>& toggle) { return toggle && toggle->IsOn(); };
    const auto isMoved = [&](const Ref<Slider>& slider) { return slider->Value() != valueBefore; };
    switch (enum_Process) {
    case Equip2:
    case Equip3:
    case ArmorEquip2:
    case ArmorEquip3:
    case ArmorEquip4:
    case ArmorEquip5:
    case ArmorEquip6:
    case ArmorEquip7:
    case ArmorEquip8:
    case ArmorEquip9: return OlderItems::IsWorn(ThingOf(row));
    case LeeHwaClick: return IsShown(root.NpcTalkUIContainer_);
    case SkillLearn0: return IsShown(root.SkillShopUIContainer_);
    // there is a skill to learn on this tab already
    case SkillLearn0_Tab: return TutorialSpots::ToLearn(true) != nullptr;
    case CharOperation1:
    case CharOperation2:
    case HorseMove: return hasMoved;
    case HorseRide: return own->IsHorse();
    case AttackOperation2: return isOn(screen->Toggle_Attack);
    case AutoAttack1: return isOn(screen->Toggle_Auto);
    case SkillRegist3:
    case SkillRegist6: return chosenSkill != 0 && usedSlot && usedSlot->SkillIndex == chosenSkill;
    case SkillRegist4:
    case SkillRegist7:
        return usedSlot && usedSlot->SkillIndex == chosenSkill &&
               (usedSlot->bQuickSlotAuto || !usedSlot->bQuickSlotAuto_Able);
    case StatUp3: {
        const Ref<::StatContainer>& stats = root.EquipStatUIContainer_->StatContainer;
        return stats->Object().ActiveInHierarchy() && stats->remainBonus() == 0;
    }
    case ItemAutoUse2: return OlderSettings::ValueOf(QuickSetting_Option::HP) != 0;
    case ItemAutoUse4: return OlderSettings::ValueOf(QuickSetting_Option::MP) != 0;
    case ItemAutoUse3: return isMoved(root.QuickSettingUIContainer_->Slider_HP);
    case ItemAutoUse5: return isMoved(root.QuickSettingUIContainer_->Slider_MP);
    default: return false;
    }
}
