// What gives the player lasting bonuses, besides buffs: collections, growth systems, books, the clan.
#include "game/GameMain.h"
#include "game/items/ItemLiveData.h"
#include "game/records/AppliedStates.h"
#include "game/records/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_NPCBookInfo.h"
#include "tables/growth/IE_OpenSoketAble.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/older/OlderWindows.h"
#include "ui/settings/BadgeManager_New.h"
#include "ui/skills/BuffInfoManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- The icons of the buff bar

static Ref<BuffInfoManager> BuffBar() {
    // Null until the interface and its main screen exist, so a check that comes earlier does
    // nothing.
    BaseScreenUI* screen = UIManager::instance ? UIManager::instance->BaseScreenUI_.Get() : nullptr;
    return screen ? screen->BuffInfoManager_ : nullptr;
}

void GameMain::AllBuffCheck() {
    if (Ref<BuffInfoManager> bar = BuffBar()) bar->SetBuffIcon();
}

// Ranks 1 to 100 pass; 0 and 101 don't.
bool GameMain::PVPRankCheck(int iRank) {
    return iRank != 0 && iRank < 101;
}

// --- Eight stones: the first eight slots are set 0, the others set 1

bool GameMain::EighstoneBuffCheck(int type) {
    // True means that the set holds no stone at all, not that it gives a bonus. Type 0 looks at
    // slots 0 to 7, and other types at slot 8 up to the end. A set without slots counts as empty,
    // too.
    for (int i = type == 0 ? 0 : 8;
         i < (type == 0 ? std::min(8, listEightStone_RegistData.Count()) : listEightStone_RegistData.Count()); ++i)
        if (listEightStone_RegistData[i] != 0) return false;
    return true;
}

// Looks at both sets together, and one stone that the table knows is enough.
bool GameMain::EightStoneBuffCheck() {
    for (int stone : listEightStone_RegistData)
        if (TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Contains(stone)) return true;
    return false;
}

// Slot 7 still goes to the black list, slot 8 to the white one. The lists aren't cleared first, so
// DelEightStoeList has to take the old stones out before this is called again.
void GameMain::SetEightStoneList() {
    for (int i = 0; i < listEightStone_RegistData.Count(); ++i)
        if (int stone = listEightStone_RegistData[i]) (i < 8 ? listEightStoneBlack : listEightStoneWhite).Add(stone);
}

// Finds what to remove by the stones registered now. Call it before listEightStone_RegistData
// changes, or the former stones stay in the lists.
void GameMain::DelEightStoeList() {
    for (int i = 0; i < listEightStone_RegistData.Count(); ++i)
        if (int stone = listEightStone_RegistData[i]) (i < 8 ? listEightStoneBlack : listEightStoneWhite).Remove(stone);
}

void GameMain::SetStatSave(int index) {
    TextData_EightStoneInfo& stones = TextDataHolder::GetTextData_EightStoneInfo();
    // This writes to the shared table itself, so the type stays set after the call.
    stones.TempType = index;
    // Read from the inside out: the stones in use, how many of each set they make, and the stats
    // for those counts. The result replaces the former stats.
    dic_SetEigtStoneStat = TextDataHolder::GetTextData_SetItemInfo_New().GetSetStat_OnlyStat(
        stones.GetEightStoneSetCount(stones.Get_CurUsed_EightStorn_Index()));
}

// --- Meridians

void GameMain::UpdateGyeongMaekAttain() {
    // The list is built anew each time, so calling this again adds nothing twice.
    listGyeongMaekAttain.Clear();
    TextData_GyeongMaekInfo& table = TextDataHolder::GetTextData_GyeongMaekInfo();
    table.FindGyeongmaekAttain_Test(dic_GyeongMaek.Count());
    for (int i = 0; i < dic_GyeongMaek.Count(); ++i) {
        // The loop counter serves as the key, so the meridians have to be numbered from 0 without
        // gaps for all to be reached.
        const std::shared_ptr<GyeongMaekData> meridian = dic_GyeongMaek.Get(i);
        int page = table.FindGyeongMaekAttain(i);
        if (!meridian || meridian->iGyeongMaek_ReinCount == 0 || page == -1) continue;
        // The page carries two groups in its digits: page 12 means high group 1 and low group 2.
        // With an open count of 3, the rows of that page with steps up to 3 are added.
        for (const auto& [index, step] : table.m_dicTextData_GyeongMaekInfo)
            if (step->GyMk_HighGroup == page / 10 && step->GyMk_LowGroup == page % 10 &&
                step->GyMk_Step <= meridian->iGyeongMaek_OpenCount)
                listGyeongMaekAttain.Add(index);
    }
}

