// Which control each step of the older tutorial points at, and how it knows that the player has used it.
#include "ui/older/tutorial/TutorialUIContainer.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "map/MapObject.h"
#include "map/StepsBetween.h"
#include "protocol/enums/OlderWindows.h"
#include "protocol/enums/Settings.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Tutorial.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "ui/older/quests/OlderQuestRows.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/settings/OlderSettings.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/OlderSkills.h"
#include "ui/older/skills/SkillListItem.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/skills/StatContainer.h"
#include "ui/older/stones/EightStoneRows.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialSteps.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using enum enum_TutorialProcess;

namespace {
using Spot = Ref<SceneObject>;

template <typename Part>
Spot In(const Ref<Part>& window, const char* name) {
    return window && window->Object().ActiveInHierarchy() ? window->Object().FindBelow(name) : nullptr;
}
template <typename Part>
Spot ObjectOf(const Ref<Part>& part) {
    return part ? Spot(&part->Object()) : nullptr;
}
Spot ObjectOf(const Spot& object) {
    return object;
}
template <typename Rows>
Spot At(const Rows& rows, int place) {
    return rows.Has(place) ? ObjectOf(rows[place]) : nullptr;
}
template <typename Rows>
Spot FirstShown(const Rows& rows) {
    for (const auto& row : rows)
        if (row && row->Object().ActiveInHierarchy()) return &row->Object();
    return nullptr;
}
Spot Around(const Spot& mark) {
    return mark ? mark->Parent() : nullptr;
}

// The answer that goes on, of whatever asks just now.
Spot Yes() {
    const PlayUIManager& root = *Game().PlayUIManager_;
    if (const Spot yes = In(root.ConfirmManager_, "Button_Confirm")) return yes;
    if (const Spot yes = In(root.ConfirmManager2_, "Button_Type1_Confirm")) return yes;
    if (const Spot yes = In(UIManager::instance->Find<UICon>(enum_UICon::UICon_Confirm_Cost), "Button_Confirm"))
        return yes;
    return SceneObject::Find("RightBtn");
}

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

// Of what the teacher shows, the first that the character hasn't learned.
Spot ToLearn(bool hasBook) {
    for (const auto& skill : Game().PlayUIManager_->SkillShopUIContainer_->SkillShopListItem)
        if (skill->Object().ActiveInHierarchy() && !IsShown(skill->Image_Already) &&
            (!hasBook || IsShown(skill->Text_ItemHold)))
            return &skill->Object();
    return nullptr;
}

// Where the button is that opens the older windows, or one in their menu.
const char* MenuButtonOf(enum_TutorialProcess step) {
    switch (step) {
    case ArmorEquip1:
    case GetEightStoneItemUse1:
    case ItemUse1:
    case Upgrade1:
    case Gathering3: return "Older_Bag";
    case StatUp1:
    case HorseEquip1:
    case Equip1: return "Older_Gear";
    case SkillRegist1: return "Older_Skills";
    case AttackOperation2: return "Button_Type2_Attack";
    case AutoAttack1: return "Button_Type2_Auto";
    case ItemAutoUse1: return "Older_Potion";
    case EightStone2: return "Older_Stones";
    case HorseEquip5:
    case BuJeogCombine2: return "Older_Talismans";
    case HorseRide: return "Older_Ride";
    case AreaQuest1: return "Older_Quests";
    default: return nullptr;
    }
}
// What the map shows meanwhile.
const char* PropOf(enum_TutorialProcess step) {
    switch (step) {
    case LeeHwaClick: return "_Tuto_Leehwa";
    case CharOperation1: return "_Tuto_TileZoneUI";
    case AttackOperation1: return "_Tuto_Tree";
    case SkillLearn0: return "_Tuto_KangYun";
    case HorseMove: return "_Tuto_TileZoneUI_Horse";
    default: return "";
    }
}
// The control of these is a thing in the bag, which is put on or used.
bool IsWearing(enum_TutorialProcess step) {
    return step >= Equip2 && step <= ArmorEquip9;
}
bool IsBagRow(enum_TutorialProcess step) {
    return IsWearing(step) || step == GetEightStoneItemUse2 || step == GetEightStoneItemUse3 || step == ItemUse2 ||
           step == ItemUse3 || step == Upgrade2 || step == Gathering4 || step == Gathering5;
}

// --- The control of a step in each kind of window; none for steps of others

Spot OnScreen(enum_TutorialProcess step, const PlayUIManager& root) {
    switch (step) {
    case QuestAccept1:
    case QuestAccept3:
    case QuestMove1:
    case QuestMove2_1:
    case Gathering1: return FirstShown(root.LeftTabUIContainer_->ListItem_LeftTabUI);
    case QuestAccept2:
    case QuestAccept4:
    case QuestMove2:
    case QuestMove2_2:
    case Gathering2:
    case SkillLearn3: return Yes();
    case CharOperation2: return SceneObject::Find("Joystick");
    case EightStone1:
    case BuJeogCombine1: return ObjectOf(root.MainUIContainer_->Image_Menu);
    case MiniMapUse1: return ObjectOf(root.MiniMapContainer_->InnerContainer);
    default: return nullptr;
    }
}
Spot InGearAndBag(enum_TutorialProcess step, const PlayUIManager& root) {
    switch (step) {
    case StatUp2: return root.EquipStatUIContainer_->Button_Stat;
    case StatUp3: return In(root.EquipStatUIContainer_, "StatControlContainer");
    case StatUp4: return In(root.EquipStatUIContainer_, "Button_Decision");
    case HorseEquip2: return In(root.EquipStatUIContainer_, "Older_Mounts");
    case HorseEquip4:
        for (const auto& place : root.EquipStatUIContainer_->EquipContainer->Button_Equip)
            if (place->ItemEquipPos == ItemEquipPos::horse) return &place->Object();
        return nullptr;
    case GetEightStoneItemUse4:
    case Gathering6: return In(root.InvenUIContainer_, "Close_Bag");
    case Upgrade3: return ObjectOf(root.ItemDetailUIContainer_->Button_Upgrade);
    default: return nullptr;
    }
}
Spot InSkills(enum_TutorialProcess step, const PlayUIManager& root) {
    const auto& teacher = root.SkillShopUIContainer_;
    switch (step) {
    case SkillRegist8: return In(root.SkillUIContainer_, "Close_OlderSkills");
    case SkillLearn0_Tab: return In(teacher, "Passive_Taught");
    case SkillLearn1: {
        const Spot withBook = ToLearn(true);
        return withBook ? withBook : ToLearn(false);
    }
    case SkillLearn2: return teacher->bAllCheck ? ObjectOf(teacher->Button_Training) : nullptr;
    default: return nullptr;
    }
}
Spot InPotions(enum_TutorialProcess step, const PlayUIManager& root) {
    const auto& potions = root.QuickSettingUIContainer_;
    switch (step) {
    case ItemAutoUse2: return At(potions->Button_OnOff, 0);
    case ItemAutoUse3: return ObjectOf(potions->Slider_HP);
    case ItemAutoUse4: return At(potions->Button_OnOff, 1);
    case ItemAutoUse5: return ObjectOf(potions->Slider_MP);
    case ItemAutoUse6: return In(potions, "Close_QuickSettings");
    default: return nullptr;
    }
}
Spot InTalismans(enum_TutorialProcess step, const PlayUIManager& root) {
    const auto& talismans = root.BuJeogUIContainer_;
    switch (step) {
    case HorseEquip6: return Around(At(talismans->Checkmarks, BuJeogUIContainer::Mounts));
    case HorseEquip7: return FirstShown(talismans->ListItem_Horse_F);
    case BuJeogCombine3: return Around(At(talismans->Checkmarks, BuJeogUIContainer::Joining));
    case BuJeogCombine4:
        return FirstShown(talismans->CombineCon->ListItem_BuJeogCombine) ? ObjectOf(talismans->CombineCon->Button_All)
                                                                         : nullptr;
    case BuJeogCombine5: return ObjectOf(talismans->CombineCon->Button_Join);
    case BuJeogCombine6: return ObjectOf(talismans->CombineCon->Result->Button_AllOpen);
    case BuJeogCombine7: return ObjectOf(talismans->CombineCon->Result->Button_ConfirmOrNext);
    case BuJeogCombine8: return In(talismans, "Close_Talismans");
    default: return nullptr;
    }
}
// Its cell beside the goods, while it can still be offered.
Spot ToSell(uint64_t thing) {
    for (const auto& cell : Game().PlayUIManager_->NpcShopUIContainer_->InvenListItem_List)
        if (thing != 0 && cell->KeyUnique == thing && !IsShown(cell->Image_InActive)) return &cell->Object();
    return nullptr;
}
Spot InShop(enum_TutorialProcess step, const PlayUIManager& root) {
    const auto& shop = root.NpcShopUIContainer_;
    switch (step) {
    case ItemSell2: return In(shop, "Deal_Most");
    case ItemBuy1: return FirstShown(shop->NpcShopListItem_List);
    case ItemBuy2: return In(shop, "Deal_One");
    case ItemSell3:
    case ItemBuy3: return In(shop, "Button_Deal");
    default: return nullptr;
    }
}
// Stones, the map and quests.
Spot InBooks(enum_TutorialProcess step, const PlayUIManager& root) {
    switch (step) {
    case EightStone3:
    case EightStone4:
        return root.EightStoneUIContainer_ ? FirstShown(root.EightStoneUIContainer_->ListItem_ESHold) : nullptr;
    case MiniMapUse2: return Around(At(root.WorldMpaUIContainer_->Checkmark, 1));
    case MiniMapUse3: return In(root.WorldMpaUIContainer_, "Older_Warp");
    case AreaQuest2: return At(root.QuestUIContainer_->Button_MainTab, RegionsTab);
    case AreaQuest3:
        for (const auto& quest : root.QuestUIContainer_->ListItem_QuestType2)
            if (quest->Object().ActiveInHierarchy() && quest->Button_Type1_Quest)
                return ObjectOf(quest->Button_Type1_Quest);
        return nullptr;
    case AreaQuest4: return In(root.QuestUIContainer_, "Close_Quests");
    default: return nullptr;
    }
}
} // namespace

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

