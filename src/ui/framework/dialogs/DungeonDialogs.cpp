// Functions that open the windows about dungeons, raids and castles, and show their notices across the screen.
#include "ui/framework/dialogs/DungeonDialogs.h"

#include "engine/TextTools.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/castles/armies/UICon_Confirm_Mercenary.h"
#include "ui/castles/contests/UICon_Confirm_ForsakenLandReward.h"
#include "ui/castles/contests/UICon_ForsakenLandRanking.h"
#include "ui/castles/notices/UICon_Confirm_BossAppearMsg.h"
#include "ui/castles/notices/UICon_Confirm_CastleEnd.h"
#include "ui/castles/notices/UICon_Confirm_CastleMsg.h"
#include "ui/castles/siege/UICon_CastleRanking.h"
#include "ui/castles/siege/UICon_Confirm_Proclamation.h"
#include "ui/castles/taxes/UICon_Confirm_Tariff.h"
#include "ui/clans/Control_MunpaRaid_Info.h"
#include "ui/dungeons/Control_BossDungeonInfo.h"
#include "ui/dungeons/Control_BossRaidInfo.h"
#include "ui/dungeons/Control_CastleDungeonInfo.h"
#include "ui/dungeons/Control_DPSDungeonInfo.h"
#include "ui/dungeons/Control_DropItem.h"
#include "ui/dungeons/Control_DungeonInfo.h"
#include "ui/dungeons/Control_WaveDungeonInfo.h"
#include "ui/dungeons/UICon_Confirm_DPSDungeonRankingList.h"
#include "ui/dungeons/UICon_Confirm_Daily.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/dungeons/UICon_Confirm_PartyDungeon.h"
#include "ui/dungeons/UICon_Confirm_PartyDungeon_ResultCount.h"
#include "ui/dungeons/UICon_Confirm_ReadyMessage.h"
#include "ui/dungeons/UICon_Confirm_WaveDungeonCardList.h"
#include "ui/dungeons/UICon_Confirm_WaveDungeonRanking.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/older/screen/ScheduleAndPushCon.h"

using Kind = enum_UICon;

// --- Before a dungeon is entered: what it is, floor by floor. Each kind has a window of its own, or none