void GameMain::SetEachSlot() {
    TextDataHolder::GetTextData_GyeongMaekInfo().ItemOption_Setting();
}
void GameMain::AddEachSlot(Item_Option iKey, const std::shared_ptr<IE_OpenSoketAble>& iValue) {
    _Dic_EachSlotOpenIndex.Ensure(iKey) = iValue;
}
void GameMain::UseEachSlot(Item_Option iKey) {
    if (const std::shared_ptr<IE_OpenSoketAble> opener = _Dic_EachSlotOpenIndex.Get(iKey)) opener->GetClickMsg();
}

// --- Equipment

void GameMain::SetAddedSkillLv(bool bQuickSlot) {
    constexpr int PassiveLevels = 107, ActiveLevels = 108;
    // Both sums start from 0, so they can be worked out again after each change of equipment, and
    // stay 0 if no set is worn.
    passiveSkillLevelAddedByItem = activeSkillLevelAddedByItem = 0;
    const auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo;
    if (const auto* worn = equipedSet.Find(applyingItemSet))
        for (const auto& [unique, place] : *worn) {
            const std::shared_ptr<ItemLiveData> item = inventoryItems.Get(unique);
            const _TextData_ItemInfo* row = item ? rows.Get(item->index) : nullptr;
            // A worn piece that is no longer in the bag, or that the table doesn't know, adds
            // nothing.
            if (!row) continue;
            // Gives the levels for the piece's present step of enhancement, or null if it has no
            // such stat or no entry for that step.
            auto levels = [&](int stat) {
                const auto* steps = row->dicItem_Stats.Find(stat);
                return steps ? steps->Find(item->reinforcement) : nullptr;
            };
            if (const int* passive = levels(PassiveLevels))
                passiveSkillLevelAddedByItem += *passive;
            else if (const int* active = levels(ActiveLevels))
                activeSkillLevelAddedByItem += *active;
        }
    // Only the skill bar depends on bQuickSlot; the older skill window is refreshed either way.
    // UIManager::instance has to exist when bQuickSlot is set.
    if (bQuickSlot && UIManager::instance->BaseScreenUI_ &&
        UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_Skill_)
        UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_Skill_->SetSlot();
    ShowOlderSkills();
}

// --- Relics

bool GameMain::RelicBuffCheck() {
    return dicRelicParts_HoldData.Count() > 0;
}

// Adds up the stats of all held parts first and writes the text afterwards, so a stat that two
// parts give, say 10 and 20, appears once with 30. The sums and the text are members that each
// call overwrites.
std::string GameMain::GetRelicBuff() {
    dicComputeStatus.Clear();
    auto add = [this](const Array<int, 3>& stats, const Array<int, 3>& values) {
        // Stats and values belong together by position; a stat of 0 marks an unused place.
        for (int i = 0; i < 3; ++i)
            if (stats[i] != 0) dicComputeStatus.Ensure(stats[i]) += values[i];
    };
    for (const auto& [index, held] : dicRelicParts_HoldData) {
        const _TextData_RelicPartsInfo* part =
            TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(held->iRelicParts_Index);
        if (!part) continue;
        // Options count from 1, the outcomes from 0: option 1 reads outcome 0. Option 0 gives -1,
        // for which there is no outcome, but the part's complete stats are added all the same.
        int outcome = held->iRelic_Option - 1;
        if (part->iStatus.Has(outcome)) add(part->iStatus[outcome], part->iStatusValue[outcome]);
        add(part->iComplete_Status, part->iComplete_StatusValue);
    }
    strPath.clear();
    // The 17 spaces after each line break indent the line that follows. The first line therefore
    // has no indent, and the text ends with a break and spaces.
    for (const auto& [stat, value] : dicComputeStatus)
        strPath += TextData_ItemInfo::GetItem_Stat(stat, std::to_string(value), true, false, false) + "\n" +
                   std::string(17, ' ');
    return strPath;
}