// One that can be used, another than the last time, and if possible one that has no place on the bar yet.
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

void TutorialUIContainer::Prepare(const _TextData_Tutorial& row) {
    const enum_TutorialProcess step = enum_Process;
    PlayUIManager& root = *Game().PlayUIManager_;
    MapObject::ShowTutorialProp(PropOf(step));
    if (MenuButtonOf(step) && !IsShown(root.TopRightUI_InnerMain)) {
        root.AllUIOff();
        root.InnerMainOn();
    }
    if (step == EightStone1 || step == BuJeogCombine1 || step == HorseMove) root.InnerMainOff();
    if (IsSliding()) // a press would take the skill away again
        UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_->SetSlotStatus_Skill(0);
    if (IsBagRow(step) && !IsShown(root.InvenUIContainer_) && ThingOf(row) != 0) root.Show(root.InvenUIContainer_);
    // The bag opens where the next step's thing lies.
    const auto* next = TextData_Tutorial::Held().m_dicTextData_Tutorial.Get(row.iTutorial_Index + 1);
    const auto thing =
        next && IsBagRow(enum_TutorialProcess{next->iTutorial_Index}) ? OlderItems::Find(ThingOf(*next)) : nullptr;
    if (thing && !IsShown(root.InvenUIContainer_)) root.SetStartNormalizedPosition(thing->index);

    const Ref<PC> own = OwnCharacter();
    startTile = own->finaltilexy;
    const QuickSettingUIContainer& settings = *root.QuickSettingUIContainer_;
    valueBefore = (step == ItemAutoUse3 ? settings.Slider_HP : settings.Slider_MP)->Value();
}

