/*
 * Turns the course of a siege into announcements on the screen. Each component enters itself in a
 * common list when it is created, and a listener to SiegeChange finds the one for the siege's kind
 * and hands it the old and the new state. News that come as numbers go through CastleBroadCast,
 * which picks their texts from constant tables by the kind of castle. Both ways end in Announce.
 * The start of a battle also leaves a text in strInvoke, which CastleMission shows some seconds
 * later.
 */
#include "ui/older/castles/CastleProcess.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/rules/SiegeRules.h"
#include "game/state/SiegeChange.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeSchedule.h"
#include "ui/framework/CountDown.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/CastleUIContainer.h"

// CastleBroadCast starts CastleMission by its name in a string, so renaming the method means
// changing that string too.
COMPONENT(CastleProcess, Component, FIELDS(CastleType), ACTIONS(CastleMission))

namespace {
// How many seconds each line of an announcement stays: news are read at leisure, lines of a battle follow each other.
constexpr float OfNews = 5, OfBattle = 1;

// Without the older window or its alarm manager the announcement is dropped. It isn't kept for
// later.
void Announce(const std::string& text, float seconds, const std::string& heading = "") {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (!root || !root->NoticeAlarmManager_) return;
    root->NoticeAlarmManager_->SetAlarm(
        {.Text = text, .fWait = seconds, .fWaitL = seconds, .strSound = "drum1", .Heading = heading});
}
// The heading above an announcement, whose text is the same for all sieges.
std::string SiegeName(enum_CastleType type) {
    if (type == enum_CastleType::StrongPoint) return Words("UI.CASTLE.STRONG_POINTS");
    // A kind that is neither a strong point nor the main castle gets the name of the castle of
    // servers.
    return CastleUIContainer::GetCastleName(type == enum_CastleType::MainCastle ? OlderCastle::Main
                                                                                : OlderCastle::OfServers);
}

// --- Texts that announce a battle, by their keys

struct Beginning {
    const char* Pieces[6]; // one text for each of the last five seconds, and one for the start
    const char* Mission;
};
// CastleBroadCast reaches Starts by the distance of the news from SiegeNews::StartsForOwner, so
// the three entries must stay in the order of those numbers.
struct Speech {
    const char *Soon, *WayBack;
    Beginning Starts[3]; // for defenders, for attackers, and for all when nobody holds the castle
};

// The texts are constants, so the reference that is returned stays valid.
const Speech& SpeechOf(enum_CastleType type) {
    static constexpr Speech main{"CastleProcess.CastleBroadCast.75.77",
                                 "CastleProcess.CastleBroadCast.113.81",
                                 {{{"CastleProcess.CastleBroadCast.78.77", "CastleProcess.CastleBroadCast.79.21",
                                    "CastleProcess.CastleBroadCast.80.21", "CastleProcess.CastleBroadCast.81.21",
                                    "CastleProcess.CastleBroadCast.82.21", "CastleProcess.CastleBroadCast.83.21"},
                                   "CastleProcess.CastleBroadCast.84.29"},
                                  {{"CastleProcess.CastleBroadCast.89.77", "CastleProcess.CastleBroadCast.90.21",
                                    "CastleProcess.CastleBroadCast.91.21", "CastleProcess.CastleBroadCast.92.21",
                                    "CastleProcess.CastleBroadCast.93.21", "CastleProcess.CastleBroadCast.94.21"},
                                   "CastleProcess.CastleBroadCast.95.29"},
                                  {{"CastleProcess.CastleBroadCast.101.77", "CastleProcess.CastleBroadCast.102.21",
                                    "CastleProcess.CastleBroadCast.103.21", "CastleProcess.CastleBroadCast.104.21",
                                    "CastleProcess.CastleBroadCast.105.21", "CastleProcess.CastleBroadCast.106.21"},
                                   "CastleProcess.CastleBroadCast.107.29"}}};
    static constexpr Beginning heldPoint{
        {"CastleProcess.CastleBroadCast.168.77", "CastleProcess.CastleBroadCast.169.21",
         "CastleProcess.CastleBroadCast.170.21", "CastleProcess.CastleBroadCast.171.21",
         "CastleProcess.CastleBroadCast.172.21", "CastleProcess.CastleBroadCast.173.21"},
        "CastleProcess.CastleBroadCast.174.29"}; // both sides are told the same
    // heldPoint is copied into places 0 and 1, so a change to it reaches defenders and attackers
    // alike. Place 2, for a point that nobody holds, has texts of its own.
    static constexpr Speech strongPoint{
        "CastleProcess.CastleBroadCast.165.77",
        "CastleProcess.CastleBroadCast.191.81",
        {heldPoint,
         heldPoint,
         {{"CastleProcess.CastleBroadCast.179.77", "CastleProcess.CastleBroadCast.180.21",
           "CastleProcess.CastleBroadCast.181.21", "CastleProcess.CastleBroadCast.182.21",
           "CastleProcess.CastleBroadCast.183.21", "CastleProcess.CastleBroadCast.184.21"},
          "CastleProcess.CastleBroadCast.185.29"}}};
    // CastleBroadCast puts the name of the group's castle before these texts, except before the
    // mission and the way back.
    static constexpr Speech world{"CastleProcess.CastleBroadCast.121.90",
                                  "CastleProcess.CastleBroadCast.159.81",
                                  {{{"CastleProcess.CastleBroadCast.124.89", "CastleProcess.CastleBroadCast.125.34",
                                     "CastleProcess.CastleBroadCast.126.34", "CastleProcess.CastleBroadCast.127.34",
                                     "CastleProcess.CastleBroadCast.128.34", "CastleProcess.CastleBroadCast.129.34"},
                                    "CastleProcess.CastleBroadCast.130.29"},
                                   {{"CastleProcess.CastleBroadCast.135.90", "CastleProcess.CastleBroadCast.136.34",
                                     "CastleProcess.CastleBroadCast.137.34", "CastleProcess.CastleBroadCast.138.34",
                                     "CastleProcess.CastleBroadCast.139.34", "CastleProcess.CastleBroadCast.140.34"},
                                    "CastleProcess.CastleBroadCast.141.29"},
                                   {{"CastleProcess.CastleBroadCast.147.90", "CastleProcess.CastleBroadCast.148.34",
                                     "CastleProcess.CastleBroadCast.149.34", "CastleProcess.CastleBroadCast.150.34",
                                     "CastleProcess.CastleBroadCast.151.34", "CastleProcess.CastleBroadCast.152.34"},
                                    "CastleProcess.CastleBroadCast.153.29"}}};
    // Kinds other than the main and the world castle read the texts of strong points.
    return type == enum_CastleType::MainCastle ? main : type == enum_CastleType::WorldCastle ? world : strongPoint;
}
// Joins the six pieces into one text, with the name before each of them: a name N and pieces a, b
// give NaNb. No separator is added, so a line break has to be part of the texts themselves.
std::string CountDownOf(const Beginning& start, const std::string& name) {
    std::string text;
    for (const char* piece : start.Pieces) text += name + Words(piece);
    return text;
}
// How many seconds are left to recruit, rounded up to whole minutes. warEnd is the end of the battle.
int64_t TimeToRecruit(uint32_t warEnd) {
    using namespace SiegeHours;
    // Both limits are counted backwards from the end of the battle, so the earlier one is the
    // larger number and the difference is the whole time of recruiting.
    constexpr int64_t Usual = RecruitingBegins - RecruitingEnds;
    const int64_t left = CountDown::SecondsUntil(warEnd) - RecruitingEnds;
    // Adding Minute - 1 before the whole division rounds up: with 60 seconds to a minute, 601 left
    // becomes 660 / 60 * 60 = 660, and 600 stays 600. When the end is unknown or too near, left
    // isn't above 0 and the usual length is told instead.
    return left > 0 ? (left + Minute - 1) / Minute * Minute : Usual;
}
} // namespace

