#include "ui/growth/StatUnit.h"

#include "engine/TextTools.h"

std::pair<std::string, std::string> SplitUnit(const std::string& stat) {
    std::string name = stat;
    for (const char* mark : {"#", "+", "%"}) name = ReplaceAll(name, mark, "");
    return {Trim(name), Contains(stat, "%") ? "%" : ""};
}
