/*
 * Counts down the time that a dead character lies in a siege, and then asks for his return. His
 * death starts Begin, which copies the seconds set by LieFor and has the UIManager call back once
 * a second. At 0, ComeBack sends attackers to a camp and the others to a safe place. RestInSiege
 * holds the state, which SecondsLeft and TimeLeft read.
 */
#include "ui/hud/death/RisesInSiege.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/SiegeRest.h"
#include "protocol/enums/CastleActions.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

bool RisesInSiege::IsThere() {
    return SiegeRules::SideOfPlayer() != SiegeRules::NoSide && IsOnCastleMap() && !SiegeRules::IsInOtherBattle();
}

bool RisesInSiege::HasCamps() {
    return IsThere() && OwnCharacter()->castleteam == SiegeRules::Attackers;
}

namespace {
struct RestInSiege {
    int Whole = SP_SIEGE_REST::Usual; // seconds, as the server has told them
    int Left = 0;                     // until he comes back; 0 if this doesn't bring him back
    bool WasFighting = false;
};

void ComeBack(bool wasFighting) {
    Game().autoPlay->huntsOnArrival = wasFighting; // in the camp
    // No camp has been chosen when the time runs out, so attackers get the south one.
    if (RisesInSiege::HasCamps())
        CastleOrders::ComeBack(Game().curCastleIndex, CastlePlace::SouthCamp);
    else
        Game().networkMain->Resurrection(CP_Resurrection::AtSafePlace);
}
} // namespace

void RisesInSiege::LieFor(int seconds) {
    // Changes Whole alone; a countdown that is running keeps its Left.
    OwnState<RestInSiege>().Whole = seconds;
}
int RisesInSiege::SecondsLeft() {
    return OwnState<RestInSiege>().Left;
}
std::string RisesInSiege::TimeLeft() {
    const RestInSiege& rest = OwnState<RestInSiege>();
    if (rest.Left == 0) return "";
    return ReplaceAll(Words(rest.WasFighting ? "UI.DEATH.RISES_AND_FIGHTS" : "UI.DEATH.RISES"), "<TIME>",
                      TimeLeftText(rest.Left, TimeForm::InSeconds));
}

static void Begin(bool wasFighting) {
    static constexpr const char* Name = "RisesInSiege";
    RestInSiege& begun = OwnState<RestInSiege>();
    begun.Left = begun.Whole;
    begun.WasFighting = wasFighting;
    UIManager& windows = *UIManager::instance;
    // A countdown from an earlier death may still run, and two of them would take off two seconds
    // at a time.
    windows.CancelDelayed(Name);
    windows.Repeat(Name, 1, 1, [&windows] {
        RestInSiege& rest = OwnState<RestInSiege>();
        // He has come back some other way or the siege is over for him. Left goes to 0 so that
        // TimeLeft falls silent.
        if (!RisesInSiege::IsThere() || OwnCharacter()->deadOrAlive != DeadOrAlive::DEAD) {
            rest.Left = 0;
            return windows.CancelDelayed(Name);
        }
        const bool choosesPlace = windows.IsUIConActive(enum_UICon::UICon_Siege);
        // The time stands still while he is choosing a place or a request is under way: with 5
        // seconds left, ten spent in the siege window still leave 5.
        if (choosesPlace || Requests::IsLocked()) return;
        --rest.Left;
        if (rest.Left > 0) return;
        // Ends the calls before asking, or the next one would count below 0 and ask again.
        windows.CancelDelayed(Name);
        ComeBack(rest.WasFighting);
    });
}
static const int risesFromDeath = FieldNews::OwnCharacterDies.Add([](bool wasFighting) {
    if (RisesInSiege::IsThere()) Begin(wasFighting);
});
