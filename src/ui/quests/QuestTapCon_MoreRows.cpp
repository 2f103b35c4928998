// The rows below the player's quests: requests, the dungeon that the player is in, and missions of the clan.
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Dungeons.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "ui/quests/ListItem_QuestTapCon.h"
#include "ui/quests/QuestTapCon.h"

namespace {
using Row = ListItem_QuestTapCon;

constexpr const char *DungeonColor = "#FF0000", *CaveColor = "#b077f2";

// The progress in a dungeon, by its defeated monsters.
std::string Defeats(int count, int needed) {
    // Fills the two placeholders of the translated text, in the same order as the values.
    return GameMain::GetTranslationFile("UI.QUEST.PARTY.DUNGEON.TAB", {"<CurCount>", "<MaxCount>"},
                                        {std::to_string(count), std::to_string(needed)});
}
void SetTitle(Row& row, const std::string& color, const std::string& title) {
    row.Text_QuestTitle->SetText(TextColours::RichTextColor(color, title));
}
void TintTitleIcon(Row& row, const std::string& color) {
    if (row.Image_TitleIcon) row.Image_TitleIcon->SetColor(TextColours::GetColorByHexadecimal(color));
}
std::string Bracketed(const char* key) {
    return "[" + Words(key) + "] ";
}
// Shows a row with only this line.
void Show(Row& row, const std::string& line) {
    // The row may still show lines from an earlier stage or dungeon.
    row.HideLines();
    row.ShowLine(0, line);
    row.Object().SetActive(true);
    row.SetRectSize();
}
// Shows a row with something that is counted. When the count is full, the row is green and ticked.
void ShowCounted(Row& row, const std::string& line, int count, int needed) {
    // Without the first condition, a goal whose number isn't known yet would look reached, since 0
    // of 0 is full. 5 of 5 is reached, 4 of 5 isn't.
    const bool isReached = needed > 0 && count >= needed;
    Show(row, isReached ? TextColours::RichTextColor(TextColours::Complete, line) : line);
    // Also takes the effect away again when the same row goes on to a new goal.
    ShowPart(row._ClearEffect, isReached);
    if (!row.Image_Icon) return;
    row.Image_Icon->SetSpriteName(isReached ? "Icon_Check" : "Icon_Boss");
}

// For a goal with a text of its own, to which the count is added; ShowDefeats is for a mere number
// of monsters.
void ShowGoal(Row& row, const std::string& goal, int count, int needed) {
    ShowCounted(row, goal + GoalCountText(count, needed), count, needed);
}

void ShowDefeats(Row& row, int count, int needed) {
    ShowCounted(row, Defeats(count, needed), count, needed);
}
} // namespace

// --- Requests

static void ShowRequest(Row& row, const _TextData_Request& quest, const RequestData& request, bool isReached) {
    row.Begin(QuestType_New::Region, request._i32Index, quest._StrTitle);
    row.ShowMark(isReached);
    // A request for an item has its own goal text; any other names its target.
    std::string goal = quest._i32DropItem != 0 ? quest.GetGoal() : quest.TargetName();
    // Without a text, the count would stand alone, so it is left out.
    if (!goal.empty()) goal += GoalCountText(request._i32ProcessValue, quest._i32TargetValue);
    row.ShowGoals({goal}, isReached);
    row.SetRectSize();
}

void QuestTapCon::Update_Request() {
    // All are hidden first, because fewer requests than before would leave old ones in the last
    // rows.
    for (const Ref<Row>& row : ListItem_RequestTapCon) ShowPart(row, false);
    const auto& requests = Game().dic_RegistRequestData;
    const auto stageOf = [&](int index) { return QuestStageOf(TextData_Request::GetQuestState(*requests[index])); };
    int place = 0;
    for (const int index : QuestsInOrder(QuestList::Tracker, requests.Keys(), stageOf)) {
        const QuestStage stage = stageOf(index);
        const bool isReached = stage == QuestStage::Claimable;
        const auto* quest = TextDataHolder::GetTextData_Request().m_dicTextData_Request.Get(index);
        // Requests in any other stage are passed over without using up a row.
        if (!quest || (!isReached && stage != QuestStage::UnderWay)) continue;
        if (!ListItem_RequestTapCon.Has(place)) return;
        ShowRequest(*ListItem_RequestTapCon[place++], *quest, *requests[index], isReached);
    }
}

