// What the table of the older tutorial can't say of a step: TutorialUIContainer::RulesOf. Below that stands what holds
// for all steps.
#include "ui/older/tutorial/TutorialUIContainer.h"

#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "engine/world/TileGrid.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "game/rules/Beside.h"
#include "game/rules/PlacedStones.h"
#include "game/rules/RideRules.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapObject.h"
#include "map/StepsBetween.h"
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Settings.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Tutorial.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/settings/OlderSettings.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/OlderSkills.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/StatContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialSpots.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Fighting.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

using enum enum_TutorialProcess;

namespace {
bool IsOn(const Ref<Toggle>& toggle) {
    return toggle && toggle->IsOn();
}
void CloseMenu(PlayUIManager& root) {
    if (IsShown(root.TopRightUI_InnerMain)) root.InnerMainOff();
}
void CloseBag(PlayUIManager& root) {
    if (IsShown(root.InvenUIContainer_)) root.InvenUIContainer_->Close();
    CloseMenu(root);
}
void CloseShop(PlayUIManager& root) {
    if (IsShown(root.NpcShopUIContainer_)) root.NpcShopUIContainer_->Close();
}
// Whether the tile is so near that neither the box with the text nor the controls at the edges lie over it. On the
// screen both axes of the map slant.
bool IsInMiddle(const Int3& tile) {
    constexpr int Left = -4, Right = 3, Up = 8, Down = -5;
    const Ref<PC> own = OwnCharacter();
    if (!own) return false;
    const Int3 away = tile - own->finaltilexy;
    const int right = away.X - away.Y, up = away.X + away.Y;
    return Left <= right && right <= Right && Down <= up && up <= Up;
}
bool IsVillagerNear() {
    const Ref<NPC> nearest =
        PlayUIManager::NearestNpc([](const NPC& npc) { return npc.Row() && npc.Row()->HasFunction(); });
    return nearest && IsInMiddle(nearest->finaltilexy);
}
bool HasFreeStone() {
    for (const auto& [stone, held] : Game().dicEightStone_HoldData)
        if (PlacedStones::Free(stone) > 0) return true;
    return false;
}
bool IsMenuOpen() { // the newer one, or the list of money
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen && (IsShown(screen->MenuCon) || IsShown(screen->objETCGoldCon));
}
bool IsLed() { // the character goes where an automatic quest or hunt wants it
    return Game().bautoQuest || AutoPlay::IsOn();
}
const _TextData_QuestInfo_New* StoryQuest() {
    return TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex);
}
bool CanTakeStoryQuest() {
    return StoryQuest() && !Game().bautoQuest &&
           TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(StoryQuest()->iQuest_Index);
}
// A press on the quest asks whether the player wants to be brought to its goal. Automatic quests press for him.
bool LeadsStoryAway() {
    const _TextData_QuestInfo_New* quest = StoryQuest();
    const InnerMapInfo* here = CurrentInnerMap();
    if (!quest || Game().bautoQuest || quest->iQuest_GoalLocationMapIDX == 0 ||
        quest->iQuest_Tutorial == QuestTutorial::SelectsClass ||
        TextDataHolder::GetTextData_QuestInfo().IsClear(*Game().mainQuest) || !here || !here->_b_CanQuestWarp)
        return false;
    return std::ranges::none_of(quest->GoalTiles(), [&](const Int3& tile) {
        return tile != Int3() && IsBeside(quest->iQuest_GoalLocationMapIDX, tile);
    });
}
bool LeadsStoryToHunt() {
    return LeadsStoryAway() && StoryQuest()->BeginsWith(GoalType::Kill);
}
Ref<Component> VillageStore(const PlayUIManager& root) {
    return root.NpcShopUIContainer_;
}
// A change in the bag empties the deal.
bool HasDeal(const PlayUIManager& root) {
    return root.NpcShopUIContainer_->HasDeal();
}
} // namespace

// --- What is different from step to step

struct TutorialUIContainer::StepRules {
    enum_TutorialProcess Step{};

    // --- A lesson that begins with this step
    bool IsOffer = false;      // explains how to accept the quest; for all others it must be accepted already
    bool IsOfItsQuest = false; // what it says is only true of that quest, so it doesn't come later
    // the shop that the lesson explains, which is due while the player is there
    Ref<Component> (*Shop)(const PlayUIManager& root) = nullptr;
    bool (*CanBegin)(const TutorialUIContainer& lesson) = nullptr; // the lesson waits until he can do what it asks

