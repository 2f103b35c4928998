/*
 * Finds the control that a step of the tutorial points at; null means that there is nothing to
 * point at now. Choose first asks MenuButton for a button of the main screen, then goes through
 * the steps by window, and takes any other step to mean an item in the bag. Small helpers search
 * below an open window, at a place in a list or for the first row in view. The steps for skills
 * build on each other through Own: one stores the chosen skill and slot, and later ones return or
 * compare them, so they need the same Own.
 */
#include "ui/older/tutorial/TutorialSpots.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/OlderWindows.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Settings.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "ui/older/quests/OlderQuestRows.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/OlderSkills.h"
#include "ui/older/skills/SkillListItem.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/stones/EightStoneRows.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"

using enum enum_TutorialProcess;

namespace {
using Spot = Ref<SceneObject>;

template <typename Part>
Spot In(const Ref<Part>& window, const char* name) {
    // A window that is missing or closed gives null, so a step has no spot inside it until the
    // player has opened it.
    return window && window->Object().ActiveInHierarchy() ? window->Object().FindBelow(name) : nullptr;
}
template <typename Part>
Spot ObjectOf(const Ref<Part>& part) {
    // The address may only be taken from an existing part, so a null part is passed on as a null
    // spot.
    return part ? Spot(&part->Object()) : nullptr;
}
// Lets At serve lists of plain scene objects as well as lists of components. For a Spot this
// overload is preferred to the template.
Spot ObjectOf(const Spot& object) {
    return object;
}
template <typename Rows>
Spot At(const Rows& rows, int place) {
    // A place that the list doesn't have gives null instead of being read.
    return rows.Has(place) ? ObjectOf(rows[place]) : nullptr;
}
template <typename Rows>
Spot FirstShown(const Rows& rows) {
    // Lists can hold hidden rows, so the first entry isn't necessarily the first one that the
    // player sees.
    for (const auto& row : rows)
        if (row && row->Object().ActiveInHierarchy()) return &row->Object();
    return nullptr;
}
Spot Around(const Spot& mark) {
    // The tabs are known here by their checkmarks, but the player has to press the object that
    // holds the mark.
    return mark ? mark->Parent() : nullptr;
}

// The button that agrees to the question on the screen, in whichever dialog that is.
Spot Yes() {
    const PlayUIManager& root = *Game().PlayUIManager_;
    // The first open dialog in this order wins. In gives null for the closed ones, so the search
    // goes on to the next.
    if (const Spot yes = In(root.ConfirmManager_, "Button_Confirm")) return yes;
    if (const Spot yes = In(root.ConfirmManager2_, "Button_Type1_Confirm")) return yes;
    if (const Spot yes = In(UIManager::instance->Find<UICon>(enum_UICon::UICon_Confirm_Cost), "Button_Confirm"))
        return yes;
    // This search goes by the name alone and isn't tied to an open window, so it must stay behind
    // the others.
    return SceneObject::Find("RightBtn"); // the button of the newer dialogs
}
Spot PlaceOfMount(const EquipContainer& worn) {
    // The place is found by its kind and not by its number, so the order of the places on the page
    // doesn't matter.
    for (const auto& place : worn.Button_Equip)
        if (place->ItemEquipPos == ItemEquipPos::horse) return &place->Object();
    return nullptr;
}
Spot FirstAreaQuest(const QuestUIContainer& quests) {
    // A row in view without this button is passed over, as there would be nothing to press.
    for (const auto& quest : quests.ListItem_QuestType2)
        if (quest->Object().ActiveInHierarchy() && quest->Button_Type1_Quest)
            return ObjectOf(quest->Button_Type1_Quest);
    return nullptr;
}

// --- Of the player's own

// The item's row in the bag.
Spot InBag(uint64_t thing) {
    const auto& bag = Game().PlayUIManager_->InvenUIContainer_;
    // 0 means that no item is meant. Without this check it would match any cell whose KeyUnique is
    // 0.
    if (thing == 0 || !IsShown(bag)) return nullptr;
    for (const auto& cell : bag->InvenListItem)
        if (cell->KeyUnique == thing) return &cell->Object();
    return nullptr;
}
// The item's cell in the shop, as long as the item can still be sold.
Spot ToSell(uint64_t thing) {
    // As in InBag, 0 matches nothing. A cell that is covered by Image_InActive gives null, even
    // though it holds the item.
    for (const auto& cell : Game().PlayUIManager_->NpcShopUIContainer_->InvenListItem_List)
        if (thing != 0 && cell->KeyUnique == thing && !IsShown(cell->Image_InActive)) return &cell->Object();
    return nullptr;
}
// The first slot in view that holds this skill. 0: the first free one
Ref<QuickSlotBtn> SlotWith(int skill) {
    const QuickSlotUIContainer& bar = *UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_;
    for (int i = 0; i < bar.QuickSlotBtn.Count(); ++i) {
        const Ref<QuickSlotBtn>& slot = bar.QuickSlotBtn[i];
        // ItemUnique has to be 0 as well, or SlotWith(0) could take a slot that holds an item for
        // a free one.
        const bool isIt = slot->SkillIndex == skill && slot->ItemUnique == 0;
        // The same skill may also be on a page out of view, where the player couldn't press it, so
        // the search goes on.
        if (isIt && bar.OnShownPage(i) && slot->Object().ActiveInHierarchy()) return slot;
    }
    return nullptr;
}
bool IsOnBar(int skill) { // on any page, also of the bar for skills alone
    // Goes through the records and not the slots on the screen, because SlotWith finds just what
    // is in view.
    for (const auto& [place, slot] : Game().quickSlotItem)
        if (slot->iType == SlotContent::Skill && slot->iIndex == skill) return true;
    return false;
}
// Returns the row of the first skill that can be used and is meant.
Spot ChooseSkill(TutorialSpots::Own& own, bool (*isMeant)(int skill)) {
    // isMeant is a plain function pointer, so the tests passed in can't capture anything. Own is
    // written only when a row is found; otherwise it keeps the earlier choice.
    const auto& skills = Game().PlayUIManager_->SkillUIContainer_;
    if (!IsShown(skills)) return nullptr;
    for (const auto& row : skills->SkillListItem) {
        const int skill = row->KeySkillIndex;
        const auto* kind = OlderSkills::Find(skill);
        // Passes over skills that the table lacks or whose target is 0, and rows that are hidden
        // or covered. The caller's own test comes last.
        if (!kind || kind->iSkill_Target == 0 || !row->Object().ActiveInHierarchy() || IsShown(row->Image_InActive) ||
            !isMeant(skill))
            continue;
        own.Skill = skill;
        // Null if the skill isn't in a slot in view, as with a new skill. A later step then has
        // ChooseSlot pick a free one.
        own.Slot = SlotWith(skill);
        return &row->Object();
    }
    return nullptr;
}
Spot ChooseNewSkill(TutorialSpots::Own& own) {
    // A new skill needs somewhere to go, so none is offered while no free slot is in view.
    return SlotWith(0) ? ChooseSkill(own, [](int skill) { return !IsOnBar(skill); }) : nullptr;
}
// Chooses a free slot, and returns it.
Spot ChooseSlot(Ref<QuickSlotBtn>& chosen) {
    // Replaces the slot that ChooseSkill stored, also with null if none is free. IsSkillInSlot
    // later compares this slot with the chosen skill.
    chosen = SlotWith(0);
    return ObjectOf(chosen);
}
// The quest of the story, which is the first one of its page.
Spot StoryRow() {
    const LeftTabUIContainer& panel = *Game().PlayUIManager_->LeftTabUIContainer_;
    // Under the panel's other contents the first row would be something else, so it counts only
    // while the story is shown.
    return panel.ShowsStory() ? FirstShown(panel.ListItem_LeftTabUI) : nullptr;
}
} // namespace

