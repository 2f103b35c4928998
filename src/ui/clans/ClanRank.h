// The names of the ranks as the clan's window writes them. Other lists use GameNames::GetMunpaClassStr.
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