// --- Dungeons

// The present stage of a dungeon for parties.
static void ShowStage(Row& row) {
    constexpr int Anybody = 1; // stands for all kinds of monsters
    const GameMain& game = Game();
    const auto* dungeon = TextDataHolder::GetTextData_PartyDungeon().Find(game.dungeonCurID, game.dungeonCurFloor);
    // Stages count from 1 and the list of names from 0: stage 2 has the name at place 1.
    const int stage = game.icur_Stage_Claer_Type, place = stage - 1;
    const bool isOver = stage == SP_PARTY_DUNGEON_TALK::BossIsDead;
    // Otherwise the title stays as it was, for instance when the boss is dead.
    if (dungeon && !isOver && dungeon->strStage_Name.Has(place))
        SetTitle(row, DungeonColor, Bracketed("UI.DUNGEON.PARTYDUNGEON") + dungeon->strStage_Name[place]);
    // Without a target the row stays hidden, since only showing a count makes it visible.
    if (game.curTarget_ID == 0) return;
    if (game.curTarget_ID == Anybody) return ShowDefeats(row, game.curGoal_Count, game.maxGoal_Count);
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(game.curTarget_ID);
    // A monster missing from the table leaves just the count.
    ShowGoal(row, npc ? npc->GetNPCName() : "", game.curGoal_Count, game.maxGoal_Count);
}

static void ShowCave(Row& row) {
    SetTitle(row, CaveColor, Bracketed("UICon_InfinityTower"));
    TintTitleIcon(row, CaveColor);
    // The cave has its own pair of counters, apart from those of the dungeons.
    ShowDefeats(row, Game().icur_TargetCount, Game().imax_TargetCount);
}

void QuestTapCon::Update_PartyDungeonTab() {
    if (!Tab_PartyDungeon) return;
    Row& row = *Tab_PartyDungeon;
    // Hidden first; ShowStage and ShowCave make it visible again only if they have something to
    // count.
    row.Object().SetActive(false);
    if (Game().dungeonCurID != 0 && Game().dungeonCurFloor != 0 && IsOnMap(enum_MapType::PartyDungeon))
        ShowStage(row);
    else if (IsOnMap(enum_MapType::TrainingCave))
        ShowCave(row);
    // ShowStage may have left the row hidden, and then its place doesn't matter.
    if (row.Object().ActiveSelf()) row.Object().SetAsFirstSibling();
}

void QuestTapCon::Update_DaliyDungeonTab() {
    if (!Tab_DailyDungeon) return;
    const GameMain& game = Game();
    const TextData_DailyDungeon& dungeons = TextDataHolder::GetTextData_DailyDungeon();
    ShowPart(Tab_DailyDungeon, false);
    if (game.dungeonCurID == 0 || game.dungeonCurFloor == 0 || !IsOnMap(enum_MapType::SpecialDungeon) ||
        !dungeons.DailyDungeon_Check(game.MyMapIndex))
        return;
    const auto* dungeon = dungeons.Return_DailyInfo(game.dungeonCurID, game.dungeonCurFloor);
    if (!dungeon) return;
    SetTitle(*Tab_DailyDungeon, DungeonColor, Bracketed("UI.DUNGEON.PARTYDUNGEON") + dungeon->strDungeon_MapName);
    Tab_DailyDungeon->Object().SetAsFirstSibling(); // the other quests can't be done in here
    const auto* target = TextDataHolder::GetTextData_NPCInfo().Find(dungeon->iDungeon_ClearTarget);
    // Comes before the goal text is built, because a dungeon in which all monsters count needs no
    // name of a target.
    if (dungeon->ClearType == DailyDungeon_Type::All_Kill)
        return ShowDefeats(*Tab_DailyDungeon, game.curGoal_Count, game.maxGoal_Count);
    // If the target isn't in the table, its placeholder simply vanishes from the sentence.
    const std::string goal = ReplaceAll(dungeons.Return_DailyExpain(ToInt(dungeon->ClearType)), "<TARGET>",
                                        target ? target->GetNPCName() : "");
    // While the number needed is still 0, the goal is shown without a count, by the last line.
    if (dungeon->ClearType == DailyDungeon_Type::Target_Kill && game.maxGoal_Count > 0)
        return ShowGoal(*Tab_DailyDungeon, goal, game.curGoal_Count, game.maxGoal_Count);
    Show(*Tab_DailyDungeon, goal);
}