void DungeonDialogs::Confirm_DungeonInfo(int iDungeonID, int iDungeonDifficulty, int iCastleIndex) {
    // The type of a dungeon isn't passed in; it is read from the table row of its last floor. An
    // ID without such a row gives null, and the method returns without opening anything.
    auto* lastFloor = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.Get(iDungeonID);
    if (!lastFloor) return;
    // The number is taken out of the row here, so the lambdas below capture a plain int and don't
    // hold on to the pointer to the row.
    int type = lastFloor->iDungeon_Type;
    using enum DungeonUITab;
    // DungeonUITab has int32_t as its underlying type, so a number without an enumerator can be
    // converted too. It matches no case, reaches default and opens nothing.
    switch (DungeonUITab{type}) {
    case Special:
    case Cooperate:
    case Lawnessless:
    case Event:
    case TransformSujib:
        // Five kinds share this window, so it is given type as well to tell them apart.
        // iCastleIndex isn't used for them.
        Inform<Control_DungeonInfo>(Kind::UICon_Confirm_DungeonInfo, [=](Control_DungeonInfo& window) {
            window.Open(iDungeonID, type, iDungeonDifficulty);
        });
        break;
    case Boss:
        // This window serves the one kind Boss, so type isn't passed on.
        Inform<Control_BossDungeonInfo>(Kind::UICon_Confirm_BossDungeonInfo, [=](Control_BossDungeonInfo& window) {
            window.Open(iDungeonID, iDungeonDifficulty);
        });
        break;
    case DPS:
        // iDungeonDifficulty is dropped here: a DPS dungeon is opened by its ID and type alone,
        // whatever difficulty the caller gave.
        Inform<Control_DPSDungeonInfo>(Kind::UICon_Confirm_DPSDungeonInfo,
                                       [=](Control_DPSDungeonInfo& window) { window.Open(iDungeonID, type); });
        break;
    case Wave:
        // Takes the same three values as the shared window above, but in a window class of its
        // own.
        Inform<Control_WaveDungeonInfo>(Kind::UICon_Confirm_WaveDungeonInfo, [=](Control_WaveDungeonInfo& window) {
            window.Open(iDungeonID, type, iDungeonDifficulty);
        });
        break;
    case Castle:
    case WorldCastle:
        // The two castle kinds are the cases in which iCastleIndex matters. A caller who leaves it
        // out passes the default 0 on to the window.
        Confirm_CastleDungeonInfo(iDungeonID, DungeonUITab{type}, iDungeonDifficulty, iCastleIndex);
        break;
    default: break;
    }
}
// Reached from Confirm_DungeonInfo, but public as well. A direct caller chooses tab himself, and
// iDungeonID isn't looked up here, so the two must fit together.
void DungeonDialogs::Confirm_CastleDungeonInfo(int iDungeonID, DungeonUITab tab, int iDifficulty, int iCastleIndex) {
    Inform<Control_CastleDungeonInfo>(Kind::UICon_Confirm_CastleDungeonInfo, [=](Control_CastleDungeonInfo& window) {
        // Open takes the kind as a number, so the enum is turned back into the int it was made
        // from in Confirm_DungeonInfo.
        window.Open(iDungeonID, ToInt(tab), iDifficulty, iCastleIndex);
    });
}
// Boss raids have a table of their own, so their indexes don't go through Confirm_DungeonInfo. An
// index without a last floor in that table is ignored without a message.
void DungeonDialogs::Confirm_BossRaidInfo(int iDungeonIndex, int iDifficulty) {
    if (!TextDataHolder::GetTextData_BossRaidInfo().m_dic_BossRaidDungeon_LastFloor.Contains(iDungeonIndex)) return;
    Inform<Control_BossRaidInfo>(Kind::UICon_Confirm_BossRaidInfo,
                                 [=](Control_BossRaidInfo& window) { window.Open(iDungeonIndex, iDifficulty); });
}
// Unlike Confirm_BossRaidInfo, this looks up nothing first: any iRaidID goes to the window.
void DungeonDialogs::Confirm_MunpaRaidInfo(int iRaidID) {
    Inform<Control_MunpaRaid_Info>(Kind::UICon_Confirm_MunpaRaid,
                                   [=](Control_MunpaRaid_Info& window) { window.Open(iRaidID); });
}
// Takes the ID of a drop list, whereas the two methods below take the ID of a dungeon. All three
// are plain ints, so the compiler won't notice if they are mixed up.
void DungeonDialogs::Confirm_DropItem(int iDropListID) {
    Inform<Control_DropItem>(Kind::UICon_Confirm_DropItem, [=](Control_DropItem& window) { window.Open(iDropListID); });
}
// Uses the same window and Kind as Confirm_DropItem; calling OpenMunpaRaid instead of Open tells
// the window how to read the number.
void DungeonDialogs::Confirm_DropItemMunpaRaid(int iDungeonID) {
    Inform<Control_DropItem>(Kind::UICon_Confirm_DropItem,
                             [=](Control_DropItem& window) { window.OpenMunpaRaid(iDungeonID); });
}
// The third way into the drop window, for an ID that OpenCooperate understands.
void DungeonDialogs::Confirm_DropItemCooperate(int iDungeonID) {
    Inform<Control_DropItem>(Kind::UICon_Confirm_DropItem,
                             [=](Control_DropItem& window) { window.OpenCooperate(iDungeonID); });
}
void DungeonDialogs::ConfirmWin_ReadyMessage(Dele_UICon_Confirm_ReadyMessage dele, const std::string& charName,
                                             int dIndex, int difficulty) {
    Launch<::UICon_Confirm_ReadyMessage>(Kind::UICon_Confirm_ReadyMessage, [=](::UICon_Confirm_ReadyMessage& window) {
        // The order changes here: dele comes first in this method but last in the window's. dIndex
        // and difficulty are both int, so swapping them would still compile.
        window.SendPartyDungeonConfirm(charName, dIndex, difficulty, dele);
    });
}

// --- During a dungeon

void DungeonDialogs::Confirm_WaveDungeonCardList(const List<int>& index) {
    // The lambda captures the List object itself and not the reference, so it doesn't depend on
    // the caller's variable.
    Inform<::UICon_Confirm_WaveDungeonCardList>(
        Kind::UICon_Confirm_WaveDungeonCardList,
        [=](::UICon_Confirm_WaveDungeonCardList& window) { window.Open(index); });
}
// Passes fHp on without limiting or scaling it. As it is in per cent, a boss at half life is given
// as 50, not as 0.5.
void DungeonDialogs::Confirm_BossHPUICon(const std::string& strBossName, float fHp, uint32_t uFieldUnique) {
    Inform<::UICon_Boss_Hp>(Kind::UICon_Boss_Hp,
                            [=](::UICon_Boss_Hp& window) { window.Open(strBossName, fHp, uFieldUnique); });
}

