// What is known of a map before it is loaded: its kind, and the rules of its inner maps.
#pragma once

#include "engine/Containers.h"

enum class enum_MapType : int32_t;

struct InnerMapInfo {
    std::string GetMapName(int mapIndex, int mapNum) const;
};

class MapInfo {
public:
    enum_MapType MapType{};
    List<InnerMapInfo> InnerMapInfo_; // by the inner map's number
};
