// Views of the damage contest, of boss raids and of clan raids.
#include "ui/dungeons/BSUI_DugeonInfo.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "tables/dungeons/TextData_DPSDungeonInfo.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/dungeons/Listitem_BSUI_BossRaidRank.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Map = enum_MapType;

// --- The damage contest: who causes the most damage within a time

static std::string TimeOfContest() {
    const auto& contests = TextDataHolder::GetTextData_DPSDungeonInfo().m_dicTextData_DPSDungeonInfo;
    // An id that the table doesn't contain gives an empty text, so the notice still opens, only
    // without a duration.
    const auto* own = contests.Get(Game().dungeonCurID);
    return own ? DurationText(own->iPlayTime) : "";
}
void BSUI_DugeonInfo::MapCheck_DPSDungeon() {
    Begin({DPSDungeonCon});
    WriteText(Text_Score, "0");
    // Without this, the first state of a new contest would be ignored if it equalled the last one
    // of the previous visit. Entering starts no countdown by itself; that is left to
    // DPSUI_SwitchToState.
    _prevDpsState.reset();
    UIManager::instance->Confirm_DPSStart(
        Words("UI.Notification.Title"),
        GameMain::GetTranslationFile("UI.DUNGEON.DPS.BASESCREEN.NOTICE", "<TIME>", TimeOfContest()));
}
void BSUI_DugeonInfo::ShowScore() {
    WriteText(Text_Score, ScoreText(Game().DPSDungeonCurScore));
}

// The timer for each state of DamageContest, beginning with Waits.
static constexpr std::string_view contestTimers[] = {"DPSDungeonTimeProcess_IDLE", "DPSDungeonTimeProcess_Progressing",
                                                     "DPSDungeonQuitTimeProcess_Progressing"};
void BSUI_DugeonInfo::DPSUI_SwitchToState(int state) {
    // The exchange stores the new state and yields the old one in one step. An empty _prevDpsState
    // equals no number, so the first state after entering always passes.
    if (std::exchange(_prevDpsState, state) == state) return; // the server tells it again and again
    // All three countdowns write into Text_LimitTime, so the old one must end before the next
    // begins.
    for (const std::string_view timer : contestTimers) CancelDelayed(timer);
    ShowPart(LimitTimeCon, true);
    // States outside this range have no timer. The check also keeps the index into contestTimers
    // below within its bounds.
    if (state < DamageContest::Waits || state > DamageContest::Leaves) return DPSTimeOff();
    // A new wait must not be held to the number that an earlier wait showed last.
    if (state == DamageContest::Waits) _idleLastShown = -1;
    // The countdown changes together with the clock's seconds, so that it skips none.
    const double now = Clock::ExactRealTime();
    const std::string_view timer = contestTimers[state - DamageContest::Waits];
    // At a clock time of 100.25 the first call comes after 1 - 0.25 + 0.0001 = 0.7501 seconds,
    // just past the full second 101. The small addition keeps it from falling just before the
    // change, where the old number would be shown again.
    StartTimer(timer, static_cast<float>(1 - (now - std::floor(now)) + 0.0001));
    // The timer's first call may be almost a second away, so the new state is shown at once.
    RunAction(timer);
}

