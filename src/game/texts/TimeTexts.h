// Lengths of time as the windows write them.
#pragma once

class TimeTexts {
public:
    static std::string GetTimeStr_Remain(uint32_t uTime, bool bUseDays);
    static std::string GetTimeStr_Remain_WithStr(uint32_t uTime, bool bUseDays);
    static std::string GetTimeStr_Remain_SiegeTab(uint32_t uTime);
    static std::string GetTimeStr_Remain_RaidRemain(uint32_t uTime);
    static std::string GetTimeStr_Remain_BossRaidRemain(uint32_t uTime);
    static std::string GetTimeStr_RemainTime_DoubleUnit(uint32_t uTime);
};
