// The time of the server and of the device. Countdowns use GetTImestampNowRealTime.
#pragma once

class DateTime;

class GameTime {
public:
    static uint32_t GetTimestamp(const DateTime& dateTime);
    static uint32_t GetTimestampNow();
    uint32_t GetTimestampNow_ByServer();
    uint32_t GetTImestampNowRealTime();
    static DateTime GetDateTime(uint32_t TimeStamp);
    static DateTime GetDateTime_ByLocal(uint32_t TimeStamp);
    DateTime LocalNow(); // the server's time, as it is shown to the player
    static uint32_t GetTime_ByLocal(uint32_t TimeStamp);
    std::string GetTime();

    int differTimeStamp = 0;             // seconds from the device's clock to server time
    uint32_t realTimeSinceGameStart = 0; // server time when the client started
    uint32_t uServerTime = 0;            // server time when the own character was made
    float realtimeSinceStartup_when_connected = 0;
};
