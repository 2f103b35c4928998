#include "boot/PackList.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"

std::optional<PackLine> PackLine::Read(const std::string& line) {
    enum Cell { Name, Version, Size, Downloading, Applying, Cells };
    const List<std::string> cells = Split(line, "\t");
    const bool isWhole = cells.Count() >= Cells;
    const std::optional<int> version = isWhole ? ParseNumber<int>(cells[Version]) : std::nullopt;
    const std::optional<float> size = isWhole ? ParseNumber<float>(cells[Size]) : std::nullopt;
    if (!version || !size) {
        Log::Error("A line of the pack list can't be read: {}", line);
        return std::nullopt;
    }
    return PackLine{cells[Name], *version, *size, cells[Downloading], cells[Applying]};
}

std::string PackLine::Write() const {
    return fmt::format("{}\t{}\t{:.2f}\t{}\t{}", Name, Version, Size, Downloading, Applying);
}
