// Time of the server and of the device. The server's time stamps count seconds since 1970 in UTC. The device's clock is
// read as local time; the difference between both clocks comes from the server.
#include "game/rules/GameTime.h"

#include "engine/DateTime.h"
#include "engine/TimeZones.h"
#include "game/texts/TimeTexts.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

static constexpr int KoreanOffset = Limits::KoreaAhead * 3600; // seconds

uint32_t GameTime::GetTimestamp(const DateTime& dateTime) {
    return static_cast<uint32_t>(RoundToInt<int64_t>(dateTime.UnixSeconds()));
}
uint32_t GameTime::GetTimestampNow() {
    return GetTimestamp(DateTime::Now());
}
uint32_t GameTime::GetTimestampNow_ByServer() {
    return GetTimestampNow() + static_cast<uint32_t>(differTimeStamp);
}
// When the server's time is known, it goes on with the client's own timer, so that changes of the device's clock don't
// matter. Before that, in the choice of characters, only the device's clock can be asked.
uint32_t GameTime::GetTImestampNowRealTime() {
    if (realTimeSinceGameStart == 0 && differTimeStamp == 0)
        return GetTimestampNow() - static_cast<uint32_t>(Clock::LocalOffsetSeconds());
    if (realTimeSinceGameStart == 0) return GetTimestampNow_ByServer();
    return realTimeSinceGameStart + static_cast<uint32_t>(RoundToInt<int>(Clock::RealTime()));
}

DateTime GameTime::GetDateTime(uint32_t TimeStamp) {
    return DateTime::FromUnixSeconds(TimeStamp);
}
DateTime GameTime::GetDateTime_ByLocal(uint32_t TimeStamp) {
    return GetDateTime(GetTime_ByLocal(TimeStamp));
}
DateTime GameTime::LocalNow() {
    return GetDateTime_ByLocal(GetTImestampNowRealTime());
}
uint32_t GameTime::GetTime_ByLocal(uint32_t TimeStamp) {
    const bool isLocal = TextDataHolder::GetTextData_Define().Has("LocalTime");
    return TimeStamp + static_cast<uint32_t>(isLocal ? Clock::LocalOffsetSeconds() : KoreanOffset);
}
DateTime GameTime::GetDateTime_ByTimeZone(uint32_t timeStampUtc, const std::string& timeZoneId) {
    return GetDateTime(timeStampUtc).AddSeconds(OffsetOfZone(timeZoneId, timeStampUtc).value_or(KoreanOffset));
}
DateTime GameTime::GetDungeonLocalTime(int iHourTime, int iMinTime) {
    return GetDateTime_ByLocal(Limits::MomentOn(GetTImestampNowRealTime(), iHourTime, iMinTime));
}

std::string GameTime::GetTime() {
    return TimeOfDayText(LocalNow());
}
