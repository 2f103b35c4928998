// The names of the ranks in a clan.
#pragma once

#include "game/GameMain.h"

inline std::string ClanRankName(int rank) {
    static constexpr const char* Names[]{"UI.MUNPA.User", "UI.MUNPA.Captin", "UI.MUNPA.SubCaptain", "UI.MUNPA.JanRo"};
    return rank >= 0 && rank < 4 ? GameMain::GetTranslationFile(Names[rank]) : "";
}
