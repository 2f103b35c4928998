#include "ui/older/castles/Button_CastleWarp.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "protocol/enums/Castles.h"
#include "ui/castles/CastleViews.h"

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
    Text_CastleWarp->SetText(
        Words(fmt::format("UI.CASTLE.WARP.STATE.MSG.{}", phase)) +
        FormatText(Words("SYSTEM.TIME.Minute.Second"), TimeSpan::FromSeconds(static_cast<double>(shown))));
}
