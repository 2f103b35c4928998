// The name of a clan, as all windows and messages write it. Its mark is drawn by game/ClanMark.h.
//
//     Text_Owner->SetText(ClanText(owner, NoneText));
#pragma once

#include "game/texts/PlayerText.h"

inline std::string ClanText(std::string_view name, const char* none = "") { // none: what stands there without a clan
    return name.empty() ? none : TypedText(name);
}