// --- How it ended. A result of 0 is a victory

void DungeonDialogs::Confirm_DailyClearCheck(int iResult, const RewardThings& things) {
    // iResult isn't reduced to won or lost here, so the window receives the exact number, and
    // things is handed over whatever the result is.
    Launch<::UICon_Confirm_Daily>(Kind::UICon_Confirm_Daily,
                                  [=](::UICon_Confirm_Daily& window) { window.Confirm_Daily(iResult, things); });
}
// Shows the outcome of a party dungeon in its own window, with the same two values as
// Confirm_DailyClearCheck. It doesn't start the countdown; that takes a separate call of
// StageClearAlarmRepeat.
void DungeonDialogs::Confirm_PartyDungeonClearCheck(int iResult, const RewardThings& things) {
    Launch<::UICon_Confirm_PartyDungeon>(Kind::UICon_Confirm_PartyDungeon, [=](::UICon_Confirm_PartyDungeon& window) {
        window.Confirm_PartyDungeon(iResult, things);
    });
}
void DungeonDialogs::Confirm_PartyDungeonResultCount() {
    Launch<::UICon_Confirm_PartyDungeon_ResultCount>(
        Kind::UICon_Confirm_PartyDungeon_ResultCount,
        [](::UICon_Confirm_PartyDungeon_ResultCount& window) { window.Confirm_PartyDungeon_ResultCount(); });
}
// things and iEXP have defaults in the header. A call with just 1 as its result therefore reaches
// the window as 1, empty things and 0 experience.
void DungeonDialogs::Confirm_InfityTower_Result(int iResult, const RewardThings& things, int64_t iEXP) {
    Inform<::UICon_Confirm_InfinityTower>(
        Kind::UICon_Confirm_InfinityTower,
        [=](::UICon_Confirm_InfinityTower& window) { window.Confirm_InfinityTower(iResult, things, iEXP); });
}
void DungeonDialogs::Confirm_ForsakenLandRewardInfo(int iMemberRank, int64_t lMemberScore,
                                                    const std::string& strMemberRank_1st_UserName,
                                                    const std::string& strServerRank_1st_ServerName,
                                                    const std::string& strBossKill_1st_ServerName) {
    Inform<::UICon_Confirm_ForsakenLandReward>(
        Kind::UICon_Confirm_ForsakenLandReward, [=](::UICon_Confirm_ForsakenLandReward& window) {
            // The three names are all strings, so their order matters and the compiler can't check
            // it: first the user, then the server first in rank, then the server first in killing
            // the boss.
            window.SetConfirm_ForsakenLandReward(iMemberRank, lMemberScore, strMemberRank_1st_UserName,
                                                 strServerRank_1st_ServerName, strBossKill_1st_ServerName);
        });
}

// --- Rankings

void DungeonDialogs::Confirm_DPSDungeonRankList() {
    // The class ends in RankingList but the Kind in RankList. Both stand for this one window and
    // must be changed together.
    Inform<UICon_Confirm_DPSDungeonRankingList>(Kind::UICon_Confirm_DPSDungeonRankList,
                                                [](UICon_Confirm_DPSDungeonRankingList& window) { window.Open(); });
}
void DungeonDialogs::Confirm_WaveDungeonRankingList() {
    Inform<::UICon_Confirm_WaveDungeonRanking>(Kind::UICon_Confirm_WaveDungeonRanking,
                                               [](::UICon_Confirm_WaveDungeonRanking& window) { window.Open(); });
}
// The header describes the number as a LandRanking, but the parameter is a plain int and no range
// is checked before it reaches the window.
void DungeonDialogs::Confirm_ForsakenLandRankingInfo(int iUnionDungeonRankingType) {
    Inform<::UICon_ForsakenLandRanking>(Kind::UICon_ForsakenLandRanking, [=](::UICon_ForsakenLandRanking& window) {
        window.Open(iUnionDungeonRankingType);
    });
}
void DungeonDialogs::Confirm_CastleRankingInfo() {
    Inform<::UICon_CastleRanking>(Kind::UICon_CastleRanking, [](::UICon_CastleRanking& window) { window.Open(); });
}

// --- What the master of a clan decides on castles