    // --- The step
    bool IsAboutFights = false; // so it may come while blows fall
    bool HidesMenu = false;     // the older menu would cover what the step is about
    bool IsForRider = false;    // it waits until the player rides
    bool IsAtProp = false;      // its text speaks of the object on the map, so the step is shown only there
    bool IsSliding = false;     // the player slides the control, a slot of the skill bar, and doesn't press it
    // The step's aim: the player moves this slider, or the condition holds. Otherwise he only has to press the control.
    Ref<Slider> (*Moved)(const PlayUIManager& root) = nullptr;
    bool (*IsDone)(const TutorialUIContainer& lesson, const _TextData_Tutorial& row) = nullptr;

    bool (*HasUse)(const PlayUIManager& root) = nullptr; // without it the control can be pressed, but only complains

    // --- Afterwards
    void (*CloseOpened)(PlayUIManager& root) = nullptr; // closes what would cover a reward
    bool LeavesTeacher = false;                         // the lesson ends, and the teacher's window closes
};

// Steps that are missing here only point at a control, and end when it's pressed.
const TutorialUIContainer::StepRules& TutorialUIContainer::RulesOf(enum_TutorialProcess step) {
    using Lesson = TutorialUIContainer;
    using Row = _TextData_Tutorial;
    const auto isWorn = [](const Lesson& lesson, const Row& row) { return OlderItems::IsWorn(lesson.ThingOf(row)); };
    const auto hasMoved = [](const Lesson& lesson, const Row&) { return !IsLed() && lesson.HasGone(); };
    const auto isAccepted = [](const Lesson&, const Row&) { return Game().mainQuest->bProgress; };
    const auto talks = [](const Lesson&, const Row&) { return IsShown(Game().PlayUIManager_->NpcTalkUIContainer_); };
    const auto hasSteered = [](const Lesson& lesson, const Row&) {
        return Game().playerControl->IsSteered() && lesson.HasGone();
    };
    // A skill is chosen, put on the bar, and switched to automatic use there.
    const auto isOnBar = [](const Lesson& lesson, const Row&) {
        return lesson.notes.Own.Skill != 0 && lesson.notes.Own.IsSkillInSlot();
    };
    const auto isAutomatic = [](const Lesson& lesson, const Row&) {
        const TutorialSpots::Own& own = lesson.notes.Own;
        return own.IsSkillInSlot() && (own.Slot->bQuickSlotAuto || !own.Slot->bQuickSlotAuto_Able);
    };

    const auto canFight = [](const Lesson&) { return !MustGetOffToFight(); };

    static const StepRules all[] = {
        {.Step = QuestAccept1,
         .IsOffer = true,
         .CanBegin = [](const Lesson& lesson) { return CanTakeStoryQuest() && lesson.IsLeftAlone(); },
         .IsDone = isAccepted},
        {.Step = QuestAccept2, .IsDone = isAccepted},
        {.Step = LeeHwaClick, .CanBegin = [](const Lesson&) { return IsVillagerNear(); }, .IsDone = talks},
        {.Step = CharOperation1,
         .CanBegin = [](const Lesson&) { return !IsLed(); },
         .IsAtProp = true,
         .IsDone = hasMoved},
        {.Step = CharOperation2, .IsDone = hasSteered},
        {.Step = Equip2, .IsDone = isWorn},
        {.Step = Equip3, .IsDone = isWorn, .CloseOpened = CloseBag},
        {.Step = ArmorEquip2, .IsDone = isWorn},
        {.Step = ArmorEquip3, .IsDone = isWorn},
        {.Step = ArmorEquip4, .IsDone = isWorn},
        {.Step = ArmorEquip5, .IsDone = isWorn},
        {.Step = ArmorEquip6, .IsDone = isWorn},
        {.Step = ArmorEquip7, .IsDone = isWorn},
        {.Step = ArmorEquip8, .IsDone = isWorn},
        {.Step = ArmorEquip9, .IsDone = isWorn, .CloseOpened = CloseBag},
        {.Step = QuestMove1, .CanBegin = [](const Lesson&) { return LeadsStoryAway(); }},
        {.Step = AttackOperation1, .CanBegin = canFight, .IsAboutFights = true, .IsAtProp = true},
        {.Step = AttackOperation2,
         .IsAboutFights = true,
         .IsDone = [](const Lesson&, const Row&) { return IsOn(UIManager::instance->BaseScreenUI_->Toggle_Attack); }},
        {.Step = SkillRegist3, .IsDone = isOnBar},
        {.Step = SkillRegist4, .IsSliding = true, .IsDone = isAutomatic},
        {.Step = SkillRegist6, .IsDone = isOnBar},
        {.Step = SkillRegist7, .IsSliding = true, .IsDone = isAutomatic},
        {.Step = AutoAttack1,
         .CanBegin = canFight,
         .IsAboutFights = true,
         .IsDone = [](const Lesson&, const Row&) { return IsOn(UIManager::instance->BaseScreenUI_->Toggle_Auto); }},
        {.Step = StatUp1, .CanBegin = [](const Lesson&) { return Game()._PlayData->_Stat.BonusStatPoint() > 0; }},
        {.Step = StatUp3,
         .IsDone =
             [](const Lesson&, const Row&) {
                 const Ref<::StatContainer>& stats = Game().PlayUIManager_->EquipStatUIContainer_->StatContainer;
                 return stats->Object().ActiveInHierarchy() && stats->remainBonus() == 0;
             }},
        {.Step = StatUp4,
         .CloseOpened =
             [](PlayUIManager& root) {
                 if (IsShown(root.EquipStatUIContainer_)) root.EquipStatUIContainer_->CallUIAllOff();
             }},
        {.Step = QuestAccept3,
         .IsOffer = true,
         .IsOfItsQuest = true,
         .CanBegin = [](const Lesson& lesson) { return CanTakeStoryQuest() && lesson.IsLeftAlone(); },
         .IsDone = isAccepted},
        {.Step = QuestAccept4, .IsDone = isAccepted},
        {.Step = GetEightStoneItemUse3, .CloseOpened = CloseBag},
        {.Step = EightStone1, .CanBegin = [](const Lesson&) { return HasFreeStone(); }, .HidesMenu = true},
        {.Step = ItemUse3, .CloseOpened = CloseBag},
        {.Step = ItemAutoUse2,
         .IsDone = [](const Lesson&, const Row&) { return OlderSettings::ValueOf(QuickSetting_Option::HP) != 0; }},
        {.Step = ItemAutoUse3,
         .Moved = [](const PlayUIManager& root) { return root.QuickSettingUIContainer_->Slider_HP; }},
        {.Step = ItemAutoUse4,
         .IsDone = [](const Lesson&, const Row&) { return OlderSettings::ValueOf(QuickSetting_Option::MP) != 0; }},
        {.Step = ItemAutoUse5,
         .Moved = [](const PlayUIManager& root) { return root.QuickSettingUIContainer_->Slider_MP; }},
        {.Step = QuestMove2_1, .CanBegin = [](const Lesson&) { return LeadsStoryToHunt(); }},
        {.Step = SkillLearn0, .IsDone = talks}, // the teacher's window then has a lesson of its own
        {.Step = SkillLearn0_Tab,
         .Shop = [](const PlayUIManager& root) -> Ref<Component> { return root.SkillShopUIContainer_; },
         .CanBegin =
             [](const Lesson&) {
                 return TutorialSpots::ToLearn() || SkillShopUIContainer::FirstToLearn(OlderSkills::PassiveOnes) != 0;
             },
         // there is a skill to learn on this tab already
         .IsDone = [](const Lesson&, const Row&) { return TutorialSpots::ToLearn() != nullptr; }},
        {.Step = SkillLearn3, .LeavesTeacher = true},
        {.Step = HorseEquip1, .CanBegin = [](const Lesson&) { return !BuJeogUIContainer::OwnMounts().Empty(); }},
        {.Step = HorseEquip7,
         .CloseOpened =
             [](PlayUIManager& root) { // the window of talismans has the mounts, too
                 if (IsShown(root.BuJeogUIContainer_)) root.BuJeogUIContainer_->CallUIAllOff();
             }},
        {.Step = HorseRide,
         .CanBegin = [](const Lesson&) { return WhyNotRide(CurrentInnerMap()).empty(); },
         .IsDone = [](const Lesson&, const Row&) { return OwnCharacter()->IsHorse(); }},
        {.Step = HorseMove, .HidesMenu = true, .IsForRider = true, .IsDone = hasMoved},
        {.Step = Upgrade1,
         .CanBegin =
             [](const Lesson& lesson) {
                 const Row* weapon = TextData_Tutorial::Table().m_dicTextData_Tutorial.Get(ToInt(Upgrade2));
                 return weapon && ItemDetailUIContainer::HasStoneFor(lesson.ThingOf(*weapon));
             }},
        {.Step = ItemSell1, .Shop = VillageStore},
        {.Step = ItemSell3, .HasUse = HasDeal, .CloseOpened = CloseShop},
        {.Step = ItemBuy1, .Shop = VillageStore},
        {.Step = ItemBuy3, .HasUse = HasDeal, .CloseOpened = CloseShop},
        {.Step = MiniMapUse1,
         .CanBegin = [](const Lesson&) { return Game().PlayUIManager_->MiniMapContainer_->IsOpen(); }},
        {.Step = Gathering1, .CanBegin = [](const Lesson&) { return LeadsStoryToHunt(); }},
        {.Step = BuJeogCombine1, .HidesMenu = true},
        {.Step = BuJeogCombine8, .CloseOpened = CloseMenu},
    };
    static const StepRules usual{};
    const auto* found = std::ranges::find(all, step, &StepRules::Step);
    return found == std::end(all) ? usual : *found;
}

