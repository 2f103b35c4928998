#include "ui/older/castles/CastleProcess.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/Castles.h"
#include "game/records/Clans.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "ui/castles/CastleViews.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/Button_CastleWarp.h"
#include "ui/older/castles/CastleUIContainer.h"

COMPONENT(CastleProcess, Component, FIELDS(CastleType), ACTIONS(CastleMission))

namespace {
void Announce(const std::string& text, float seconds) {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (root && root->NoticeAlarmManager_) root->NoticeAlarmManager_->SetAlarm(text, seconds, seconds, false, "drum1");
}

// --- What is said before a battle. Each text stands under the line and column that first said it.

struct Beginning {
    int Line;          // of the first of six pieces; the others follow, and then the mission
    int Column;        // of the first
    const char* Order; // the mission
};
struct Speech {
    const char* Place;
    int OthersColumn;
    std::pair<int, int> Soon, WayBack; // line and column
    Beginning Starts[3];               // the player defends, attacks, or nobody holds the castle
};
constexpr const char *Protect = "제한시간동안 아군의 수호탑을 보호하세요.",
                     *Attack = "제한시간안에 상대의 수호탑을 파괴하세요.",
                     *Destroy = "제한시간안에 수호탑을 파괴하세요.",
                     *Both = "아군의 수호탑을 보호하며, 상대의 수호탑을 파괴하세요.",
                     *Occupy = "제한시간동안 수호탑을 모두 차지하세요.";

const Speech& SpeechOf(enum_CastleType type) {
    static const Speech main{
        "도성", 21, {75, 77}, {113, 81}, {{78, 77, Protect}, {89, 77, Attack}, {101, 77, Destroy}}};
    static const Speech strongPoint{
        "지역", 21, {165, 77}, {191, 81}, {{168, 77, Both}, {168, 77, Both}, {179, 77, Destroy}}};
    static const Speech world{"", 34, {121, 90}, {159, 81}, {{124, 89, Occupy}, {135, 90, Occupy}, {147, 90, Occupy}}};
    return type == enum_CastleType::MainCastle ? main : type == enum_CastleType::WorldCastle ? world : strongPoint;
}
std::string Said(std::pair<int, int> place, const std::string& source) {
    return Words(fmt::format("CastleProcess.CastleBroadCast.{}.{}", place.first, place.second), source);
}
// Five seconds, a piece for each, and the start.
std::string CountDownOf(const Speech& speech, const Beginning& start, const std::string& name) {
    std::string text;
    for (int i = 0; i < 6; ++i) {
        const int left = 5 - i;
        const std::string rest =
            left > 0 ? fmt::format(" 점령전이 {}초후 시작됩니다.|", left) : " 점령전이 시작되었습니다.";
        text += name + Said({start.Line + i, i == 0 ? start.Column : speech.OthersColumn}, speech.Place + rest);
    }
    return text;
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

void CastleProcess::SetCastleState(uint32_t var, uint32_t varT) {
    using enum enum_CastleState;
    CastleSiege& siege = Game().castleSieges.Ensure(CastleType);
    const enum_CastleState before = std::exchange(siege.CastleState, enum_CastleState{static_cast<int>(var >> 4 & 15)});
    siege.uCastleWarEnd_TimeStamp = varT;
    const enum_CastleState now = siege.CastleState;
    const auto comesFrom = [before](std::initializer_list<enum_CastleState> states) {
        return std::ranges::find(states, before) != states.end();
    };
    if (now == Peace && comesFrom({War})) {
        DataClear();
        Button_CastleWarp::CastleWarpIcon();
    } else if (now == ChallengeWait && comesFrom({ChallengeRequest, ChallengeSelect})) {
        DataClear();
    } else if (now == MercenaryRecruit && comesFrom({ChallengeSelect, ChallengeWait})) {
        Announce(Words("CastleProcess.SetCastleState.43.81", "지금부터 45분간 의용대를 모집합니다."), 5);
        Button_CastleWarp::CastleWarpIcon();
    } else if (now == WarWait && comesFrom({MercenaryRecruit})) {
        Announce(Words("CastleProcess.SetCastleState.49.81", "의용대 모집이 마감되었습니다."), 5);
    }
}

void CastleProcess::CastleBroadCast(uint32_t uType) {
    enum { Soon = 1, FirstStart = 2, LastStart = 4, WayBack = 5 };
    const Speech& speech = SpeechOf(CastleType);
    const std::string name = CastleType == enum_CastleType::WorldCastle ? Game().GetGroupCastleName() : "";
    if (uType == Soon) Announce(name + Said(speech.Soon, speech.Place + std::string(" 점령전이 곧 시작됩니다.")), 5);
    if (uType >= FirstStart && uType <= LastStart) {
        const Beginning& start = speech.Starts[uType - FirstStart];
        Announce(CountDownOf(speech, start, name), 1);
        strInvoke = Said({start.Line + 6, 29}, start.Order);
        After("CastleMission", 10);
    }
    if (uType == WayBack && IsOnCastleMap())
        Announce(Said(speech.WayBack, "5초후 한밭마을로 이동합니다.|4초후 한밭마을로 이동합니다.|3초후 한밭마을로 "
                                      "이동합니다.|2초후 한밭마을로 이동합니다.|1초후 한밭마을로 이동합니다."),
                 1);
}
void CastleProcess::CastleMission() {
    Announce(strInvoke, 1);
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