// One for each kind of castle.
static std::vector<Ref<CastleProcess>> processes;

// Entries whose component is gone are dropped before the new one is added, so the list doesn't
// grow with dead ones.
void CastleProcess::Created() {
    std::erase(processes, nullptr);
    processes.emplace_back(this);
}
// A component may have gone since the last Created, so entries are tested for null here as well.
// If two are of the same kind, the one created first answers.
Ref<CastleProcess> CastleProcess::Of(enum_CastleType type) {
    for (const Ref<CastleProcess>& process : processes)
        if (process && process->CastleType == type) return process;
    return nullptr;
}

// The number exists so that the listener is added while the program starts. The process is looked
// up at each change and not remembered, as components come and go. A change for a kind that has
// none yet is passed over.
static const int siegesAreAnnounced = SiegeChange::Told.Add([](const SiegeChange& siege) {
    if (const auto process = CastleProcess::Of(siege.Type))
        process->StateChanged(siege.Before, siege.Now, siege.WarEnd);
});
// Two steps are announced: from choosing or awaiting challengers to recruiting, and from
// recruiting to waiting for the battle. Other changes, such as from WarWait to War, stay silent
// here. The state before matters, so that recruiting reached from some other state isn't announced
// as newly begun.
void CastleProcess::StateChanged(enum_CastleState before, enum_CastleState now, uint32_t warEnd) {
    using enum enum_CastleState;
    if (now == MercenaryRecruit && (before == ChallengeSelect || before == ChallengeWait))
        Announce(ReplaceAll(Words("CastleProcess.SetCastleState.43.81"), "<TIME>", DurationText(TimeToRecruit(warEnd))),
                 OfNews, SiegeName(CastleType));
    else if (now == WarWait && before == MercenaryRecruit)
        Announce(Words("CastleProcess.SetCastleState.49.81"), OfNews, SiegeName(CastleType));
}