// Reads what the slot holds now, so it turns true as soon as the chosen skill has been put there.
// Without a slot it is false.
bool TutorialSpots::Own::IsSkillInSlot() const {
    return Slot && Slot->SkillIndex == Skill;
}

Ref<SceneObject> TutorialSpots::ToLearn() {
    const SkillShopUIContainer& teacher = *Game().PlayUIManager_->SkillShopUIContainer_;
    // Depends on the tab that is open at the teacher. 0 means that nothing is left to learn there,
    // and the check in the loop keeps it from matching a row whose SkillIndex is 0.
    const int first = SkillShopUIContainer::FirstToLearn(teacher.CurTab);
    for (const auto& skill : teacher.SkillShopListItem)
        if (first != 0 && skill->SkillIndex == first && skill->Object().ActiveInHierarchy()) return &skill->Object();
    return nullptr;
}

// --- The controls, by window

const char* TutorialSpots::MenuButton(enum_TutorialProcess step) {
    // Choose asks here before its own switch, so a step listed here never reaches a case there.
    // Null hands the step on to that switch.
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

// Own works both ways: Thing tells which item to look for, while the steps for skills write Skill
// and Slot into it for the steps after them.
Ref<SceneObject> TutorialSpots::Choose(enum_TutorialProcess step, Own& own) {
    const PlayUIManager& root = *Game().PlayUIManager_;
    const auto& gear = root.EquipStatUIContainer_;
    const auto& teacher = root.SkillShopUIContainer_;
    const auto& potions = root.QuickSettingUIContainer_;
    const auto& talismans = root.BuJeogUIContainer_;
    const auto& shop = root.NpcShopUIContainer_;
    if (const char* button = MenuButton(step)) return root.TopRightUI_InnerMain->FindBelow(button);
    switch (step) {
    // the screen, and questions on it
    case QuestAccept1:
    case QuestAccept3:
    case QuestMove1:
    case QuestMove2_1:
    case Gathering1: return StoryRow();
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

    // gear, bag and the details of a thing
    case StatUp2: return gear->Button_Stat;
    case StatUp3: return In(gear, "StatControlContainer");
    case StatUp4: return In(gear, "Button_Decision");
    case HorseEquip2: return In(gear, "Older_Mounts");
    case HorseEquip4: return PlaceOfMount(*gear->EquipContainer);
    case GetEightStoneItemUse4:
    case Gathering6: return In(root.InvenUIContainer_, "Close_Bag");
    case Upgrade3: return ObjectOf(root.ItemDetailUIContainer_->Button_Upgrade);

    // skills, and their teacher
    case SkillRegist2: // new skills come to the bar by themselves, so there may be none to put there
        // A new skill is preferred. Failing that, a skill already in a slot in view will do, and
        // own.Slot is then the slot that holds it.
        if (const Spot skill = ChooseNewSkill(own)) return skill;
        return ChooseSkill(own, [](int skill) { return SlotWith(skill) != nullptr; });
    // Has no such fallback: null if no slot in view is free, or if each usable skill is on the bar
    // already.
    case SkillRegist5: return ChooseNewSkill(own);
    case SkillRegist3:
    case SkillRegist6: return ChooseSlot(own.Slot);
    case SkillRegist4:
    // Points at the slot only after the skill has arrived in it. Until then there is no spot.
    case SkillRegist7: return own.IsSkillInSlot() ? ObjectOf(own.Slot) : nullptr;
    case SkillRegist8: return In(root.SkillUIContainer_, "Close_OlderSkills");
    case SkillLearn0_Tab: return In(teacher, "Passive_Taught");
    case SkillLearn1: return ToLearn();
    // The button becomes the spot only once bAllCheck() holds.
    case SkillLearn2: return teacher->bAllCheck() ? ObjectOf(teacher->Button_Training) : nullptr;

    // potions
    case ItemAutoUse2: return At(potions->Button_OnOff, QuickSettingUIContainer::PlaceOf(QuickSetting_Option::HP));
    case ItemAutoUse3: return ObjectOf(potions->Slider_HP);
    // PlaceOf turns the setting into its place in the list, so these steps don't depend on the
    // order of the switches.
    case ItemAutoUse4: return At(potions->Button_OnOff, QuickSettingUIContainer::PlaceOf(QuickSetting_Option::MP));
    case ItemAutoUse5: return ObjectOf(potions->Slider_MP);
    case ItemAutoUse6: return In(potions, "Close_QuickSettings");

    // talismans and mounts
    case HorseEquip6: return Around(At(talismans->Checkmarks, BuJeogUIContainer::Mounts));
    case HorseEquip7: return FirstShown(talismans->ListItem_Horse_F);
    case BuJeogCombine3: return Around(At(talismans->Checkmarks, BuJeogUIContainer::Joining));
    case BuJeogCombine4: {
        const BuJeogCombineCon& joining = *talismans->CombineCon;
        // The button for choosing all is no use with an empty list, so at least one row has to be
        // in view.
        return FirstShown(joining.ListItem_BuJeogCombine) ? ObjectOf(joining.Button_All) : nullptr;
    }
    case BuJeogCombine5: return ObjectOf(talismans->CombineCon->Button_Join);
    case BuJeogCombine6: return ObjectOf(talismans->CombineCon->Result->Button_AllOpen);
    case BuJeogCombine7: return ObjectOf(talismans->CombineCon->Result->Button_ConfirmOrNext);
    case BuJeogCombine8: return In(talismans, "Close_Talismans");

    // shops
    case ItemSell1: return ToSell(own.Thing);
    // The last button of the list, whatever its length: with four of them, place 3.
    case ItemSell2: return At(shop->Button_Add, shop->Button_Add.Count() - 1); // as many as possible
    case ItemBuy1: return FirstShown(shop->NpcShopListItem_List);
    case ItemBuy2: return At(shop->Button_Add, 0); // one
    case ItemSell3:
    case ItemBuy3: return In(shop, "Button_Deal");

    // eight stones, the map and quests
    case EightStone3:
    case EightStone4:
        // The window itself may be null here, so it is checked before its list is read.
        return root.EightStoneUIContainer_ ? FirstShown(root.EightStoneUIContainer_->ListItem_ESHold) : nullptr;
    // The checkmarks are indexed by the number of the map type, so their order has to match that
    // enum.
    case MiniMapUse2: return Around(At(root.WorldMpaUIContainer_->Checkmark, ToInt(MapType::Local)));
    case MiniMapUse3: return In(root.WorldMpaUIContainer_, "Older_Warp");
    case AreaQuest2: return root.QuestUIContainer_->ButtonOf(QuestType::Area);
    case AreaQuest3: return FirstAreaQuest(*root.QuestUIContainer_);
    case AreaQuest4: return In(root.QuestUIContainer_, "Close_Quests");
    // Steps without a case of their own mean the item in own.Thing. With 0 there, or with the bag
    // closed, this gives null.
    default: return InBag(own.Thing);
    }
}
