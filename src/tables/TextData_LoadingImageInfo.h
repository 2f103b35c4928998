// The pictures of the loading screen. They depend on the episode of the story that the player has reached.
#pragma once

#include "engine/Containers.h"

class _TextData_LoadingImageInfo {
public:
    std::string strPrefabsName; // the picture
};

class TextData_LoadingImageInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, List<_TextData_LoadingImageInfo*>> m_dicTextData_LoadingImageInfo; // by episode
};
