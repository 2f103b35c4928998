#include "ui/older/castles/Button_CastleWarp.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Clans.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Castles.h"
#include "ui/castles/CastleViews.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Button_CastleWarp, Component, FIELDS(Text_CastleWarp), ACTIONS())

void Button_CastleWarp::TimeProgress() {
    using enum enum_CastleType;
    for (const enum_CastleType type : {MainCastle, WorldCastle, StrongPoint})
        if (CastleViews::SiegeOf(type) >= enum_CastleState::MercenaryRecruit)
            return remaining.Start(*this, CastleViews::SiegeEndOf(type), [this](int64_t left) { SetRemainTime(left); });
    ShowPart(&Object(), false);
}

void Button_CastleWarp::SetRemainTime(int64_t uRemainSec) {
    constexpr int64_t Wait = 4500, Battle = 3600; // before the end
    const int phase = uRemainSec >= Wait ? 3 : uRemainSec >= Battle ? 2 : 1;
    const int64_t shown = uRemainSec - (phase == 3 ? Wait : phase == 2 ? Battle : 0);
    Text_CastleWarp->SetText(Words(fmt::format("UI.CASTLE.WARP.STATE.MSG.{}", phase)) + DurationText(shown));
}

// --- Whether there is one for the player

static bool TakesPart(const class_CastleInfo& castle, int index) {
    if (castle.iMyMercenary >= 1) return true;
    const uint32_t clan = OwnClanUnique();
    if (clan == 0) return false;
    const uint32_t owner = castle.m_MunpaSimpleInfo.uMUnique, challenger = castle.m_MunpaSimpleInfo_Challenge.uMUnique;
    const auto& allies = Game().dicAllianceMunpaData;
    return clan == owner || clan == challenger ||
           (CastleViews::TypeOf(index) == enum_CastleType::MainCastle &&
            (allies.Contains(owner) || allies.Contains(challenger)));
}

void Button_CastleWarp::CastleWarpIcon() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const Ref<MainUIContainer> screen = root ? root->MainUIContainer_ : nullptr;
    const Ref<::Button_CastleWarp> button = screen ? screen->Button_CastleWarp : nullptr;
    if (!button) return;
    button->Object().SetActive(false);
    for (const auto& [index, castle] : Game().dic_Castle)
        if (CastleViews::SiegeOf(CastleViews::TypeOf(index)) >= enum_CastleState::MercenaryRecruit &&
            TakesPart(*castle, index))
            return button->Object().SetActive(true);
}
