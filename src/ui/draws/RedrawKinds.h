// The kinds of pieces that can be drawn again. The server has two numbers for each: one in requests, one in results of
// draws.
#pragma once

#include "protocol/enums/Growth.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Shops.h"

struct RedrawKind {
    ConfirmType Asked;
    GachaType Drawn;
    enum_UICon Window; // its list of pieces is in this window
    const char* Title; // of the question in which the player chooses what may come out
};
namespace RedrawKinds {
constexpr RedrawKind Tablets{ConfirmType::Mapae, GachaType::MAPAE, enum_UICon::UICon_Mapae,
                             "UI.SELECTION_REDRAW.TITLE.MAPAE"},
    Guardians{ConfirmType::Sinsu, GachaType::SUHO, enum_UICon::UICon_Suho, "UI.SELECTION_REDRAW.TITLE.SINSU"},
    ZodiacStones{ConfirmType::ZodiacStone, GachaType::ZODIAC, enum_UICon::UICon_ZodiacStone,
                 "UI.SELECTION_REDRAW.TITLE.ZODIAC"},
    Transforms{ConfirmType::Transform, GachaType::TRANSFORM, enum_UICon::UICon_Transform,
               "UI.SELECTION_REDRAW.TITLE.TRANSFORM"};
constexpr RedrawKind All[]{Tablets, Guardians, ZodiacStones, Transforms};
} // namespace RedrawKinds
