#include "game/GameMain.h"

#include "engine/DateTime.h"
#include "engine/NotBuilt.h"

[[gnu::weak]] uint32_t GameMain::GetTimestamp(const DateTime&) {
    NotBuilt("GameMain::GetTimestamp");
    return {};
}

[[gnu::weak]] uint32_t GameMain::GetTimestampNow() {
    NotBuilt("GameMain::GetTimestampNow");
    return {};
}

[[gnu::weak]] uint32_t GameMain::GetTimestampNow_ByServer() {
    NotBuilt("GameMain::GetTimestampNow_ByServer");
    return {};
}

[[gnu::weak]] uint32_t GameMain::GetTImestampNowRealTime() {
    NotBuilt("GameMain::GetTImestampNowRealTime");
    return {};
}

[[gnu::weak]] double GameMain::GetTimestampM(const DateTime&) {
    NotBuilt("GameMain::GetTimestampM");
    return {};
}

[[gnu::weak]] double GameMain::GetTimestampNowM() {
    NotBuilt("GameMain::GetTimestampNowM");
    return {};
}

[[gnu::weak]] DateTime GameMain::GetDateTime(uint32_t) {
    NotBuilt("GameMain::GetDateTime");
    return {};
}

[[gnu::weak]] DateTime GameMain::GetDateTime_ByKor() {
    NotBuilt("GameMain::GetDateTime_ByKor");
    return {};
}

[[gnu::weak]] DateTime GameMain::GetDateTime_ByKor(uint32_t) {
    NotBuilt("GameMain::GetDateTime_ByKor");
    return {};
}

[[gnu::weak]] DateTime GameMain::GetDateTime_ByLocal(uint32_t) {
    NotBuilt("GameMain::GetDateTime_ByLocal");
    return {};
}

[[gnu::weak]] uint32_t GameMain::GetTime_ByLocal(uint32_t) {
    NotBuilt("GameMain::GetTime_ByLocal");
    return {};
}

[[gnu::weak]] uint32_t GameMain::GetTime_BaseByKorToLocal(uint32_t) {
    NotBuilt("GameMain::GetTime_BaseByKorToLocal");
    return {};
}

[[gnu::weak]] bool GameMain::GetTime_BaseByKorToLocal_YesterDay(uint32_t) {
    NotBuilt("GameMain::GetTime_BaseByKorToLocal_YesterDay");
    return {};
}

[[gnu::weak]] DateTime GameMain::GetDateTime_ByTimeZone(uint32_t, const std::string&) {
    NotBuilt("GameMain::GetDateTime_ByTimeZone");
    return {};
}

[[gnu::weak]] std::string GameMain::GetTime() {
    NotBuilt("GameMain::GetTime");
    return {};
}

[[gnu::weak]] std::string GameMain::GetTime(uint32_t) {
    NotBuilt("GameMain::GetTime");
    return {};
}