bool TutorialUIContainer::IsLeftAlone() const {
    constexpr float Moment = 4;
    return Clock::GameTime() >= quietSince + Moment;
}
bool TutorialUIContainer::HasGone() const {
    constexpr int Near = 2;
    return StepsBetween(OwnCharacter()->finaltilexy, notes.StartTile) >= Near;
}

// --- Lessons

Ref<Component> TutorialUIContainer::ShopOf(enum_TutorialProcess first) {
    const auto shop = RulesOf(first).Shop;
    return shop ? shop(*Game().PlayUIManager_) : nullptr;
}
bool TutorialUIContainer::CoversFight(enum_TutorialProcess step) {
    // A boss marks the ground before he strikes.
    const bool isFight = IsBeingStruck() || AutoPlay::IsOn() || GameScreen::IsShown(enum_UICon::UICon_Boss_Hp);
    return isFight && !RulesOf(step).IsAboutFights;
}
bool TutorialUIContainer::IsDue(const _TextData_Tutorial& first) const {
    PlayUIManager& root = *Game().PlayUIManager_;
    const enum_TutorialProcess step{first.iTutorial_Index};
    const StepRules& rules = RulesOf(step);
    const auto canBegin = [&] { return !rules.CanBegin || rules.CanBegin(*this); };
    if (const Ref<Component> shop = ShopOf(step)) {
        const Ref<UICon> over = FrontWindow(); // the newer windows lie over the older ones
        const bool isCovered = over && over.Get() != root.NpcTalkUIContainer_.Get();
        return IsShown(shop) && !isCovered && (!first.IsAboutThing() || ThingOf(first) != 0) && canBegin();
    }
    const auto& story = Game().mainQuest;
    if (!story) return false;
    const bool isOfQuest = story->iQuestIndex == first.iTutorial_Quest;
    if (!isOfQuest && (rules.IsOfItsQuest || !HasReached(first.iTutorial_Group))) return false;
    const bool isAccepted = story->bProgress, isItsTime = rules.IsOffer ? !isAccepted : isAccepted;
    // While blows are traded, the next one would interrupt the lesson.
    const bool isBusy = IsMenuOpen() || (IsTradingBlows() && !rules.IsAboutFights);
    if (!isItsTime || isBusy || !canBegin()) return false;
    return !root.IsAnyWindowOpen() && UIManager::instance->list_EscapeUICon.Empty() && HasSubject(first);
}
bool TutorialUIContainer::HasSubject(const _TextData_Tutorial& first) const {
    bool leadsToThing = false, hasThing = false;
    for (const auto& [index, row] : TextData_Tutorial::Table().m_dicTextData_Tutorial) {
        if (row->iTutorial_Group != first.iTutorial_Group || !row->IsAboutThing()) continue;
        leadsToThing |= index <= first.iTutorial_Index + 1;
        hasThing |= ThingOf(*row) != 0;
    }
    if (leadsToThing) return hasThing;
    const enum_TutorialProcess step{first.iTutorial_Index};
    if (first.PointsAtNothing() || TutorialSpots::MenuButton(step)) return true;
    TutorialSpots::Own any;
    const Ref<SceneObject> control = TutorialSpots::Choose(step, any);
    return control && control->ActiveInHierarchy();
}

