/*
 * Walks through the loaded tables and collects a line of text for each entry that points to
 * nothing or contradicts another table. TableCheck::Run holds a list of table names and steps; for
 * each pair it stores the name in a Check object and then calls the step, and Report puts that
 * name before what the step found. A mistake ends at most the tests of its own row, so one run
 * shows the mistakes of all steps, in the order of that list. TextData_QuestInfo::CheckTextdata
 * starts the run, logs the lines and returns their number.
 */
#include "tables/quests/TableCheck.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/rules/AttackRules.h"
#include "map/SkillManage.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/combat/TextData_AttackTime.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillUpgradeInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/growth/SpiritSets.h"
#include "tables/growth/TextData_GyeongMaekInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/items/ItemSource.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "tables/world/TextData_WarpInfo.h"
#include "world/field/AssetInfos.h"
#include "world/field/GOPoolManager.h"

#include <numeric>

namespace {
using Tables = TextDataHolder;

// One object serves one run. It carries the findings and the grades already reported from step to
// step, so a new run needs a new object, or repeated grades would stay silent.
class Check {
public:
    List<std::string> Findings;
    std::string Table; // the one that is checked; each finding begins with it, as some texts have older names of tables

    void Quest(const _TextData_QuestInfo_New& quest);
    // The steps take nothing and return nothing, so that they fit the pointer type of the list in
    // Run. They are public because Run takes their addresses from outside the class.
    void Quests();
    void Shops();
    void Recipes();
    void Skills();
    void SpecialSkills();
    void Items();
    void SelectBoxes();
    void Meridians();
    void TransformSets();
    void Drops();
    void Requests();
    void ClanRewards();
    void ClanBuffs();
    void EmblemSlots();

private:
    // Joins the parts without adding anything between them, so the texts must bring their own
    // spaces and slashes. With the table Harvolen_BangpaBuffInfo, the parts "Buff ", 7 and " has"
    // become "Harvolen_BangpaBuffInfo: Buff 7 has".
    template <typename... Parts>
    void Report(const Parts&... parts) {
        std::string line = Table + ": ";
        (line.append(fmt::format("{}", parts)), ...);
        Findings.Add(line);
    }
    void Goal(int quest, const QuestTargetInfo& goal);
    // The complaints about a goal: the monster is missing in the table, or it can't be fought.
    struct PreyTexts {
        // Missing and Peaceful are each followed by the quest number, MissingIndex by the NPC
        // number, so their wording must end in a way that fits.
        const char *Missing, *MissingIndex, *Peaceful;
    };
    void Prey(int quest, int npc, const PreyTexts& texts);
    void Effects(const _TextData_SKillInfo_New& skill);
    void Upgrades(const _TextData_SKillInfo_New& skill);
    bool SkillBook(const _TextData_ItemInfo_New& item, int key); // false: its skill is missing
    void Sources(const _TextData_ItemInfo_New& item, int key);
    void Request(const _TextData_Request& request, int key);
    void RequestedItem(const _TextData_Request& request, int key, const _TextData_NPCInfo_New* npc);
    void RequestReward(const _TextData_Request& request, int key);

    static bool HasItem(int index) { return Tables::GetTextData_ItemInfo().Find(index) != nullptr; }
    // For columns where 0 means that nothing is entered. Columns that must name an item use
    // HasItem instead, which looks up 0 like any other number.
    static bool HasItemOrNone(int index) { return index == 0 || HasItem(index); }
    static const _TextData_NPCInfo_New* Npc(int index) { return Tables::GetTextData_NPCInfo().Find(index); }
    // Serves as the test whether a skill exists at all, whatever its level; callers treat null as
    // a missing skill.
    static const _TextData_SKillInfo_New* FirstLevel(int skill) {
        return Tables::GetTextData_SKillInfo().GetBasicSkillData(skill);
    }
    static bool HasWarp(int index) { return Tables::GetTextData_WarpInfo().Find(index) != nullptr; }

