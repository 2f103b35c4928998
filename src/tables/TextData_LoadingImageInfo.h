// The pictures of the loading screen, by the episode of the story that the player is in.
#pragma once

#include "engine/Containers.h"

class _TextData_LoadingImageInfo {
public:
    std::string strPrefabsName;
};

class TextData_LoadingImageInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, List<_TextData_LoadingImageInfo*>> m_dicTextData_LoadingImageInfo;
};