void QuestTapCon::Update_BangpaRaid() {
    if (!Tab_BangpaRaid) return;
    const GameMain& game = Game();
    const TextData_BangpaRaid& raids = TextDataHolder::GetTextData_BangpaRaid();
    ShowPart(Tab_BangpaRaid, false);
    // Unlike the other dungeons, a raid needs no floor.
    if (game.dungeonCurID == 0 || !IsOnMap(enum_MapType::BangpaBossRaidField) || !raids.RaidMapCheck(game.MyMapIndex))
        return;
    const auto* raid = raids.Return_RaidInfo(game.dungeonCurID);
    if (!raid) return;
    SetTitle(*Tab_BangpaRaid, DungeonColor, "[" + raid->strTitle + "] ");
    Tab_BangpaRaid->Object().SetAsFirstSibling();
    // The number needed comes from the table of raids here, not from maxGoal_Count; only the
    // present value is kept in the game's state.
    ShowGoal(*Tab_BangpaRaid, raid->strTarget, game.bangpaBossValue, raid->i32TargetVal);
}

// --- The clan

static void ShowClanMission(Row& row, const _TextData_QuestInfo_New& quest, int count, int needed) {
    constexpr int LongLine = 28;   // characters; behind a longer text the count gets a line of its own
    constexpr int ClearedLine = 1; // the line that says that the mission is done, below that of the goal
    row.Begin(QuestType_New::Munpa, quest.iQuest_Index, Bracketed("UI.MUNPA.QUEST") + quest.GetName());
    std::string counts = GoalCountText(count, needed); // begins with a space
    // Counted in UTF-16 units, not bytes, since a Korean letter takes three bytes in UTF-8 but is
    // one character on the screen. The line break replaces the space in front of the count: 22
    // characters of text and 6 of count make 28, so the count moves down; with 21 it stays on the
    // line.
    if (Utf16Length(quest.strQuest_Explain + counts) >= LongLine) counts[0] = '\n';
    row.ShowGoals({quest.strQuest_Explain + counts}, count >= needed, ClearedLine);
    row.SetRectSize();
}

void QuestTapCon::Update_MunpaQuest() {
    for (const Ref<Row>& row : ListItem_MunpaTapCon) ShowPart(row, false);
    int place = 0;
    for (const int index : ClanMissionsInOrder(QuestList::Tracker)) {
        const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(index);
        const MunpaMission_Data& mission = *TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData[index];
        // The mission is done, but its reward hasn't been taken.
        const bool paysNow = mission._bClear && !mission._bReward;
        // A finished mission stays in the list until it is paid, even if it no longer counts as
        // accepted. One that is neither accepted nor waiting to be paid gets no row.
        if (!quest || (!mission._bAccepted && !paysNow)) continue;
        // When the rows run out, the missions that come later in the order aren't shown.
        if (!ListItem_MunpaTapCon.Has(place)) return;
        // The row counts only the first goal of the quest, the one at place 0.
        ShowClanMission(*ListItem_MunpaTapCon[place++], *quest, mission._i32CurValue, CountWanted(*quest, 0));
    }
}