void DungeonDialogs::Confirm_CastleProclamation(int iCastleIndex, int iCurrentCount) {
    // Passes both numbers on without comparing them, so a count of 0 opens the window too.
    Inform<::UICon_Confirm_Proclamation>(Kind::UICon_Confirm_Proclamation, [=](::UICon_Confirm_Proclamation& window) {
        window.Open(iCastleIndex, iCurrentCount);
    });
}
void DungeonDialogs::Confirm_CastleTariff(int iCastleIndex) {
    Inform<::UICon_Confirm_Tariff>(Kind::UICon_Confirm_Tariff,
                                   [=](::UICon_Confirm_Tariff& window) { window.Open(iCastleIndex); });
}
// All three terms are ints and go on in the same order. Swapping two of them compiles, but would
// show, for instance, the least power as the share of the taxes.
void DungeonDialogs::ConfirmWin_Mercenary(int iTariff, int iPower, int iAccess) {
    Launch<::UICon_Confirm_Mercenary>(Kind::UICon_Confirm_Mercenary, [=](::UICon_Confirm_Mercenary& window) {
        window.Open(iTariff, iPower, iAccess);
    });
}

// --- Messages across the screen

void DungeonDialogs::Confirm_CastleMsg(const std::string& strMsg, bool canRepeatAtOnce, CastleMsg_EffType _Type,
                                       CastleMsg_ImgType _MsgType) {
    // Shows the message without calling SetSchedule, so this method doesn't put it in the player's
    // list of notices, as Confirm_BossAppearMsg does.
    Inform<::UICon_Confirm_CastleMsg>(Kind::UICon_Confirm_CastleMsg, [=](::UICon_Confirm_CastleMsg& window) {
        window.Set(strMsg, canRepeatAtOnce, _Type, _MsgType);
    });
}
void DungeonDialogs::Confirm_BossAppearMsg(const std::string& strMsg, CastleMsg_EffType _Type) {
    // Recorded before the window is asked for, so the entry in the list doesn't wait for the
    // window to be shown.
    ScheduleAndPushCon::SetSchedule(strMsg);
    Inform<::UICon_Confirm_BossAppearMsg>(Kind::UICon_Confirm_BossAppearMsg,
                                          [=](::UICon_Confirm_BossAppearMsg& window) { window.Set(strMsg, _Type); });
}
// Goes through Confirm_BossAppearMsg with the default effect None, so a round message is recorded
// in the list of notices as well.
void DungeonDialogs::Confirm_RoundMsg(const std::string& strMsg) {
    Confirm_BossAppearMsg(strMsg);
}
// The effect comes before the text here, the other way round than in Confirm_BossAppearMsg.
void DungeonDialogs::Confirm_CastleEndMsg(CastleMsg_EffType end, const std::string& strMsg) {
    Inform<::UICon_Confirm_CastleEnd>(Kind::UICon_Confirm_CastleEnd,
                                      [=](::UICon_Confirm_CastleEnd& window) { window.Set(end, strMsg); });
}

// --- A party dungeon is won: its players are warped out soon, and messages count the seconds

void DungeonDialogs::StageClearAlarmRepeat() {
    // Set before Repeat starts, so the first message has the full number. It must be at least 1,
    // because StageClearAlarm stops when the count reaches exactly 0.
    remainSecond = Limits::SecondsToLeave;
    UIManager::instance->CancelDelayed("StageClearAlarm"); // a countdown that still runs begins anew
    // The lambda holds a bare this, so this object has to live until the countdown ends or is
    // cancelled. The name must be the same here and in both calls of CancelDelayed, or the repeat
    // can't be stopped.
    UIManager::instance->Repeat("StageClearAlarm", 0, 1, [this] { StageClearAlarm(); });
}
// Shows the current number first and lowers it afterwards. From 3, the calls show 3, 2 and 1; the
// third brings the count to 0 and ends the repeat, so 0 isn't shown.
void DungeonDialogs::StageClearAlarm() {
    // Fetched again for each message into a local string, so filling in the number leaves the
    // stored wording with its {0} for the next second.
    std::string text = Words("UI.DUNGEON.PARTYDUNGEON.WARP.SECOND");
    CountDown::Toast(ReplaceAll(text, "{0}", TimeLeftText(remainSecond, TimeForm::InSeconds)));
    // The countdown ends itself from inside its own repeated call. Afterwards remainSecond is 0,
    // which the header gives as the state without a countdown.
    if (--remainSecond == 0) UIManager::instance->CancelDelayed("StageClearAlarm");
}
