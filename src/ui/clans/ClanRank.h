// The names of the ranks in a clan, with the texts of its own window. Other lists take GameNames::GetMunpaClassStr.
#pragma once

#include "game/GameMain.h"

inline std::string ClanRankName(int rank) {
    switch (MunpaMemberClass{rank}) {
    case MunpaMemberClass::Member: return GameMain::GetTranslationFile("UI.MUNPA.User");
    case MunpaMemberClass::Master: return GameMain::GetTranslationFile("UI.MUNPA.Captin");
    case MunpaMemberClass::ViceMaster: return GameMain::GetTranslationFile("UI.MUNPA.SubCaptain");
    case MunpaMemberClass::Elder: return GameMain::GetTranslationFile("UI.MUNPA.JanRo");
    }
    return "";
}
