/*
 * Writes a name on a tile, with height and letter size chosen by its number of lines.
 */
#include "ui/books/TileName.h"

#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

#include <array>

void WriteTileName(const Ref<Text>& label, const std::string& name) {
    struct Place {
        float AboveTheFoot, Letters;
    };
    static constexpr std::array<Place, 3> ByLines{{{4, 25}, {16, 25}, {16, 18}}};
    // No break picks the first entry, one break the second; with more, the limit keeps to the
    // last.
    const auto breaks = static_cast<size_t>(std::ranges::count(name, '\n'));
    const Place& place = ByLines[std::min(breaks, ByLines.size() - 1)];
    RectTransform& rectangle = label->Rectangle();
    rectangle.SetAnchoredPosition({rectangle.AnchoredPosition().X, place.AboveTheFoot});
    label->SetFontSize(place.Letters);
    label->SetText(name);
}