// --- Items that act as buffs

void GameMain::AddApplyItemBuff(int ItemID, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(ItemID);
    Ref<PC> own = _FieldObjectManage->GetMyPC();
    if (!item || !own) return;
    own->DicAddApplyItemBuff(ItemID, remainT); // what it does is shown as buffs of their own
}

// --- Books

void GameMain::NPCBookAbilitySetting() {
    Ref<UICon_Book_NPC> book = UIManager::instance->Find<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC);
    // The badge is only worked out here while the book exists and is closed.
    if (!book || UIManager::instance->IsUIConActive(enum_UICon::UICon_Book_NPC)) return;
    if (Ref<BadgeManager_New> badges = UIManager::instance->BadgeManager())
        badges->OnOffMeNuIcon(enum_MenuIcon_New::NPCDogam, book->MonsterBook_BadgeCheck(false));
}

void GameMain::UpdateMonsterKill(int iIndex, int iHuntCount) {
    // Stores the new count and takes the old one in a single step. This comes before the table
    // lookup, so counts of monsters without a book entry are kept as well.
    int before = std::exchange(monsterKillBook_prev.Ensure(iIndex), iHuntCount);
    const TextData_NPCBookInfo& books = TextDataHolder::GetTextData_NPCBookInfo();
    const int* id = books.m_dicTextData_NPCBookInfo_Mapping.Find(iIndex);
    const _TextData_NPCBookInfo* row = id ? books.m_dicTextData_NPCBookInfo.Get(*id) : nullptr;
    if (!row) return;
    int reachedBefore = -1, reached = -1;
    for (int i = 0; i < row->dic_NpcBookInfo.Count() - 1; ++i) {
        // The steps looked at have the keys 2 up to Count(), so i = 0 stands for key 2. With
        // thresholds of 10 and 20, going from 15 to 20 kills sets both marks to 0 at the first
        // step, then only `reached` to 1, and the badge is updated.
        const NpcBookInfo* step = row->dic_NpcBookInfo.Find(i + 2);
        if (!step) continue;
        if (step->iKillCount < before) reachedBefore = i;
        if (step->iKillCount <= iHuntCount) reached = i;
        if (reachedBefore != reached && reached != 0) {
            if (Ref<BadgeManager_New> badges = UIManager::instance->BadgeManager()) badges->Update_Book_Monster(*id);
            return;
        }
    }
}

void GameMain::CookRecipeUpdate(int iIndex, bool open) {
    // The list is keyed from 1, as in CookRecipeFix, while iIndex counts from 0: recipe 0 is kept
    // under key 1.
    cookRecipeList.Ensure(iIndex + 1) = open;
}
void GameMain::CookRecipeFix(int index, bool open) {
    const auto& recipes = TextDataHolder::GetTextData_CookRecipeInfo().m_dicTextData_CookRecipeInfo;
    // Translates the recipe's own index into its number in the table and stops at the first match;
    // an unknown index changes nothing. The table's keys have to run from 1 without gaps.
    for (int number = 1; number <= recipes.Count(); ++number)
        if (const _TextData_CookRecipe* recipe = recipes.Get(number); recipe && recipe->iCook_Index == index) {
            cookRecipeList.Ensure(number) = open;
            return;
        }
}

float GameMain::GetAdjustedAtkSpeed(int atkSpeed) {
    // Turns per cent into a factor: 100 gives 1, while 10 is raised to 30 and gives 0.3, and 2000
    // is cut to 1000 and gives 10. The result is never 0.
    return static_cast<float>(std::clamp(atkSpeed, 30, 1000)) * 0.01f;
}
