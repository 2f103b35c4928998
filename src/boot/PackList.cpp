/*
 * Decides by a pack's name what the client does with it, and turns the lines of the pack list into
 * PackLine values and back.
 */
#include "boot/PackList.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "tables/DataHolder.h"

PackUse UseOfPack(std::string_view name) {
    constexpr std::string_view OffMark = ";";
    constexpr std::array<std::string_view, 2> neverUsed{"npc_skill_info", "map_scene"};
    const auto isIn = [&](const auto& names) { return std::ranges::find(names, name) != names.end(); };
    // With the smaller content there is no scenery behind characters.
    const bool isTooLarge = Client().bLowBundle && name == "charbgeffects";
    // Tested first, so the mark wins over every known name: "sprite_atlas;" is switched off.
    if (Contains(name, OffMark) || isTooLarge) return PackUse::SwitchedOff;
    if (isIn(PackName::VersionsOfSounds)) return PackUse::OnlyVersion;
    const bool isKnown = name == PackName::Atlases || name == PackName::Tables || Contains(name, "map_prefab_") ||
                         DataHolder::PackPlaces().Contains(std::string(name));
    // A name in neverUsed is left alone even if DataHolder has a place for it.
    return isKnown && !isIn(neverUsed) ? PackUse::Opened : PackUse::LeftAlone;
}

std::optional<PackLine> PackLine::Read(const std::string& line) {
    enum Cell { Name, Version, Size, Downloading, Applying, Cells };
    const List<std::string> cells = Split(line, "\t");
    // The count is checked before any cell is touched. Cells beyond the fifth are ignored, and a
    // line with too few fails in the same check as one with a bad number.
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
    // The cells must keep the order that Read expects. Size is rounded to two decimals, so 3.146
    // is read back as 3.15.
    return fmt::format("{}\t{}\t{:.2f}\t{}\t{}", Name, Version, Size, Downloading, Applying);
}