// Never ends its own timer: at 0 it goes on showing 0 until another state arrives. With 10 shown
// last, a corrected rest of 12 still shows 10, and a rest of 7 shows 9, so the display approaches
// the true time by one second per call.
void BSUI_DugeonInfo::DPSDungeonTimeProcess_IDLE() {
    ShowScore();
    const int left = static_cast<int>(Left(Game().dungeonEndTimeStamp));
    // When the server corrects the time, the shown number neither rises nor skips a second.
    _idleLastShown = _idleLastShown < 0 ? left : std::clamp(left, std::max(_idleLastShown - 1, 0), _idleLastShown);
    WriteText(Text_LimitTimeT, Words("BSUI_DugeonInfo.DPSDungeonTimeProcess_IDLE.1461.36"));
    WriteTime(Text_LimitTime, _idleLastShown);
}
void BSUI_DugeonInfo::DPSDungeonTimeProcess_Progressing() {
    ShowScore();
    // The score above is refreshed in any case, but outside the fight the time keeps its last
    // text.
    if (Game().DPSDungeonState != DamageContest::Fights) return;
    WriteText(Text_LimitTimeT, Words("BSUI_DugeonInfo.DPSDungeonTimeProcess_Progressing.1491.36"));
    WriteTime(Text_LimitTime, Left(Game().DPSDungeonEndTimeStamp), Color::Red);
}
// Reaching 0 takes two calls: the first writes 0 and sets _quitZeroShown, the second ends the
// countdown through DPSTimeOff. So the 0 stays visible for a second before the dash replaces it.
void BSUI_DugeonInfo::DPSDungeonQuitTimeProcess_Progressing() {
    ShowScore();
    const uint32_t DPSRemainT = Left(Game().DPSDungeonQuitTimeStamp);
    WriteText(Text_LimitTimeT, Words("BSUI_DugeonInfo.DPSDungeonQuitTimeProcess_Progressing.1510.36"));
    WriteTime(Text_LimitTime, DPSRemainT, Color::Red);
    if (DPSRemainT == 0 && _quitZeroShown) return DPSTimeOff();
    _quitZeroShown = DPSRemainT == 0;
}
// Cancels all three timers, because it is reached both from the countdown to leaving and from a
// state that has no timer.
void BSUI_DugeonInfo::DPSTimeOff() {
    for (const std::string_view timer : contestTimers) CancelDelayed(timer);
    Dash(Text_LimitTime);
    ShowScore();
}
void BSUI_DugeonInfo::ContestOut() {
    // The question whether to begin may still be open, and it has no meaning once the player
    // leaves.
    CloseStartOfContest();
    TimeDungeonOut();
}
void BSUI_DugeonInfo::CloseStartOfContest() {
    UIManager::instance->CloseUI(enum_UICon::UICon_Confirm_DPSDungeonStart);
}
void BSUI_DugeonInfo::Click_DPSDungeon_RankingList() {
    UIManager::instance->Confirm_DPSDungeonRankList();
}

// --- The boss raid: the time until the boss comes, the fight, and the time until everybody must leave

