// The time of the server and of the device. A time stamp counts the seconds since 1970, in UTC for the server's ones.
//
//     const uint32_t left = end - Game().GetTImestampNowRealTime();    seconds until `end`, a time stamp of the server
//     GameMain::GetDateTime_ByLocal(end)                               when that is, for the player
#pragma once

#include <string>

class DateTime;

class GameTime {
public:
    // --- Now
    uint32_t GetTImestampNowRealTime(); // server time; the one to use for everything that lasts until a certain time
    DateTime LocalNow();                // the same in the form that players see
    std::string GetTime();              // the same as "09:30"
    // Only to find out how server time differs: the device's clock, which shows local time, and server time worked out
    // from it. Both change if somebody sets that clock.
    static uint32_t GetTimestampNow();
    uint32_t GetTimestampNow_ByServer();

    // --- Stamps and dates
    static uint32_t GetTimestamp(const DateTime& dateTime);
    static DateTime GetDateTime(uint32_t TimeStamp);
    // In the time zone of the player or of Korea; the define table chooses.
    static DateTime GetDateTime_ByLocal(uint32_t TimeStamp);
    static uint32_t GetTime_ByLocal(uint32_t TimeStamp); // the stamp moved into that time zone
    // In a zone of the system's data, such as "Asia/Tokyo"; in that of Korea if the system doesn't know it.
    static DateTime GetDateTime_ByTimeZone(uint32_t timeStampUtc, const std::string& timeZoneId);
    // When an hour of tables and rules, which is Korean, comes today by the player's clock: for dungeons, and for all
    // else that has its hours. They are compared by the functions of Limits.h, such as HourAt.
    DateTime GetDungeonLocalTime(int iHourTime, int iMinTime = 0);

    int differTimeStamp = 0;             // how many seconds server time is ahead of GetTimestampNow()
    uint32_t realTimeSinceGameStart = 0; // server time when the client started; 0 until the server has told its time
};
