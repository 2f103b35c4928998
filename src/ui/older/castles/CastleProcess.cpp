#include "ui/older/castles/CastleProcess.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/Castles.h"
#include "game/records/Clans.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeHours.h"
#include "protocol/enums/SiegeNews.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/CountDown.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/Button_CastleWarp.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"

COMPONENT(CastleProcess, Component, FIELDS(CastleType), ACTIONS(CastleMission))

namespace {
void Announce(enum_CastleType type, const std::string& text, float seconds, const std::string& heading = "") {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (!root || !root->NoticeAlarmManager_) return;
    root->NoticeAlarmManager_->SetAlarm(text, seconds, seconds, false, "drum1", heading);
    if (type == enum_CastleType::MainCastle) root->NoticeAlarmManager_->LeadToSiege();
}
// Each siege has its volunteers, and all are called with the same words.
std::string SiegeName(enum_CastleType type) {
    if (type == enum_CastleType::StrongPoint) return Words("UI.CASTLE.STRONG_POINTS");
    return CastleUIContainer::GetCastleName(type == enum_CastleType::MainCastle ? MainCastle : WorldCastle);
}

// --- What is said before a battle. Each text stands under the line and column that first said it.

struct Beginning {
    int Line;   // of the first of six pieces; the others follow, and then the mission
    int Column; // of the first
};
struct Speech {
    int OthersColumn;
    std::pair<int, int> Soon, WayBack; // line and column
    Beginning Starts[3];               // the player defends, attacks, or nobody holds the castle
};

const Speech& SpeechOf(enum_CastleType type) {
    static const Speech main{21, {75, 77}, {113, 81}, {{78, 77}, {89, 77}, {101, 77}}};
    static const Speech strongPoint{21, {165, 77}, {191, 81}, {{168, 77}, {168, 77}, {179, 77}}};
    static const Speech world{34, {121, 90}, {159, 81}, {{124, 89}, {135, 90}, {147, 90}}};
    return type == enum_CastleType::MainCastle ? main : type == enum_CastleType::WorldCastle ? world : strongPoint;
}
std::string Said(std::pair<int, int> place) {
    return Words(fmt::format("CastleProcess.CastleBroadCast.{}.{}", place.first, place.second));
}
// Five seconds, a piece for each, and the start.
std::string CountDownOf(const Speech& speech, const Beginning& start, const std::string& name) {
    std::string text;
    for (int i = 0; i < 6; ++i) text += name + Said({start.Line + i, i == 0 ? start.Column : speech.OthersColumn});
    return text;
}
// In whole minutes. The server tells when the battle ends.
int64_t TimeToRecruit(uint32_t warEnd) {
    constexpr int64_t Minute = 60, Usual = 45 * Minute;
    const int64_t left = CountDown::SecondsUntil(warEnd) - SiegeHours::RecruitingEnds;
    return left > 0 ? (left + Minute - 1) / Minute * Minute : Usual;
}
} // namespace

// The server tells of castles whether or not there are windows for them.
static std::vector<Ref<CastleProcess>> processes;

void CastleProcess::Created() {
    std::erase(processes, nullptr);
    processes.emplace_back(this);
}
Ref<CastleProcess> CastleProcess::Of(enum_CastleType type) {
    for (const Ref<CastleProcess>& process : processes)
        if (process && process->CastleType == type) return process;
    return nullptr;
}

void CastleProcess::SetCastleState(enum_CastleState now, uint32_t warEnd) {
    using enum enum_CastleState;
    CastleSiege& siege = Game().castleSieges.Ensure(CastleType);
    const enum_CastleState before = std::exchange(siege.CastleState, now);
    siege.uCastleWarEnd_TimeStamp = warEnd;
    const auto comesFrom = [before](std::initializer_list<enum_CastleState> states) {
        return std::ranges::find(states, before) != states.end();
    };
    if (now == Peace && comesFrom({War})) {
        DataClear();
        Button_CastleWarp::CastleWarpIcon();
    } else if (now == ChallengeWait && comesFrom({ChallengeRequest, ChallengeSelect})) {
        DataClear();
    } else if (now == MercenaryRecruit && comesFrom({ChallengeSelect, ChallengeWait})) {
        Announce(CastleType,
                 ReplaceAll(Words("CastleProcess.SetCastleState.43.81"), "<TIME>", DurationText(TimeToRecruit(warEnd))),
                 5, SiegeName(CastleType));
        Button_CastleWarp::CastleWarpIcon();
    } else if (now == WarWait && comesFrom({MercenaryRecruit})) {
        Announce(CastleType, Words("CastleProcess.SetCastleState.49.81"), 5, SiegeName(CastleType));
    }
}

void CastleProcess::CastleBroadCast(uint32_t uType) {
    const Speech& speech = SpeechOf(CastleType);
    const std::string name = CastleType == enum_CastleType::WorldCastle ? Game().GetGroupCastleName() : "";
    if (uType == SiegeNews::Soon) Announce(CastleType, name + Said(speech.Soon), 5);
    if (uType >= SiegeNews::StartsForOwner && uType <= SiegeNews::StartsForAll) {
        const Beginning& start = speech.Starts[uType - SiegeNews::StartsForOwner];
        Announce(CastleType, CountDownOf(speech, start, name), 1);
        strInvoke = Said({start.Line + 6, 29});
        After("CastleMission", 10);
    }
    if (uType == SiegeNews::WayBack && IsOnCastleMap()) Announce(CastleType, Said(speech.WayBack), 1);
}
void CastleProcess::CastleMission() {
    Announce(CastleType, strInvoke, 1);
}

void CastleProcess::DataClear() {
    GameMain& game = Game();
    game.dic_Castle.Clear();
    game.dic_CastleChallenge.Clear();
    game.dic_MercenaryRecruit.Clear();
    game.dic_Mercenary.Clear();
    game.dic_MercenaryReward.Clear();
    game.dic_CastleUpgradeInfo.Clear();
    const Ref<PlayUIManager>& root = game.PlayUIManager_;
    if (!root || !root->CastleUIContainer_) return;
    root->CastleUIContainer_->bUISet = false;
    if (IsShown(root->CastleUIContainer_)) root->CastleUIContainer_->Open();
}