void BSUI_DugeonInfo::MapCheck_BossRaidDungeon() {
    Begin({BossRaidDungeonCon});
    // If the gathering is already over on entering, no timer starts here. BossRaidUpdate starts it
    // when news of the raid arrives.
    if (Left(Game().dungeonEndTimeStamp) == 0)
        BossRaidTimeOff();
    else
        StartTimer("BossRaidDungeonTimeProcess");
}
// Chooses the phase anew each second. The result is tested first, since it ends the fight whatever
// time is left. dungeonEndTimeStamp is the end of the gathering: if it is 500, second 500 still
// belongs to the gathering and shows a dash, and the fight is shown from 501.
void BSUI_DugeonInfo::BossRaidDungeonTimeProcess() {
    GameMain& game = Game();
    ShowRaidLines();
    if (game.bossRaidDungeonState == BossRaidState::IsWon || game.bossRaidDungeonState == BossRaidState::IsLost)
        BossRaidExitTimeProcess();
    else if (game.GetTImestampNowRealTime() > game.dungeonEndTimeStamp)
        BossRaidTimeProcess();
    else
        ShowGathering();
}
// Repeated with each second, because BossRaidTimeOff may have hidden these parts before the
// countdown was started again.
void BSUI_DugeonInfo::ShowRaidLines() {
    ShowPart(DungeonCon, true);
    ShowPart(BossRaidDungeonCon, true);
    ShowPart(Line_RaidTime, true);
    ShowPart(Line_RaidCount, Game().bossRaidDungeonPlayerCount > 0);
    ShowPart(Line_RaidWon, Game().bossRaidDungeonState == BossRaidState::IsWon);
}
void BSUI_DugeonInfo::WriteRaidCount(const char* unitKey) {
    const int players = Game().bossRaidDungeonPlayerCount;
    // Without players the old text stays, which isn't seen because ShowRaidLines hides the line.
    if (players > 0) Write(Text_BossRaidHeadCount, PeopleText(players, unitKey));
}
void BSUI_DugeonInfo::ShowGathering() {
    WriteRaidCount("BSUI_DugeonInfo.BossRaidDungeonTimeProcess.1583.66");
    WriteText(Text_BossRaidRemainTimeT, Words("UI.BOSSRAID.SUMMON_TIME"));
    WriteTimeOrDash(Text_BossRaidRemainTime, Left(Game().dungeonEndTimeStamp));
}
void BSUI_DugeonInfo::BossRaidTimeProcess() {
    WriteRaidCount("BSUI_DugeonInfo.BossRaidTimeProcess.1617.66");
    WriteText(Text_BossRaidRemainTimeT, Words("BSUI_DugeonInfo.BossRaidTimeProcess.1627.45"));
    // The timer goes on when this reaches 0, as it is still needed to notice the result and to
    // show the time until leaving.
    WriteTime(Text_BossRaidRemainTime, Left(Game().bossraidEndTimeStamp));
}
void BSUI_DugeonInfo::BossRaidExitTimeProcess() {
    const uint32_t BossRaidRemainT = Left(Game().bossRaidDungeonExitTimeStamp);
    // BossRaidTimeOff also hides the time line that ShowRaidLines has shown a moment ago in the
    // same call.
    if (BossRaidRemainT == 0) return BossRaidTimeOff();
    WriteText(Text_BossRaidRemainTimeT, Words("BSUI_DugeonInfo.BossRaidExitTimeProcess.1650.45"));
    WriteTime(Text_BossRaidRemainTime, BossRaidRemainT);
}
// After coming back into a running raid no countdown runs yet, so this starts it.
void BSUI_DugeonInfo::BossRaidUpdate() {
    if (IsOnMap(Map::BossRaid) && !IsDelayed("BossRaidDungeonTimeProcess")) StartTimer("BossRaidDungeonTimeProcess");
}
// Fills the rows from the server's packet: row 0 with the player himself, the rows after it with
// the leaders, so that he may appear twice. Damage is shown as a share of the total: 250 of 1000
// gives 25 percent.
void BSUI_DugeonInfo::ShowRaidRanking(const SP_BOSS_RAID_PROCESS& packet) {
    BossRaidUpdate();
    ShowPart(BossRaidDungeonCon, true);
    const auto& rows = _ListItem_Rank;
    const auto all = static_cast<double>(packet.i32TotalDamamge);
    const auto percent = [all](int64_t damage) {
        // Before the first hit the total is 0, and the division would give no usable number.
        return all == 0 ? 0 : static_cast<float>(static_cast<double>(damage) * 100 / all);
    };
    const Ref<PC> me = OwnCharacter();
    if (rows.Has(0) && me) { // the player's own rank comes first, however high it is
        rows[0]->Set(packet.stMyRank._i32Rank, me->userName, percent(packet.stMyRank.i64Damage));
        TextColours::SetTextColor(enum_TextColor::Yellow, rows[0]->Text_NickName);
    }
    // The loop runs over the rows, not over the ranks. With four rows and two ranks, rows 1 and 2
    // are filled, and row 3 gets an empty rank, whose missing name hides it. Ranks beyond the last
    // row aren't shown.
    for (int place = 0; rows.Has(place + 1); ++place) {
        const stBossRaidRankInfo rank = packet.stRank.Has(place) ? packet.stRank[place] : stBossRaidRankInfo();
        const std::string name = rank.strName;
        Listitem_BSUI_BossRaidRank& row = *rows[place + 1];
        row.Object().SetActive(!name.empty());
        if (!name.empty()) row.Set(rank._i32Rank, name, percent(rank.i64Damage));
    }
    // The titles come last because they depend on which rows are active now. Row 1 answers for all
    // the others, since the ranks are filled in from the front.
    ShowPart(Line_RaidOwn, rows.Has(0) && rows[0]->Object().ActiveSelf());
    ShowPart(Line_RaidOthers, rows.Has(1) && rows[1]->Object().ActiveSelf());
}
void BSUI_DugeonInfo::BossRaidTimeOff() {
    EndTimer("BossRaidDungeonTimeProcess", Text_BossRaidRemainTime);
    ShowPart(Line_RaidTime, false);
    const bool hasPlayers = Game().bossRaidDungeonPlayerCount > 0;
    ShowPart(Line_RaidCount, hasPlayers);
    const bool hasRanks = std::ranges::any_of(_ListItem_Rank, [](const auto& row) { return IsShown(row); });
    // The box stays open after the countdown as long as it still has a number of players or a rank
    // to show.
    ShowPart(BossRaidDungeonCon, hasPlayers || hasRanks);
}

