// The view of castle battles: the time until the battle begins or ends, and the rank and the points of the player's
// clan.
#include "ui/dungeons/BSUI_DugeonInfo.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/CastleRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The battle is announced twice before it begins.
constexpr uint32_t FirstAlarm = 3600, SecondAlarm = 30; // seconds before
} // namespace

void BSUI_DugeonInfo::MapCheck_CastleMap() {
    Begin({_CastleCon});
    ShowPart(ExitButton, false); // the castle's panel has its own exit button
    // A siege shows its time at the top of the screen instead.
    ShowPart(_CastleCon, CurrentBattle().IsKnown);
    WriteText(_Text_CastleDefenseT, Words("UI.CASTLE_DEFENSE.TEAM_TITLE"));
    WriteText(_Text_CastlePointT, Words("UI.CASTLE_POINT.TITLE"));
    WriteText(_Text_CastleRankingT, Words("UI.CASTLE_RANKING.TITLE"));
    CastleTimeUpdate();
}
static const bool panelFollowsBattle[] = {
    BSUI_DugeonInfo::Follows(Refresh::BattleTimes, &BSUI_DugeonInfo::CastleTimeUpdate),
    BSUI_DugeonInfo::Follows(Refresh::BattleRanks, &BSUI_DugeonInfo::CastleRankingUpdate)};

void BSUI_DugeonInfo::CastleTimeUpdate() {
    const CastleBattle battle = CurrentBattle();
    // Announcements whose time has passed are left out.
    _bFirstCastleAlarm = Left(battle.Start) >= FirstAlarm;
    _bSecondCastleAlarm = Left(battle.Start) >= SecondAlarm;
    StartTimer("CastleTimeProcess", 1);
    CastleTimeProcess();
}
// Counts down to the start of the battle, and then to its end.
void BSUI_DugeonInfo::CastleTimeProcess() {
    const CastleBattle battle = CurrentBattle();
    const bool isRunning = battle.HasBegun(), isRegional = Game().iNowCastleIndex == HomeCastle;
    for (const Ref<SceneObject>& part : {_CastleDefenseCon, _CastlePointCon, _CastleRankingCon, _CastleRankingViewBtn})
        ShowPart(part, isRegional && isRunning);
    const uint32_t left = Left(isRunning ? battle.End : battle.Start);
    if (left == 0) return CastleTimeOff();
    WriteText(_Text_CastleLimitTimeT, Words(isRunning ? "UI.CASTLE_LIMITED.TIME" : "UI.CASTLE_LIMITED.READY_TIME"));
    WriteTime(_Text_CastleLimitTime, left);
    if (isRunning) return;
    const auto announce = [left](bool& isArmed, uint32_t before, const char* key) {
        if (!isArmed || left >= before) return;
        isArmed = false;
        Game().UIManager_->SimpleAlarmManager_->SetAlarm(Words(key), true);
        Game().SoundEffect("Narration_Siege01_Soon", SoundFrom::Field);
    };
    announce(_bFirstCastleAlarm, FirstAlarm, "UI.SIEGE.STATE.MSG.1");
    announce(_bSecondCastleAlarm, SecondAlarm, "UI.SIEGE.STATE.MSG.2");
}
void BSUI_DugeonInfo::CastleTimeOff() {
    EndTimer("CastleTimeProcess", _Text_CastleLimitTime);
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
    WriteText(_Text_CastleDefense, ClanText(known._strDefenceName));
    WriteText(_Text_CastleRanking, PlaceText(rank));
    WriteText(_Text_CastlePoint, ReplaceAll(Words("UI.CASTLE_POINT.MY_POINT"), "<POINT>", ScoreText(points)));
}

void BSUI_DugeonInfo::CastleMapOut() {
    ClickTimeDungeonOut();
}
LeavingWay BSUI_DugeonInfo::WayOutOfCastle() {
    LeavingWay way = WayBy(Words("UI.CASTLE_MAP.OUT.MSG"), &BSUI_DugeonInfo::CastleOut);
    if (IsClanMaster()) way.Question.Notes = Words("UI.CASTLE_MAP.OUT.MASTER");
    return way;
}
void BSUI_DugeonInfo::CastleOut() {
    CancelDelayed("CastleTimeProcess");
    const int castle = Game().iNowCastleIndex;
    Game().networkMain->SendCastleBattleMap(castle == 0 ? HomeCastle : castle, BattleMove::Leave);
}
void BSUI_DugeonInfo::ClickCastleRanking() {
    UIManager::instance->Confirm_CastleRankingInfo();
}
