/*
 * Gives the checks and rewrites of names and texts weak fallback bodies that call NotBuilt and
 * then return false or an empty string.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] bool GameMain::CheckProhibitWords(const std::string&, bool) {
    NotBuilt("GameMain::CheckProhibitWords");
    return {};
}

[[gnu::weak]] bool GameMain::CheckCommercialHangul(const std::string&) {
    NotBuilt("GameMain::CheckCommercialHangul");
    return {};
}

[[gnu::weak]] std::string GameMain::ExtractKorean(const std::string&) {
    NotBuilt("GameMain::ExtractKorean");
    return {};
}

// The result is an empty string and not the argument, so a caller that shows it shows nothing.
[[gnu::weak]] std::string GameMain::ProhibitWordsChange(const std::string&) {
    NotBuilt("GameMain::ProhibitWordsChange");
    return {};
}

[[gnu::weak]] std::string GameMain::ReturnProhibitWords(const std::string&) {
    NotBuilt("GameMain::ReturnProhibitWords");
    return {};
}