LeavingWay BSUI_DugeonInfo::WayOutOfBossRaid() {
    // Right after the victory the result hasn't come yet, which says that the raid is over.
    const bool isOver = Game()._bBossRaidDungeon_Clear || Game().bossRaidDungeonState == BossRaidState::IsWon;
    return WayBy(isOver ? Words("UI.BOSSRAID.CONFIRM.DUNGEON_CLEAR")
                        : ReplaceAll(Words("UI.BOSSRAID.CONFIRM.GIVE_UP"), "|", "\n"),
                 &BSUI_DugeonInfo::BossRaidOut);
}
void BSUI_DugeonInfo::BossRaidOut() {
    Game().networkMain->BossRaid_Exit();
}

// --- Clan raids

void BSUI_DugeonInfo::MapCheck_MunpaRaid() {
    Begin({MunpaRaidCon}); // the raid's time has its own line in MunpaRaidCon
    StartTimer("MunpaRaidTimeProcess");
    if (const auto field = OnScreen(&BaseScreenUI::BSUI_TimeOut_))
        field->StartTimeCount_WithButton(e_Type::BangpaBossRaid_Exit, {e_Type::BangpaBossRaid_RemainTime});
}
void BSUI_DugeonInfo::MunpaRaidTimeProcess() {
    Tick(EndOfPlace(Map::BangpaBossRaidField), "MunpaRaidTimeProcess", Text_MunpaRaidTime);
    const auto* raid = TextDataHolder::GetTextData_BangpaRaid().Return_RaidInfo(Game().dungeonCurID);
    // A target of 0 means that there is nothing to reach; without the first test, 0 >= 0 would
    // report the goal as done at once. The test is repeated each second, so it also replaces the
    // goal that MunpaRaidTextSet has written, if the target is reached.
    if (raid && raid->i32TargetVal > 0 && Game().bangpaBossValue >= raid->i32TargetVal)
        WriteText(Text_MunpaRaidGoal, Words("UI.MUNPA_RAID.GOAL.DONE"));
}
// The type becomes the end of the text keys: type 1 reads UI.MUNPA_RAID.TIME.1 and
// UI.MUNPA_RAID.GOAL.1. A type without such texts therefore needs new ones.
void BSUI_DugeonInfo::MunpaRaidTextSet(int type) {
    WriteText(Text_MunpaRaidTimeTitle, Words("UI.MUNPA_RAID.TIME." + std::to_string(type)));
    WriteText(Text_MunpaRaidGoal, Words("UI.MUNPA_RAID.GOAL." + std::to_string(type)));
    if (IsShown(MunpaRaidCon) && !IsDelayed("MunpaRaidTimeProcess")) // the countdown of the previous stage has ended
        StartTimer("MunpaRaidTimeProcess");
}
void BSUI_DugeonInfo::ClanRaidOut() {
    // Leaving uses the same request as entering, told apart by the last argument, so the id and
    // the level must still be those of the current raid.
    Game().networkMain->MunpaRaidEntry(Game().dungeonCurID, Game().dungeonCurLv, ToInt(RaidProcess_Type::Exit));
}

void BSUI_DugeonInfo::MapCheck_MunpaRaidDungeon() {
    Begin({BasicTimeCon});
    StartTimer("MunpaRaidDungeonTimeProcess");
}
void BSUI_DugeonInfo::MunpaRaidDungeonTimeProcess() {
    // Tick ends the timer itself when the time is over, so nothing has to be done with its result.
    Tick(EndOfPlace(Map::MunpaRaidDungeon), "MunpaRaidDungeonTimeProcess", Text_BasicTime);
}
