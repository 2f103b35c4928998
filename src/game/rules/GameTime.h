// The time of the server and of the device. A time stamp counts the seconds since 1970.
//
//     const uint32_t left = end - Game().GetTImestampNowRealTime();    seconds until `end`, a time stamp of the server
//     GameMain::GetDateTime_ByLocal(end)                               when that is, for the player
#pragma once

class DateTime;

class GameTime {
public:
    // --- Now
    uint32_t GetTImestampNowRealTime();  // server time; doesn't change if somebody sets the device's clock
    uint32_t GetTimestampNow_ByServer(); // the same, but changes if somebody sets the device's clock
    static uint32_t GetTimestampNow();   // the device's clock, as local time
    DateTime LocalNow();                 // the server's time in the form that players see
    std::string GetTime();               // "09:30"

    // --- Stamps and dates
    static uint32_t GetTimestamp(const DateTime& dateTime);
    static DateTime GetDateTime(uint32_t TimeStamp);
    // In the time zone of the player or of Korea; the define table chooses.
    static DateTime GetDateTime_ByLocal(uint32_t TimeStamp);
    static uint32_t GetTime_ByLocal(uint32_t TimeStamp); // the stamp moved into that time zone

    int differTimeStamp = 0;                       // how many seconds server time is ahead of the device's clock
    uint32_t realTimeSinceGameStart = 0;           // server time when the client started
    uint32_t uServerTime = 0;                      // server time when the own character appeared in the field
    float realtimeSinceStartup_when_connected = 0; // real time at the same moment
};
