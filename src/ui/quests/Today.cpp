#include "ui/quests/Today.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "game/state/OwnState.h"
#include "game/state/RaidEntries.h"
#include "game/state/RaidRules.h"
#include "game/state/RaidSteps.h"
#include "game/texts/Words.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Today, Component, FIELDS(Text_Name, Text_Left), ACTIONS(ClickToday))

namespace {
// The next step of the raid that gives more today, or else of that for his level, as long as he can still win one.
void AddRaid(List<TodaysGoal>& goals, int level) {
    const RaidSteps& steps = OwnState<RaidSteps>();
    const int left = OwnState<RaidEntries>().Left, today = OwnState<RaidRules>().Today;
    const _TextData_BossRaidInfo* best = nullptr;
    for (const auto& [raid, floors] : TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo) {
        const _TextData_BossRaidInfo* next = floors.Get(steps.Next(raid));
        if (next && next->iDungeon_LimitLevel <= level && next->listDungeon_dow.Contains(DungeonClock::Now().Day) &&
            (!best || raid == today ||
             (best->iindex != today && next->iDungeon_LimitLevel >= best->iDungeon_LimitLevel)))
            best = next;
    }
    if (!best || left <= 0) return;
    goals.Add({fmt::format("{}: {} {}{}", Words("UI.TODAY.RAID"), best->strBoss_Name, best->iDungeon_Floor,
                           Words("SYSTEM.BASIC.FLOOR")),
               GameMain::GetTranslationFile(best->iindex == today ? "UI.TODAY.RAID_TWICE" : "UI.TODAY.TIMES", "<COUNT>",
                                            std::to_string(left)),
               [best] { UIManager::instance->Confirm_BossRaidInfo(best->iindex, best->iDungeon_Difficulty); }});
}
void AddMissions(List<TodaysGoal>& goals) {
    int done = 0, all = 0;
    bool hasReward = false; // that waits for him
    for (const auto& [index, progress] : Game().dicQuest_Achieve) {
        const auto* mission = TextDataHolder::GetTextData_Mission().Find(index);
        if (!mission || mission->_e_Type != enum_Achievement_Type::Day) continue;
        ++all;
        done += progress->bReward || progress->IsClear;
        hasReward |= progress->IsClear && !progress->bReward;
    }
    if (done < all || hasReward)
        goals.Add({Words("UI.TODAY.MISSIONS"), fmt::format("{} / {}", done, all),
                   [] { UIManager::instance->UIOpen(enum_UICon::UICon_Mission); }});
}
} // namespace

List<TodaysGoal> TodaysGoals() {
    constexpr int FirstLevel = 20; // until then the story says what is next
    List<TodaysGoal> goals;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (!own || own->level < FirstLevel) return goals;
    AddRaid(goals, own->level);
    AddMissions(goals);
    return goals;
}

void ListItem_Today::Show(const TodaysGoal& goal) {
    Text_Name->SetText(goal.Name);
    Text_Left->SetText(goal.Left);
    open = goal.Open;
}
void ListItem_Today::ClickToday() {
    if (open) open();
}
