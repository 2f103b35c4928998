// What is known of a map before it is loaded: its kind, and the rules of its inner maps.
#pragma once

#include "engine/Containers.h"

enum class enum_MapSize : int32_t;
enum class enum_Camera : int32_t;
enum class enum_MapType : int32_t;

struct InnerMapInfo {
    std::string GetMapName(int mapIndex, int mapNum) const;
};

class MapInfo {
public:
    enum_MapType MapType{};
    enum_MapSize MapSize{256}; // the side of an inner map in tiles
    enum_Camera CameraSetting{};      // how the field is seen
    List<InnerMapInfo> InnerMapInfo_; // by the inner map's number
};
