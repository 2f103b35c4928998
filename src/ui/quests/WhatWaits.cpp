/*
 * Puts together a text of what the player can look forward to: the story, what opens at higher
 * levels, gear, the week, and tomorrow's guest and raid. WhatWaits gathers the lines in the order
 * in which they are shown and joins them. The helpers return an empty string or list when they
 * have nothing to tell, and WhatWaits leaves those out. Nothing is stored here: each call reads
 * the tables and the player's present state anew.
 */
#include "ui/quests/WhatWaits.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "game/rules/PlaceEntry.h"
#include "game/state/OwnState.h"
#include "game/state/RaidRules.h"
#include "game/state/RaidSteps.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/WeekGuests.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/quests/ChapterBreaks.h"
#include "ui/quests/Road.h"
#include "ui/quests/Today.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

std::string GuestOfDay(int daysAhead) {
    constexpr uint32_t Day = 86'400; // in seconds
    const Ref<PC> own = OwnCharacter();
    // The day is picked by moving the present time: 1 adds 86,400 seconds, so the same time
    // tomorrow decides who the guest is.
    const int guest = WeekGuests::On(Game().GetTImestampNowRealTime() + static_cast<uint32_t>(daysAhead) * Day);
    const auto* row = TextDataHolder::GetTextData_NPCInfo().Find(guest);
    // The name is empty without an own character, without a row for the guest, or below the first
    // level. Callers take that as nothing to tell.
    return own && row && own->level >= WeekGuests::FirstLevel ? row->GetNPCName() : "";
}
static std::string GuestToCome() {
    const std::string guest = GuestOfDay(1);
    // The count sets the lanterns that the player holds now against the number in
    // WeekGuests::Lanterns.
    return guest.empty() ? ""
                         : GameMain::GetTranslationFile("UI.TODAY.GUEST", {"<NAME>", "<COUNT>"},
                                                        {guest, CountText(LanternsHeld(), WeekGuests::Lanterns)});
}

// A weapon for the player's class that this step of the raid can drop; otherwise the gift for winning the step for the
// first time.
static std::string BestOf(const _TextData_BossRaidInfo& step) {
    for (const int drop : TextDataHolder::GetTextData_DropListInfo().ItemsOf(step.iDungeon_MainDropListID)) {
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(drop);
        // The first drop that passes all three tests is taken, in the order of the drop list.
        // Weapons aren't compared with each other.
        if (item->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_WEAPON) && item->IsEquipment() &&
            item->IsForOwnClass())
            return item->NameInText();
    }
    // Looks up the entry for the step that the player has next in this raid. If there is none, the
    // result is empty and the line about drops is left out.
    const RaidStep* next = OwnState<RaidSteps>().Find(step.iindex, OwnState<RaidSteps>().Next(step.iindex));
    return next ? TextDataHolder::GetTextData_ItemInfo().NameInText(next->GiftItem) : "";
}

// Tomorrow's boss, what he drops, and the additional skills that he has at the player's next step.
static List<std::string> TellOfTomorrow(const _TextData_BossRaidInfo& boss) {
    const RaidRules& rules = OwnState<RaidRules>();
    List<std::string> lines{GameMain::GetTranslationFile("UI.TODAY.RAID_TOMORROW", "<NAME>", boss.strBoss_Name)}, more;
    if (const std::string best = BestOf(boss); !best.empty())
        more.Add(GameMain::GetTranslationFile("UI.TODAY.RAID_DROPS", "<ITEM>", best));
    // The key is the raid together with the player's next step, so players at different steps can
    // be told of different skills. Without an entry, no skills are added.
    const auto found = rules.Rules.find({rules.Tomorrow, OwnState<RaidSteps>().Next(rules.Tomorrow)});
    if (found != rules.Rules.end())
        for (const int skill : found->second)
            if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill))
                more.Add(row->Skill_Name);
    // The drop and the skills share one line, so the result has one line or two, and the boss's
    // name comes first.
    if (!more.Empty()) lines.Add(Join(more, BetweenFacts));
    return lines;
}
// Tells about tomorrow's raid. If the player's level is too low, it tells at which level his first raid opens.
static List<std::string> RaidToCome() {
    const TextData_BossRaidInfo& raids = TextDataHolder::GetTextData_BossRaidInfo();
    // The player's level isn't tested here. What decides is whether the table has a first floor
    // for tomorrow's raid; only without one does the search for a later raid begin.
    if (const auto* boss = raids.FirstFloorOf(OwnState<RaidRules>().Tomorrow)) return TellOfTomorrow(*boss);
    if (!OwnCharacter()) return {};
    const _TextData_BossRaidInfo* first = nullptr;
    for (const int raid : raids.m_dicTextData_BossRaidDungeonInfo.Keys()) {
        const auto* floor = raids.FirstFloorOf(raid);
        const bool isAhead = floor && !IsGrownForPlace(floor->iDungeon_LimitLevel);
        // Keeps the lowest level among the raids that the player hasn't grown into. If those need
        // 60, 50 and 70, then 60 is taken first, 50 replaces it and 70 is passed over. At equal
        // levels the earlier one stays.
        if (isAhead && (!first || floor->iDungeon_LimitLevel < first->iDungeon_LimitLevel)) first = floor;
    }
    if (!first) return {};
    const std::string level = LevelOfPlaceText(first->iDungeon_LimitLevel, PlaceLevel::Alone);
    return {GameMain::GetTranslationFile("UI.TODAY.RAID_LATER", {"<LEVEL>", "<NAME>"}, {level, first->strBoss_Name})};
}

std::string WhatWaits() {
    List<std::string> lines;
    const auto* quest =
        Game().mainQuest ? TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex) : nullptr;
    if (quest) {
        // A level of 0 means that the quest lacks none, and then only its name is shown.
        const int level = LevelLackedFor(*quest);
        lines.Add(Words("UI.TODAY.STORY") + BetweenFacts + quest->GetName() +
                  (level != 0 ? " " + OpensAtText(level) : ""));
    }
    if (const Ref<PC> own = OwnCharacter()) {
        constexpr int Most = 2;
        List<std::string> road;
        for (const RoadMark& mark : RoadFrom(own->level))
            if (road.Count() < Most) road.Add(OpensAtText(mark.Level) + " " + mark.Name);
        if (!road.Empty()) lines.Add(GameMain::GetTranslationFile("UI.TODAY.OPENS", "<LIST>", ListText(road)));
    }
    // Beginners who have no goals for today yet aren't told of the missions of the week.
    const std::string pay = TodaysGoals().Empty() ? "" : WeeksPay();
    // The order in the braces is the order in the text. Empty lines are dropped here, since Join
    // would otherwise leave blank lines between the others.
    for (const std::string& line : {NextGear(), ThisWeeksGoal(), pay, GuestToCome()})
        if (!line.empty()) lines.Add(line);
    lines.AddRange(RaidToCome());
    return Join(lines, "\n");
}
