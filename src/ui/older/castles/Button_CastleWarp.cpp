#include "ui/older/castles/Button_CastleWarp.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/OlderSieges.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Castles.h"
#include "ui/castles/CastleViews.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/older/screen/MainUIContainer.h"

COMPONENT(Button_CastleWarp, Component, FIELDS(Text_CastleWarp), ACTIONS())

static const bool wayFollowsSieges = News::Hears(Refresh::Sieges, &Button_CastleWarp::CastleWarpIcon);

static constexpr enum_CastleType warpOrder[] = {enum_CastleType::MainCastle, enum_CastleType::WorldCastle,
                                                enum_CastleType::StrongPoint};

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
        if (CastleViews::TypeOf(index) == type && IsCalledTo(*castle)) return true;
    return false;
}

// CastleWarpIcon decides whether the player gets the button. This chooses the siege whose time it shows, first among
// those to which he is called, and hides the button only when no siege is left.
void Button_CastleWarp::TimeProgress() {
    const auto* type = std::ranges::find_if(warpOrder, IsCalledToSiege);
    if (type == std::end(warpOrder)) type = std::ranges::find_if(warpOrder, CanBeReached);
    if (type == std::end(warpOrder)) return ShowPart(&Object(), false);
    remaining.Start(*this, CastleViews::SiegeEndOf(*type), [this](int64_t left) { SetRemainTime(left); });
}

void Button_CastleWarp::SetRemainTime(int64_t uRemainSec) {
    static constexpr const char* keys[] = {"UI.CASTLE.WARP.STATE.MSG.1", "UI.CASTLE.WARP.STATE.MSG.2",
                                           "UI.CASTLE.WARP.STATE.MSG.3"}; // by SiegePhase
    const SiegePhase phase = SiegePhase::At(uRemainSec);
    CountDown::Write(Text_CastleWarp, phase.Left, Words(keys[phase.Now]) + DurationText(phase.Left));
}

void Button_CastleWarp::CastleWarpIcon() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<MainUIContainer> screen = root ? root->MainUIContainer_ : nullptr;
    const Ref<::Button_CastleWarp> button = screen ? screen->Button_CastleWarp : nullptr;
    if (!button) return;
    button->Object().SetActive(false); // hidden first, so that the countdown starts again when it is shown
    button->Object().SetActive(std::ranges::any_of(warpOrder, IsCalledToSiege));
}