void TutorialUIContainer::LeaveOpened() {
    const StepRules& rules = RulesOf(enum_Process);
    if (rules.LeavesTeacher) Game().PlayUIManager_->SkillShopUIContainer_->Close();
    if (rules.IsAboutFights) Game().PlayUIManager_->InnerMainOff();
}
void TutorialUIContainer::CloseOpened() {
    const auto close = RulesOf(enum_Process).CloseOpened;
    if (!close) return;
    close(*Game().PlayUIManager_);
    // so that windows which the player opens himself later stay open
    if (!isLeading) enum_Process = enum_TutorialProcess::None;
}

// --- Things in the bag

bool TutorialUIContainer::IsBagRow(const _TextData_Tutorial& row) {
    const bool isForShop = RulesOf(enum_TutorialProcess{row.iTutorial_Index}).Shop != nullptr; // which has its own list
    return row.IsAboutThing() && !isForShop;
}
uint64_t TutorialUIContainer::ThingOf(const _TextData_Tutorial& row) const {
    for (const int index : row.List_Item) {
        const OlderItems::Row* kind = OlderItems::RowOf(index);
        if (!kind || kind->IsAboveOwnLevel()) continue;
        for (const auto& [unique, item] : Game().inventoryItems_New)
            if (item->index == index) return unique;
    }
    return 0;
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
    const StepRules& rules = RulesOf(enum_Process);
    PlayUIManager& root = *Game().PlayUIManager_;
    notes.StartTile = OwnCharacter()->finaltilexy;
    if (rules.Moved) notes.ValueBefore = rules.Moved(root)->Value();
    MapObject::ShowTutorialProp(row.strTutorial_Prop);
    if (!row.PointsAtNothing() && IsDone(row)) return; // nothing has to open for what he has done before

    if (TutorialSpots::MenuButton(enum_Process) && !IsShown(root.TopRightUI_InnerMain)) {
        UIManager::instance->CloseEverything(); // a press on what the step before has lit may open a newer window
        root.InnerMainOn();
    }
    if (rules.HidesMenu) root.InnerMainOff();
    if (rules.IsSliding) // otherwise a press would take the skill off the bar again
        UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_->SetSlotStatus_Skill(0);
    if (IsBagRow(row) && !IsShown(root.InvenUIContainer_) && ThingOf(row) != 0) root.Show(root.InvenUIContainer_);
    if (!IsShown(root.InvenUIContainer_)) LetBagOpenFor(row.iTutorial_Index + 1);
}

