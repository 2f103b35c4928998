/*
 * Decides whether a siege calls the player and, if one does, shows a button with the time left in
 * its present phase. News of sieges arrives in CastleWarpIcon, which finds the button on the main
 * screen and runs TimeProgress, as enabling the button does. TimeProgress picks a type of castle,
 * shows or hides the button and starts the countdown, which hands the remaining seconds to
 * SetRemainTime.
 */
#include "ui/older/castles/Button_CastleWarp.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Castles.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/older/screen/MainUIContainer.h"

COMPONENT(Button_CastleWarp, Component, FIELDS(Text_CastleWarp), ACTIONS())

static const bool wayFollowsSieges = News::Hears(Refresh::Sieges, &Button_CastleWarp::CastleWarpIcon);

// The button calls everybody who fights in the siege, and to the main castle also the allies of both clans.
// CastleWarpUIContainer takes these to the castle of all servers, too.
static bool IsCalledTo(const class_CastleInfo& castle) {
    if (castle.iMyMercenary != ArmySide::Nobody || TakesPart(castle)) return true;
    const bool isAlly = OwnSideIn(castle) != ArmySide::Nobody;
    return isAlly && castle.iCastleID == OlderCastle::Main;
}
static bool IsCalledToSiege(enum_CastleType type) {
    if (!CanBeReached(type)) return false;
    for (const auto& [index, castle] : Game().dic_Castle)
        if (KindOfCastle(index) == type && IsCalledTo(*castle)) return true;
    return false;
}
static std::optional<enum_CastleType> SiegeThatCalls() {
    using enum enum_CastleType;
    // The order sets the priority: if the main castle and a strong point call at once, the button
    // counts for the main castle.
    for (const enum_CastleType type : {MainCastle, WorldCastle, StrongPoint})
        if (IsCalledToSiege(type)) return type;
    return {};
}

void Button_CastleWarp::TimeProgress() {
    const auto siege = SiegeThatCalls();
    Object().SetActive(siege.has_value());
    if (siege) remaining.Start(*this, SiegeEndOf(*siege), [this](int64_t left) { SetRemainTime(left); });
}

void Button_CastleWarp::SetRemainTime(int64_t uRemainSec) {
    static constexpr const char* keys[] = {"UI.CASTLE.WARP.STATE.MSG.1", "UI.CASTLE.WARP.STATE.MSG.2",
                                           "UI.CASTLE.WARP.STATE.MSG.3"}; // by SiegePhase
    // Splits the seconds until the end of the siege into the phase, Now, and the time left in it,
    // Left. Now is the index into keys, so the order of keys must stay that of SiegePhase.
    const SiegePhase phase = SiegePhase::At(uRemainSec);
    CountDown::Write(Text_CastleWarp, phase.Left, Words(keys[phase.Now]) + TimeLeftText(phase.Left, TimeForm::InWords));
}

void Button_CastleWarp::CastleWarpIcon() {
    // News can come while there is no main screen, so each step of the way to the button is
    // checked for null.
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<MainUIContainer> screen = root ? root->MainUIContainer_ : nullptr;
    if (screen && screen->Button_CastleWarp) screen->Button_CastleWarp->TimeProgress();
}