Ref<SceneObject> TutorialUIContainer::ChooseControl(const _TextData_Tutorial& row) {
    const Spot found = ControlOf(row);
    return found && found->ActiveInHierarchy() ? found : nullptr;
}
Ref<SceneObject> TutorialUIContainer::ControlOf(const _TextData_Tutorial& row) {
    const enum_TutorialProcess step = enum_Process;
    const PlayUIManager& root = *Game().PlayUIManager_;
    if (const char* button = MenuButtonOf(step)) return root.TopRightUI_InnerMain->FindBelow(button);
    if (IsBagRow(step)) return BagRow(row);
    switch (step) {
    case SkillRegist2:
    case SkillRegist5: return ChooseSkill();
    case SkillRegist3:
    case SkillRegist6: usedSlot = FreeSlot(); return ObjectOf(usedSlot);
    case SkillRegist4:
    case SkillRegist7: return usedSlot && usedSlot->SkillIndex == chosenSkill ? ObjectOf(usedSlot) : nullptr;
    case ItemSell1: return ToSell(ThingOf(row));
    default: break;
    }
    for (const auto spotIn : {OnScreen, InGearAndBag, InSkills, InPotions, InTalismans, InShop, InBooks})
        if (const Spot found = spotIn(step, root)) return found;
    return nullptr;
}

// Some steps end by what has changed, whatever was pressed for it; and what the player has done already isn't asked.
bool TutorialUIContainer::IsDone(const _TextData_Tutorial& row) const {
    constexpr int Near = 2;
    const PlayUIManager& root = *Game().PlayUIManager_;
    const Ref<PC> own = OwnCharacter();
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    if (!own || !screen) return false;
    const bool hasMoved = StepsBetween(own->finaltilexy, startTile) >= Near;
    const auto isOn = [](const Ref<Toggle>& toggle) { return toggle && toggle->IsOn(); };
    const auto isMoved = [&](const Ref<Slider>& slider) { return slider->Value() != valueBefore; };
    if (IsWearing(enum_Process)) return OlderItems::IsWorn(ThingOf(row));
    switch (enum_Process) {
    case LeeHwaClick: return IsShown(root.NpcTalkUIContainer_);
    case SkillLearn0: return IsShown(root.SkillShopUIContainer_);
    case SkillLearn0_Tab: return ToLearn(true) != nullptr; // it can be learned right here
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
        return stats->Object().ActiveInHierarchy() && stats->remainBonus == 0;
    }
    case ItemAutoUse2: return OlderSettings::ValueOf(QuickSetting_Option::HP) != 0;
    case ItemAutoUse4: return OlderSettings::ValueOf(QuickSetting_Option::MP) != 0;
    case ItemAutoUse3: return isMoved(root.QuickSettingUIContainer_->Slider_HP);
    case ItemAutoUse5: return isMoved(root.QuickSettingUIContainer_->Slider_MP);
    default: return false;
    }
}
