// What a link in a chat line leads to.
#pragma once

#include "engine/Math.h"

enum class enum_HrfType : int32_t;

class Chat_Hrf_Data {
public:
    virtual ~Chat_Hrf_Data() = default;
    virtual void ClickLink() = 0;
    virtual std::string GetScreenString() = 0;

    std::string _Str_HrfRink; // its key; empty while the player writes the line
    ::enum_HrfType enum_HrfType_{};
    bool _bIsTyping = false; // made here, for the line that the player writes
    Color HyperRinkColor;
};

// A place of the warp table.
class Chat_Hrf_Data_MapWarp : public Chat_Hrf_Data {
public:
    Chat_Hrf_Data_MapWarp(int i32WarpIndex, const std::string& Str_HrfRink, bool bIsTyping);
    void ClickLink() override;
    std::string GetScreenString() override;

    int _i32WarpIndex = 0, _i32MapIndex = 0;
};

// Where a player stands.
class Chat_Hrf_Data_PCWarp : public Chat_Hrf_Data {
public:
    Chat_Hrf_Data_PCWarp(uint32_t i32TileX, uint32_t i32TileY, const std::string& str_PCName, uint32_t i32MapIndex,
                         const std::string& Str_HrfRink, bool bIsTyping);
    bool IsCanWarpPlace() const;
    void ClickLink() override;
    std::string GetScreenString() override;

    std::string _str_PCName;
    uint32_t _i32TileX = 0, _i32TileY = 0, _ui32Position = 0, _i32MapIndex = 0;
    std::string LocalName; // of the inner map there
    int NeedSilver = 100;
};