// Numbers that fit none of the cases do nothing. News that a battle is soon or starts are shown on
// whatever map the player is, but the way back concerns those on a castle's map.
void CastleProcess::CastleBroadCast(uint32_t uType) {
    const Speech& speech = SpeechOf(CastleType);
    const std::string name = CastleType == enum_CastleType::WorldCastle ? SiegeRules::GetGroupCastleName() : "";
    if (uType == SiegeNews::Soon) Announce(name + Words(speech.Soon), OfNews);
    // These limits also guard the index below: StartsForOwner gives 0, the texts for defenders,
    // and the next number gives 1, those for attackers.
    if (uType >= SiegeNews::StartsForOwner && uType <= SiegeNews::StartsForAll) {
        const Beginning& start = speech.Starts[uType - SiegeNews::StartsForOwner];
        Announce(CountDownOf(start, name), OfBattle);
        // CastleMission takes no argument, so the text waits in this field. Another start before
        // the delay is over replaces it.
        strInvoke = Words(start.Mission);
        constexpr float UntilMission = 10;
        // Six pieces of one second each are over by then, so the mission doesn't cut into the
        // countdown.
        After("CastleMission", UntilMission);
    }
    if (uType == SiegeNews::WayBack && IsOnCastleMap()) Announce(Words(speech.WayBack), OfBattle);
}
// The map is tested after the wait and not before, because the player may have left or entered a
// castle's map meanwhile.
Routine CastleProcess::BroadCast_WarpSoon(float time) {
    co_await Seconds(time);
    if (IsOnCastleMap()) Announce(Words("CastleProcess.BroadCast_WarpSoon.64.73"), OfBattle);
}
// Shows what the last start of a battle has left in strInvoke, which isn't cleared afterwards.
void CastleProcess::CastleMission() {
    Announce(strInvoke, OfBattle);
}