    // Grades, and levels of grades, that were already reported: one report for all their skills is enough.
    std::set<int> missingGrades;
    std::set<std::pair<int, int>> missingLevels;
};

void Check::Quests() {
    for (const auto& [index, quest] : Tables::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New) Quest(*quest);
}
void Check::Quest(const _TextData_QuestInfo_New& quest) {
    // Rewards are listed by job and tested for each one, so an unknown item that three jobs
    // receive gives three lines.
    for (const auto& [job, rewards] : quest.dicQuest_RewardItem)
        for (const QuestReward& reward : rewards)
            if (!HasItemOrNone(reward.ItemIndex))
                Report("보상 아이템이 아이템 목록에 없습니다 :  퀘스트 인덱스 :  ", quest.iQuest_Index,
                       " / 없는 아이템 인덱스 : ", reward.ItemIndex);
    for (const QuestTargetInfo& goal : quest.List_QuestTarget) Goal(quest.iQuest_Index, goal);
}
void Check::Goal(int quest, const QuestTargetInfo& goal) {
    // The goal's type decides what its target numbers mean: skills for some types, NPCs for
    // others. The same number must therefore be looked up in a different table for each case.
    switch (static_cast<GoalType>(goal.iQuest_Goal_Type)) {
    case GoalType::Skill:
    case GoalType::SkillBookUse:
        for (int skill : goal.iQuest_Goal_Target)
            if (!FirstLevel(skill))
                Report(
                    "퀘스트의 타입이 스킬 사용이나 스킬북 사용인데 해당 스킬이 문서에 없습니다  :  퀘스트 인덱스 :  ",
                    quest, " / 없는 스킬 인덱스 : ", skill);
        break;
    case GoalType::Kill:
        for (int target : goal.iQuest_Goal_Target)
            Prey(quest, target,
                 {.Missing = "퀘스트의 타입이 몬스터 처치인데 해당 npc인덱스가 문서에 없습니다  :  퀘스트 인덱스 :  ",
                  .MissingIndex = " / 없는 npc 인덱스 : ",
                  .Peaceful =
                      "퀘스트의 타입이 몬스터 처치입니다 해당 npc인덱스가 전투 가능 몬스터인지 확인 하여 주세요 "});
        break;
    case GoalType::Get:
        // Here the monster is in the inner target and not in the list of targets. 0 means that no
        // monster is named, so there is nothing to look up.
        if (const int source = goal.iQuest_InnerGoal_Target; source != 0)
            Prey(quest, source,
                 {.Missing = "퀘스트의 타입이 몬스터에게서 아이템을 얻는타입이나 해당 npc인덱스가 문서에 없습니다  :  "
                             "퀘스트 인덱스 :  ",
                  .MissingIndex = " / 해당 npc 인덱스 : ",
                  .Peaceful =
                      "퀘스트의 타입이 몬스터에게서 아이템을 얻는타입이나 해당 npc인덱스가 전투 가능 몬스터인지 확인 "
                      "하여 주세요 "});
        break;
    // Goals of other types are not tested here.
    default: break;
    }
}
// Shared by goals to kill and goals to get an item, which differ only in their wording. At most
// one complaint comes out: the fight test needs the row, so it is reached only when the row
// exists.
void Check::Prey(int quest, int npc, const PreyTexts& texts) {
    const _TextData_NPCInfo_New* row = Npc(npc);
    if (!row)
        Report(texts.Missing, quest, texts.MissingIndex, npc);
    else if (!AttackRules::IsFightAble(*row))
        Report(texts.Peaceful, quest, " / 해당 npc 인덱스 : ", npc);
}

void Check::Shops() {
    // Goods must name an item, so 0 gets no exception here, unlike in rewards and recipes.
    for (const auto& [key, goods] : Tables::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
        if (!HasItem(goods->iNPCShop_ItemIndex))
            Report("상점 판매 아이템이 아이템 인포에 없습니다 NpcShopIndex : ", key,
                   " / 아이템 인덱스 : ", goods->iNPCShop_ItemIndex);
}

void Check::Recipes() {
    for (const auto& [key, recipe] : Tables::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New) {
        // The key is copied into the lambda under its own name, because some compilers refuse to
        // capture a structured binding directly.
        auto test = [&, key = key](const char* complaint, int item) {
            if (!HasItemOrNone(item)) Report(complaint, key, " / 아이템 인덱스 : ", item);
        };
        test("제작 아이템 대성공 아이템 인덱스가 아이템 인포에 없습니다 2914kM_ItemMakeInfo : ",
             recipe->iMakeItem_GreatSuccessIndex);
        test("제작 아이템이 성공 아이템 인덱스가 아이템 인포에 없습니다 2914kM_ItemMakeInfo : ",
             recipe->iMakeItem_SuccessIndex);
        // The materials are the keys of each slot's dictionary; the values beside them are not
        // tested. A complaint names the recipe's key and the material, but not the slot.
        for (const auto& slot : recipe->dic_MakeItemList)
            for (int material : slot.Keys())
                test("제작 아이템 재료가 아이템 인포에 없습니다 NpcShopIndex : ", material);
    }
}

// --- Skills

void Check::Skills() {
    // The table is nested: skill number, then level, then row. Both tests run for each level, so
    // an effect missing in ten levels of a skill is reported ten times.
    for (const auto& [index, levels] : Tables::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New)
        for (const auto& [level, skill] : levels) {
            Effects(*skill);
            Upgrades(*skill);
        }
}

void Check::Effects(const _TextData_SKillInfo_New& skill) {
    // A name of "0" marks a row whose effects are not to be tested. Upgrades doesn't have this
    // exception and still looks at the row.
    if (skill.SkillInfo_Name == "0") return;
    auto report = [&](const char* complaint, const std::string& more = "") {
        Report(complaint, skill.iSkill_Index, " / ", skill.iSkill_Level, " / ", skill.SkillInfo_Name, more);
    };
    // Looks the skill up through the running game and not through the table row, so the game's
    // SkillManage_ must exist before this step, and EffectPoolManager too for the tests below.
    const auto look = Game().SkillManage_->GetSkillInfo(skill.iSkill_Index, skill.iSkill_Level);
    if (!look) return report("스킬 인포를 찾을수 없습니다 .");
    // The game makes an effect only when it is first shown. Before that it is enough that its template exists.
    auto test = [&](const char* complaint, const std::string& effect) {
        GOPoolManager& effects = *Game().EffectPoolManager;
        // An empty name means no effect and is accepted. Otherwise either data in the pool or a
        // prefab is enough; the prefab is asked for only when the pool has no data.
        if (!effect.empty() && !effects.HasData(effect) && !effects.GetPrefab(effect))
            report(complaint, " / " + effect);
    };
    // Only the first tier is looked at; effects of further tiers are not tested.
    test("스킬 인포의 샷 이펙트를 찾을수 없습니다 .", look->Tiers[0].ShotEff.Obj);
    test("스킬 인포의 타겟 이펙트를 찾을수 없습니다 .", look->Tiers[0].TargetEff.Obj);
}

// Tests whether the step from this level to the next is described. The early returns sort out rows
// that need no such description; the rest must pass two separate tests, one by grade and level and
// one by the skill itself.
void Check::Upgrades(const _TextData_SKillInfo_New& skill) {
    const int index = skill.iSkill_Index, level = skill.iSkill_Level, grade = skill.iSkill_Grade;
    // Nothing follows the last level: if a skill ends at level 10, its row for level 10 needs no
    // upgrade, while that for level 9 goes on to the tests below.
    if (Tables::GetTextData_SKillInfo().m_dicTextData_SKillInfo_LastLevel[index] == level) return;
    // Skills that come from a meridian are left out, whatever their level.
    if (Tables::GetTextData_GyeongMaekInfo().m_dicSkillIndexGyeongMaekInfoIndex.Contains(index)) return;
    // Skills that aren't passive are tested only from this level on; passive ones are tested from
    // their lowest level.
    if (skill._SkillDetailType != SkillType_New::Passive && level < DEFINE::SKILL_LV_Need_Item) return;
    const TextData_SkillUpgradeInfo& upgrades = Tables::GetTextData_SkillUpgradeInfo();
    const auto* levels = upgrades.m_dicTextData_SKillInfo_New.Find(grade);
    if (!levels) {
        // insert tells whether the grade is new to the set. If grade 3 is missing and 40 skills
        // have it, only the first skill reports it and serves as the example in the text.
        if (missingGrades.insert(grade).second)
            Report(grade, "등급의 스킬 강화정보가 스킬 강화문서에 없습니다 ex) 스킬인덱스 ", index);
    } else if (!levels->Contains(level) && missingLevels.emplace(grade, level).second) {
        // The level is remembered only after it was found missing, because the right side of the
        // condition runs last. The pair keeps level 5 of grade 2 apart from level 5 of grade 3.
        Report(grade, "등급의 ", level, "레벨 강화정보가 스킬 강화문서에 없습니다 ex) 스킬인덱스 ", index);
    }
    // This test runs even if the grade or level was reported above, and it isn't limited to one
    // report, so a row can add two findings.
    if (!upgrades.GetPerposeSkillUpgradeData(index, level))
        Report(index, " : ", skill.Skill_Name, "의 스킬은 강화 정보가 없습니다");
}

void Check::SpecialSkills() {
    // A special skill can list several cures; entries of 0 are unused places and are passed over.
    for (const auto& [key, special] : Tables::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill)
        for (int cure : special->List_i32_CureItem)
            if (!HasItemOrNone(cure))
                Report("특수효과문서의 회복 아이템 인덱스가 아이템 문서에 없습니다. : 특수스킬인덱스 ", key,
                       " / 특수효과 치료 아이템 인덱스 : ", cure);
}

// --- Items

void Check::Items() {
    // The highest item number whose sources are still tested, itself included: 9999 is tested,
    // 10000 is not. The other tests of an item don't depend on it.
    constexpr int LastWithSources = 9999;
    for (const auto& [key, item] : Tables::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New) {
        const auto kind = static_cast<ItemDetailType>(item->iItem_DetailType);
        // A book whose skill is missing is reported once and then left, so its sources are not
        // tested until the skill exists.
        if (kind == ItemDetailType::Skill_Book && !SkillBook(*item, key)) continue;
        // The meaning of iSpecialIndex depends on the kind of item: a warp for these charms, a
        // skill for books. A charm with 0 names no warp and is accepted.
        if (kind == ItemDetailType::Teleport_Charm && item->iSpecialIndex != 0 && !HasWarp(item->iSpecialIndex))
            Report("아이템문서중 이동부적의 워프인덱스(SpecialIndex)가 워프 문서에 없습니다. : 워프인덱스 ",
                   item->iSpecialIndex, " / 아이템 인덱스 : ", key);
        if (item->iItem_Index <= LastWithSources) Sources(*item, key);
    }
}

// Tests the skill first, since the comparison of classes needs its row.
bool Check::SkillBook(const _TextData_ItemInfo_New& item, int key) {
    const _TextData_SKillInfo_New* skill = FirstLevel(item.iSpecialIndex);
    if (!skill) {
        Report("아이템문서중 스킬북의 스킬인덱스(SpecialIndex)가 스킬 문서에 없습니다. : 스킬인덱스 ",
               item.iSpecialIndex, " / 아이템 인덱스 : ", key);
        return false;
    }
    // The item and its skill each say who may use them, and the two must agree. The item keeps its
    // classes as bits, which is why the complaint shows that number in full.
    if (!item.IsForClass(static_cast<PCJob>(ToInt(skill->ePcJob()))))
        Report("아이템문서중 스킬북의 스킬이 아이템 사용 직업과 스킬 사용직업이 안맞을수 있습니다. : 스킬인덱스 ",
               item.iSpecialIndex, " / 아이템 인덱스 : ", key, " / 스킬 사용 가능 직업 : ", EnumName(skill->ePcJob()),
               " / 아이템 사용 가능 비트", item.iItem_Job);
    // A mismatch of classes is reported but still counts as true here, so that Items goes on with
    // the book's sources.
    return true;
}

// Checks that the item really comes from where its description says.
void Check::Sources(const _TextData_ItemInfo_New& item, int key) {
    using namespace ItemSource;
    // Complains only if the description names the source and the tables don't confirm it. The
    // opposite case, an item that a shop sells without saying so, is not reported. The lambda is
    // called only when the bit is set, which spares a search through a whole table for other
    // items.
    auto test = [&](int source, const char* complaint, auto comesFromIt) {
        if ((item.iItem_GetType & source) != 0 && !comesFromIt()) Report(complaint, key);
    };
    test(Traded, "획득경로에 거래소가 포함되어있으나 .해당 아이템은 거래가 불가능한 아이템 입니다 아이템 인덱스 : ",
         [&] { return Tables::GetTextData_ItemInfo().IsCanTradeItem(key, false); });
    test(Crafted,
         "획득경로에 제작이 포함되어있으나 .해당 아이템이 제작성공목록에  없는아이템 입니다 아이템 인덱스 : ", [&] {
             // Either result of a recipe is enough, the ordinary or the great success. The
             // recipe's own number plays no part.
             for (const auto& [index, recipe] : Tables::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New)
                 if (recipe->iMakeItem_GreatSuccessIndex == key || recipe->iMakeItem_SuccessIndex == key) return true;
             return false;
         });
    test(Sold,
         "획득경로에 상점 구매가 포함되어있으나 .해당 아이템이 상점 판매목록에  없는아이템 입니다 아이템 인덱스 : ",
         [&] {
             // One entry of goods is enough; who sells it is not looked at.
             for (const auto& [index, goods] : Tables::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
                 if (goods->iNPCShop_ItemIndex == key) return true;
             return false;
         });
}

// Each place of a box must hold a real item, so 0 is looked up like any other number.
void Check::SelectBoxes() {
    for (const auto& [key, box] : Tables::GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo)
        for (int item : box->_List_i32_ItemIndex)
            if (!HasItem(item))
                Report("아이템 선택상자의 아이템 인덱스가 아이템 문서에 없습니다. 세트인덱스 : ", key,
                       " / 아이템 인덱스 : ", item);
}

void Check::Meridians() {
    // This dictionary goes from skill to meridian, so the skill to look up is the key and the
    // meridian only helps to find the row.
    for (const auto& [skill, meridian] : Tables::GetTextData_GyeongMaekInfo().m_dicSkillIndexGyeongMaekInfoIndex)
        if (!Tables::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.Contains(skill))
            Report("경맥 보상인 스킬이 스킬문서에 존재하지 않습니다. 경맥 인덱스 : ", meridian,
                   " / 스킬 인덱스 : ", skill);
}
void Check::TransformSets() {
    const auto& transforms = Tables::GetTextData_TransformInfo().m_dicTextData_TransformInfo;
    // A set can have unused places, filled with 0; only the others must be known transforms.
    for (const auto& [key, collection] : Tables::GetTextData_TransformCollectionInfo().Rows)
        for (int transform : collection->Members)
            if (transform != 0 && !transforms.Contains(transform))
                Report("변신 수집의 목록이 변신정보에 없습니다. 변신 수집 인덱스 : ", key,
                       " / 변신 인덱스 : ", transform);
}

void Check::Drops() {
    const auto& groups = Tables::GetTextData_DropItemGroupInfo().m_dicTextData_DropListGroupInfo;
    for (const auto& [key, drops] : Tables::GetTextData_DropListInfo().m_dicTextData_DropListInfo)
        for (const auto* drop : drops) {
            // The same column holds two kinds of numbers, told apart by Type. An entry with 50 is
            // looked up as group 50 if it is a group, and as item 50 otherwise; without this,
            // groups would be reported as missing items.
            const bool isGroup = drop->Type == _TextData_DropListInfo::Group;
            const bool isKnown = isGroup ? groups.Contains(drop->iItemIndex) : HasItem(drop->iItemIndex);
            if (!isKnown)
                Report("2914kM_DropItemInfo 문서의 의 아이템 인덱스가 아이템 문서에 없습니다. "
                       "2914kM_DropItemInfo 인덱스 : ",
                       key, " / 아이템 인덱스 : ", drop->iItemIndex);
        }
}

// --- Requests

void Check::Requests() {
    // Requests without a target are left out entirely, their rewards included.
    for (const auto& [key, request] : Tables::GetTextData_Request().m_dicTextData_Request)
        if (request->_i32Targetindex != 0) Request(*request, key);
}

// Tests the target first, then, for requests that want an item, the item, the reward and the warp.
// The target may be unknown and the later tests still run, so npc can be null from here on.
void Check::Request(const _TextData_Request& request, int key) {
    const auto* npc = Npc(request._i32Targetindex);
    if (!npc)
        Report("의뢰 문서의 의 대상 npc인덱스가 npc 문서에 없습니다. 2914kM_RequestInfo 인덱스 : ", key,
               " / npc 인덱스 : ", request._i32Targetindex);
    else if (request._StrGoal != "0" && !Contains(request._StrGoal, npc->strNPC_Name))
        Report("의뢰 문서의 설명에 npc이름이 비어있을 수 있습니다", request._i32Index);
    // The tests below concern only requests that want an item; the others end here.
    if (request._i32DropItem == 0) return;
    RequestedItem(request, key, npc);
    RequestReward(request, key);
    if (!HasWarp(request._i32_WarpInfoIndex))
        Report("의뢰 문서의 의 워프 인덱스가 워프 문서에 없습니다. 2914kM_RequestInfo 인덱스 : ", key,
               " / 워프인덱스 : ", request._i32_WarpInfoIndex);
}

// If a request wants an item, the monster that it names must drop that item.
void Check::RequestedItem(const _TextData_Request& request, int key, const _TextData_NPCInfo_New* npc) {
    if (!HasItem(request._i32DropItem))
        Report("의뢰 문서의 의 드랍 아이템 인덱스가 아이템 문서에 없습니다. 2914kM_RequestInfo 인덱스 : ", key,
               " / 아이템 인덱스 : ", request._i32DropItem);
    // The tests after this one read the NPC's row, so they must not be reached without it. The
    // item was already tested above, as that needs no NPC.
    if (!npc)
        return Report("의뢰 문서에 필요한 아이템을 어디서 구해야 하나요 NPC문서는 찾을수 없습니다", request._i32Index);
    if (!AttackRules::IsFightAble(*npc))
        Report("의뢰의 타입이 몬스터에게서 아이템을 얻는타입이나 해당 npc인덱스가 전투 가능 몬스터인지 확인 하여 "
               "주세요 ",
               key, " / 해당 npc 인덱스 : ", npc->iNPC_Index);
    if (!Tables::GetTextData_DropListInfo().m_dicTextData_DropListInfo.Contains(npc->iNPC_DropIndex))
        Report("의뢰의 타입이 몬스터에게서 아이템을 얻는타입이나 해당 npc인덱스가 드랍 인덱스가 문서에 없습니다 ", key,
               " / 해당 npc 인덱스 : ", npc->iNPC_Index, " / 해당 npc 드랍인덱스 : ", npc->iNPC_DropIndex);
}
void Check::RequestReward(const _TextData_Request& request, int key) {
    // Coins or experience are enough for a reward, and so is one known item for any class.
    bool hasReward = request.i32Reward_Coin > 0 || request.i32Reward_Exp > 0;
    for (const auto& [job, item] : request._Dic_Job_RewardItem) {
        if (item == 0) continue; // the request gives nothing to this class
        // An unknown item doesn't count as a reward. A request with 0 coins, 0 experience and one
        // unknown item therefore gives two findings: the missing item and the missing reward.
        if (HasItem(item))
            hasReward = true;
        else
            Report("의뢰 문서의 의 보상 아이템 인덱스가 아이템 문서에 없습니다. 2914kM_RequestInfo 인덱스 : ", key,
                   " / 아이템 인덱스 : ", item);
    }
    if (!hasReward) Report("의뢰 문서의 의 보상이 한개도 없습니다. 인덱스 :", key);
}

void Check::ClanRewards() {
    const Textdata_Mupa_WeeklyReward& table = Tables::GetTextdata_MupaWeeklyReward();
    // The complaint shows the row's own number and not the key of the dictionary.
    for (const auto& [key, reward] : table.m_dicTextData_MunpaWiklyReward)
        if (!HasItem(reward->_i32_Reward_Item_Index))
            Report("문파 주간기여도 보상이 아이템 문서에 존재하지 않습니다. 문파기여도 인덱스 : ", reward->_i32Index,
                   " / 아이템 인덱스 : ", reward->_i32_Reward_Item_Index);
    // This value belongs to the table as a whole, so it is tested once, after the rows. Anything
    // from 1 up is accepted.
    if (table._i32_Last__i32_NeedContribution < 1)
        Report("- 문파 주간 기여도 보상필요 기여도가 너무 낮습니다", table._i32_Last__i32_NeedContribution);
}

// A clan's buffs of both tables are in one list, by their numbers.
void Check::ClanBuffs() {
    const auto& growing = Tables::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo;
    // A number may occur in just one of the two tables. Going through one and looking in the other
    // finds each shared number once.
    for (const auto& [key, buff] : Tables::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo)
        if (growing.Contains(key)) Report("Buff ", key, " has the number of a buff in Harvolen_MunpaBuffInfo");
}

void Check::EmblemSlots() {
    // The chances of a slot are whole numbers that must add up to exactly 1,000,000. The other two
    // values serve only to name the column in the complaint: slot 0 is column 5, slot 1 column 7,
    // slot 2 column 9.
    constexpr int Certain = 1'000'000, FirstShapes = 5, Columns = 2;
    for (const auto& [key, row] : Tables::GetTextData_EmblemInfo().m_dict_emblemSlot)
        for (int slot = 0; slot < row->percentInfos.Count(); ++slot) {
            const auto& shapes = row->percentInfos[slot].iTypePercents;
            // The start value sets the type of the sum. With a plain 0 it would be added up as int
            // and could overflow on badly wrong rows.
            const int64_t sum = std::accumulate(shapes.begin(), shapes.end(), int64_t{0});
            if (sum != Certain)
                Report("문양 홈 문서 ", row->iIndex, "행 ", FirstShapes + Columns * slot,
                       "번째 칸 합이 1,000,000이 아님 → ", sum);
        }
}
} // namespace

List<std::string> TableCheck::Run() {
    // Pairs each step with the name that its findings begin with. A new step must be added here,
    // or it never runs.
    constexpr std::pair<const char*, void (Check::*)()> steps[]{
        {"Harvolen_QuestInfo", &Check::Quests},
        {"Harvolen_NPCShopInfo", &Check::Shops},
        {"Harvolen_ItemMakeInfo", &Check::Recipes},
        {"Harvolen_SkillInfo", &Check::Skills},
        {"Harvolen_SpecialSkillInfo", &Check::SpecialSkills},
        {"Harvolen_ItemInfo", &Check::Items},
        {"Harvolen_SelectBoxInfo", &Check::SelectBoxes},
        {"Harvolen_GyeongMaekInfo", &Check::Meridians},
        {"Harvolen_TransformCollectInfo", &Check::TransformSets},
        {"Harvolen_DropItemInfo", &Check::Drops},
        {"Harvolen_LocalquestInfo", &Check::Requests},
        {"Harvolen_Bangpa_WeeklyReward", &Check::ClanRewards},
        {"Harvolen_BangpaBuffInfo", &Check::ClanBuffs},
        {"Harvolen_EmblemSlotInfo", &Check::EmblemSlots},
    };
    Check check;
    for (const auto& [table, step] : steps) {
        // The name must be set before the step runs, since Report reads it while the step is
        // working.
        check.Table = table;
        (check.*step)();
    }
    // A member of a local object is copied on return unless it is moved explicitly. The object
    // ends here, so its list can be given away.
    return std::move(check.Findings);
}

// Returns how many findings there were, 0 if none.
int TextData_QuestInfo::CheckTextdata() const {
    const List<std::string> findings = TableCheck::Run();
    for (const std::string& finding : findings) Log::Info("{}", finding);
    // This check comes on top of the run, and its outcome is not part of the returned number.
    Tables::GetTextData_AttackTime().Editor_Check_PCInfo();
    return findings.Count();
}
