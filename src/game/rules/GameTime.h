// The time of the server and of the device. A time stamp counts the seconds since 1970.
//
//     const uint32_t left = end - Game().GetTImestampNowRealTime();    until something that the server has told
//     GameMain::GetDateTime_ByLocal(end)                               when that is, for the player
#pragma once

class DateTime;

class GameTime {
public:
    // --- Now
    uint32_t GetTImestampNowRealTime();  // by the server, whatever happens to the device's clock
    uint32_t GetTimestampNow_ByServer(); // the same, as long as nobody changes that clock
    static uint32_t GetTimestampNow();   // by the device's clock, which is local time
    DateTime LocalNow();                 // the server's time, as it is shown to the player
    std::string GetTime();               // "09:30"

    // --- Stamps and dates
    static uint32_t GetTimestamp(const DateTime& dateTime);
    static DateTime GetDateTime(uint32_t TimeStamp);
    static DateTime GetDateTime_ByLocal(uint32_t TimeStamp); // where the player is, or in Korea: the defines say so
    static uint32_t GetTime_ByLocal(uint32_t TimeStamp);     // the stamp moved by as much

    int differTimeStamp = 0;                       // seconds from the device's clock to server time
    uint32_t realTimeSinceGameStart = 0;           // server time when the client started
    uint32_t uServerTime = 0;                      // server time when the own character was made
    float realtimeSinceStartup_when_connected = 0; // and the real time at that moment
};
