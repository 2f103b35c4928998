// Lets the content service have a pack of that label, with these templates: their names and their layouts. False if the
// service can't be started.
#pragma once

#include "TemporaryFolder.h"
#include "engine/Assets.h"
#include "engine/ContentService.h"
#include "engine/Files.h"

#include <thread>

inline bool HaveTemplates(const TemporaryFolder& folder, const std::string& label,
                          const std::vector<std::pair<std::string, std::string>>& templates) {
    PackCache::LocalFolder = folder.Path();
    PackWriter catalogue, pack;
    catalogue.Add("catalogue", TextAsset::PackType, "parts\t1\t10\t" + label + "\n");
    for (const auto& [name, layout] : templates) pack.Add(name, ObjectTemplate::PackType, layout);
    Files::Write(folder.Path() + "/catalogue", catalogue.Bytes());
    Files::Write(folder.Path() + "/parts", pack.Bytes());
    const auto start = ContentService::Start(folder.Path());
    for (int i = 0; i < 1000 && !start->GoOn(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(5));
    return start->HasSucceeded();
}
