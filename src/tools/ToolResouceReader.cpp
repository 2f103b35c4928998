#include "tools/ToolResouceReader.h"

#include "boot/StartOptions.h"
#include "engine/Files.h"
#include "tables/TableReader.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

#include <filesystem>

COMPONENT(ToolResouceReader, Component, FIELDS(), ACTIONS())

void ToolResouceReader::Created() {
    if (!TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Empty()) return;
    std::error_code isMissing;
    const std::filesystem::path tables = StartOptions::Current().Content + "/tables";
    for (const auto& file : std::filesystem::directory_iterator(tables, isMissing))
        if (const std::optional<std::string> text = Files::Read(file.path().string()))
            TableResource::Read(file.path().stem().string(), *text);
}
