// Server time and dates. What the server sends counts seconds since 1970 in UTC; the device's own clock is read as
// local time, and the difference between the two is learnt from the server.
#include "game/GameMain.h"

#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

static constexpr uint32_t KoreanOffset = 9 * 3600, UsualOffset = 8 * 3600;

// What is added to show times to the player.
static uint32_t ShownOffset(uint32_t otherwise) {
    return TextDataHolder::GetTextData_Define().Has("LocalTime") ? static_cast<uint32_t>(Clock::LocalOffsetSeconds())
                                                                 : otherwise;
}

uint32_t GameMain::GetTimestamp(const DateTime& dateTime) {
    return static_cast<uint32_t>(RoundToInt<int64_t>(dateTime.UnixSeconds()));
}
uint32_t GameMain::GetTimestampNow() {
    return GetTimestamp(DateTime::Now());
}
uint32_t GameMain::GetTimestampNow_ByServer() {
    return GetTimestampNow() + static_cast<uint32_t>(differTimeStamp);
}
// Once the server's time is known it goes on by itself, whatever happens to the device's clock. Before, where characters
// are chosen, only that one can tell.
uint32_t GameMain::GetTImestampNowRealTime() {
    if (realTimeSinceGameStart == 0 && differTimeStamp == 0)
        return GetTimestampNow() - static_cast<uint32_t>(Clock::LocalOffsetSeconds());
    if (realTimeSinceGameStart == 0) return GetTimestampNow_ByServer();
    return realTimeSinceGameStart + static_cast<uint32_t>(RoundToInt<int>(Clock::RealTime()));
}

double GameMain::GetTimestampM(const DateTime& dateTime) {
    return (dateTime.UnixSeconds() - Clock::LocalOffsetSeconds()) * 1000;
}
double GameMain::GetTimestampNowM() {
    return GetTimestampM(DateTime::Now());
}

DateTime GameMain::GetDateTime(uint32_t TimeStamp) {
    return DateTime::FromUnixSeconds(TimeStamp);
}
DateTime GameMain::GetDateTime_ByKor() {
    return GetDateTime_ByKor(GetTimestampNow_ByServer());
}
DateTime GameMain::GetDateTime_ByKor(uint32_t TimeStamp) {
    return GetDateTime(TimeStamp + KoreanOffset);
}
DateTime GameMain::GetDateTime_ByLocal(uint32_t TimeStamp) {
    return GetDateTime(GetTime_ByLocal(TimeStamp));
}
uint32_t GameMain::GetTime_ByLocal(uint32_t TimeStamp) {
    return TimeStamp + ShownOffset(UsualOffset);
}
uint32_t GameMain::GetTime_BaseByKorToLocal(uint32_t TimeStamp) {
    uint32_t shown = TimeStamp + ShownOffset(KoreanOffset);
    return shown >= KoreanOffset ? shown - KoreanOffset : 0;
}
bool GameMain::GetTime_BaseByKorToLocal_YesterDay(uint32_t TimeStamp) {
    return TimeStamp + ShownOffset(KoreanOffset) < KoreanOffset;
}
// Only the one zone that matters is known; every other falls back to it.
DateTime GameMain::GetDateTime_ByTimeZone(uint32_t timeStampUtc, const std::string&) {
    return GetDateTime_ByKor(timeStampUtc);
}

std::string GameMain::GetTime() {
    int passed = TruncateToInt<int>(Clock::RealTime() - realtimeSinceStartup_when_connected);
    return FormatText("{0:HH:mm}", GetDateTime_ByLocal(uServerTime + static_cast<uint32_t>(passed)));
}
std::string GameMain::GetTime(uint32_t TimeStamp) {
    return FormatText("{0:HH:mm}", GetDateTime(TimeStamp));
}