bool TutorialUIContainer::IsTimely(const _TextData_Tutorial& row) const {
    const StepRules& rules = RulesOf(enum_Process);
    const Ref<PC> own = OwnCharacter();
    return (!rules.IsForRider || (own && own->IsHorse())) && (!rules.IsAtProp || IsPropNear(row));
}
bool TutorialUIContainer::IsPropNear(const _TextData_Tutorial& row) {
    const Ref<MapObject> map = MapObject::Loaded();
    const Ref<SceneObject>* prop = map ? map->FindTutorialProp(row.strTutorial_Prop) : nullptr;
    return prop && *prop && IsInMiddle(map->_Grid->WorldToCell((*prop)->Position()));
}
bool TutorialUIContainer::HasUse() const {
    const auto hasUse = RulesOf(enum_Process).HasUse;
    return !hasUse || hasUse(*Game().PlayUIManager_);
}
bool TutorialUIContainer::IsSliding() const {
    return RulesOf(enum_Process).IsSliding;
}

Ref<SceneObject> TutorialUIContainer::ChooseControl(const _TextData_Tutorial& row) {
    notes.Own.Thing = ThingOf(row);
    const Ref<SceneObject> found = TutorialSpots::Choose(enum_Process, notes.Own);
    return found && found->ActiveInHierarchy() ? found : nullptr;
}

// Whether the step's aim is reached. If the player has done it before, the step isn't shown at all.
bool TutorialUIContainer::IsDone(const _TextData_Tutorial& row) const {
    if (!OwnCharacter() || !UIManager::instance->BaseScreenUI_) return false;
    const StepRules& rules = RulesOf(enum_Process);
    if (rules.Moved) return rules.Moved(*Game().PlayUIManager_)->Value() != notes.ValueBefore;
    return rules.IsDone && rules.IsDone(*this, row);
}
