// The view of castle battles: the time until the battle begins or ends, and the rank and the points of the player's
// clan.
#include "ui/dungeons/BSUI_DugeonInfo.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/Castles.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Kind = Enum_DungeonType;

namespace {
struct BattleTimes {
    uint32_t Start = 0, End = 0;
    bool IsKnown = false;
};
BattleTimes TimesOfBattle() {
    const CastleState& known = Game();
    const auto times = [](const auto& state) -> BattleTimes {
        if (!state) return {};
        return {state->_uBattleStartTime, state->_uBattleEndTime, true};
    };
    if (Game().iNowCastleIndex == HomeCastle) return times(known._CastleStateTime);
    if (Game().iNowCastleIndex == CastleOfServers) return times(known._WorldCastleStateTime);
    return {};
}
} // namespace

static bool HasBattleBegun() {
    return TimesOfBattle().Start < Game().GetTImestampNowRealTime();
}
uint32_t BSUI_DugeonInfo::CastleTimeLeft() {
    const BattleTimes battle = TimesOfBattle();
    return battle.IsKnown ? Left(HasBattleBegun() ? battle.End : battle.Start) : 0;
}
void BSUI_DugeonInfo::ShowCastlePhase() {
    const bool isRunning = HasBattleBegun(), isRegional = Game().iNowCastleIndex == HomeCastle;
    for (const Ref<SceneObject>& part : {_CastleDefenseCon, _CastlePointCon, _CastleRankingCon, _CastleRankingViewBtn})
        ShowPart(part, TimesOfBattle().IsKnown && isRegional && isRunning);
    if (CastleTimeLeft() != 0)
        WriteText(_Text_CastleLimitTimeT, Words(isRunning ? "UI.CASTLE_LIMITED.TIME" : "UI.CASTLE_LIMITED.READY_TIME"));
}
// The battle is announced twice before it begins. Announcements whose time has passed are left out.
static constexpr uint32_t FirstAlarm = 3600, SecondAlarm = 30; // seconds before
void BSUI_DugeonInfo::ArmCastleAlarms(uint32_t basicRemainT) {
    if (TimesOfBattle().Start < Game().GetTImestampNowRealTime()) return;
    _bFirstCastleAlarm = basicRemainT >= FirstAlarm;
    _bSecondCastleAlarm = basicRemainT >= SecondAlarm;
}

void BSUI_DugeonInfo::MapCheck_CastleMap() {
    Begin(Kind::Castle, {_CastleCon});
    ShowPart(ExitButton, false); // the castle's panel has its own exit button
    // A siege shows its time at the top of the screen instead.
    ShowPart(_CastleCon, TimesOfBattle().IsKnown);
    WriteText(_Text_CastleDefenseT, Words("UI.CASTLE_DEFENSE.TEAM_TITLE"));
    WriteText(_Text_CastlePointT, Words("UI.CASTLE_POINT.TITLE"));
    WriteText(_Text_CastleRankingT, Words("UI.CASTLE_RANKING.TITLE"));
    CastleTimeUpdate();
}
static bool PanelFollows(Refresh what, void (BSUI_DugeonInfo::*refresh)()) {
    return News::Hears(what, [refresh] {
        const Ref<BaseScreenUI> screen = MainScreen();
        if (screen && screen->BSUI_DugeonInfo_) ((*screen->BSUI_DugeonInfo_).*refresh)();
    });
}
static const bool panelFollowsBattle[] = {PanelFollows(Refresh::BattleTimes, &BSUI_DugeonInfo::CastleTimeUpdate),
                                          PanelFollows(Refresh::BattleRanks, &BSUI_DugeonInfo::CastleRankingUpdate)};

void BSUI_DugeonInfo::CastleTimeUpdate() {
    ShowCastlePhase();
    const uint32_t basicRemainT = CastleTimeLeft();
    if (basicRemainT == 0) return CastleTimeOff();
    ArmCastleAlarms(basicRemainT);
    WriteText(_Text_CastleLimitTime, DurationText(basicRemainT));
    StartTimer("CastleTimeProcess");
}
void BSUI_DugeonInfo::CastleTimeProcess() {
    ShowCastlePhase();
    const uint32_t basicRemainT = CastleTimeLeft();
    if (basicRemainT == 0) return CastleTimeOff();
    Write(_Text_CastleLimitTime, DurationText(basicRemainT));
    const auto alarm = [](bool& isArmed, const char* key) {
        Game().UIManager_->SimpleAlarmManager_->SetAlarm(Words(key), true);
        Game().SoundEffect("Narration_Siege01_Soon", SoundFrom::Field);
        isArmed = false;
    };
    if (_bFirstCastleAlarm && basicRemainT < FirstAlarm)
        alarm(_bFirstCastleAlarm, "UI.SIEGE.STATE.MSG.1");
    else if (_bSecondCastleAlarm && basicRemainT < SecondAlarm)
        alarm(_bSecondCastleAlarm, "UI.SIEGE.STATE.MSG.2");
}
// When the countdown to the start has ended, it goes on to the end of the battle.
void BSUI_DugeonInfo::CastleTimeOff() {
    if (Game().GetTImestampNowRealTime() >= TimesOfBattle().End)
        EndTimer("CastleTimeProcess", _Text_CastleLimitTime);
    else if (!IsDelayed("CastleTimeProcess"))
        StartTimer("CastleTimeProcess");
}

void BSUI_DugeonInfo::CastleRankingUpdate() {
    const CastleState& known = Game();
    int rank = 0, points = 0; // 0: the clan has no rank and no points
    if (const Ref<PC> me = OwnCharacter(); me && me->munpaInfo)
        for (const auto& [place, clan] : known._Dic_CastlePointRanking)
            if (clan->u32MunpaUnique == me->munpaInfo->MunpaUnique) {
                rank = place;
                points = clan->i32Point;
                break;
            }
    WriteText(_Text_CastleDefense, PlayerText(known._strDefenceName));
    WriteText(_Text_CastleRanking,
              ReplaceAll(Words("UI.CASTLE_RANKING.MY_RANKING"), "<RANKING>", std::to_string(rank)));
    WriteText(_Text_CastlePoint, ReplaceAll(Words("UI.CASTLE_POINT.MY_POINT"), "<POINT>", Amount(points)));
}

void BSUI_DugeonInfo::CastleMapOut() {
    ClickTimeDungeonOut();
}
void BSUI_DugeonInfo::AskForCastle() {
    const bool isMaster = Game().munpa_Class == ToInt(MunpaMemberClass::Master);
    Ask(Words("UI.CASTLE_MAP.OUT.MSG"), &BSUI_DugeonInfo::CastleOut, isMaster ? Words("UI.CASTLE_MAP.OUT.MASTER") : "");
}
void BSUI_DugeonInfo::CastleOut() {
    CancelDelayed("CastleTimeProcess");
    const int castle = Game().iNowCastleIndex;
    Game().networkMain->SendCastleBattleMap(castle == 0 ? HomeCastle : castle, BattleMove::Leave);
}
void BSUI_DugeonInfo::ClickCastleRanking() {
    UIManager::instance->Confirm_CastleRankingInfo();
}
