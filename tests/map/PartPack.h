// Lets the content service have a pack that brings a map one of its parts.
#pragma once

#include "TemporaryFolder.h"
#include "engine/Assets.h"
#include "engine/ContentService.h"
#include "engine/Files.h"

#include <thread>

// name: of the part, such as Map_0009_01. False if the service can't be started.
inline bool HavePart(const TemporaryFolder& folder, const std::string& name, const std::string& layout) {
    PackCache::LocalFolder = folder.Path();
    PackWriter catalogue, parts;
    catalogue.Add("catalogue", TextAsset::PackType,
                  fmt::format("parts\t1\t10\tmap_prefab_{}\n", name.substr(4, 4))); // behind "Map_"
    parts.Add(name, ObjectTemplate::PackType, layout);
    Files::Write(folder.Path() + "/catalogue", catalogue.Bytes());
    Files::Write(folder.Path() + "/parts", parts.Bytes());
    const auto start = ContentService::Start(folder.Path());
    for (int i = 0; i < 1000 && !start->GoOn(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(5));
    return start->HasSucceeded();
}
